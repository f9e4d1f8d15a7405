/*
 * Sets the time server's default URL from a build-time macro.
 */
#include "game/core/Hosts.h"

namespace dov::hosts {

std::string api = DOVRELIN_API_HOST;

}  // namespace dov::hosts
