#pragma once

#include <functional>
#include <string>

namespace dov {

struct Property;

/// What the operators change without a new release. It comes from outside, so it is looked at before it is
/// used, and whatever is wrong with it leaves the game as it was.
namespace downloads {

/// Fetches an object by its path below the folder of static files. Without a good answer nothing is called.
void getObject(const std::string& path, std::function<void(const Property&)> use);

/// Puts a picture into the writable folder; false leaves the old one.
void getPicture(const std::string& address, const std::string& fileName, std::function<void(bool)> done = {});
/// The full path of a picture that was fetched once, empty when there is none.
std::string findPicture(const std::string& fileName);

/// Only secure pages and the game's own host are followed or opened.
bool isTrusted(const std::string& address);

}  // namespace downloads

}  // namespace dov
