#pragma once

#include <functional>
#include <string>

namespace dov {

struct Property;

/// Files that the operators change without a new release. They are checked before use, and an invalid one
/// changes nothing.
namespace downloads {

/// Downloads a JSON object by its path in the folder of static files. Calls `use` only on success.
void getObject(const std::string& path, std::function<void(const Property&)> use);

/// Downloads a picture to the writable folder. On failure `done` receives false, and the old picture stays.
void getPicture(const std::string& address, const std::string& fileName, std::function<void(bool)> done = {});
/// The full path of a downloaded picture, empty when there is none.
std::string findPicture(const std::string& fileName);

/// Whether the URL may be downloaded or opened: it must be https or on the game's own host.
bool isTrusted(const std::string& address);

}  // namespace downloads

}  // namespace dov
