#include "engine/base/Guarded.h"

#include <exception>

#include "engine/base/Log.h"

namespace dov {

void logException() {
    try {
        throw;
    } catch (const std::exception& error) {
        log::errorOnce(std::string("Not caught by the game: ") + error.what());
    } catch (...) {
        log::errorOnce("Not caught by the game: something that is no exception");
    }
}

}  // namespace dov
