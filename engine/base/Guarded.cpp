/*
 * Rethrows the exception being handled to learn its type, so logException must run inside a catch
 * block; elsewhere, throw would terminate the program.
 */
#include "engine/base/Guarded.h"

#include <exception>

#include "engine/base/Log.h"

namespace dov {

void logException() {
    try {
        throw;
    } catch (const std::exception& error) {
        log::errorOnce(std::string("Uncaught exception: ") + error.what());
    } catch (...) {
        log::errorOnce("Uncaught exception of an unknown type");
    }
}

}  // namespace dov
