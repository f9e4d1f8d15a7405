/*
 * Fetches JSON objects and PNG pictures, and checks them before use. JSON goes to the caller's
 * function; a picture is written to the writable folder under the given name, where findPicture
 * looks for it. Each picture request ends in the same function, which reports whether the file was
 * kept.
 */
#include "game/services/Downloads.h"

#include "engine/graphics/Pictures.h"
#include "engine/graphics/Texture.h"
#include "engine/io/Files.h"
#include "engine/io/Json.h"
#include "engine/net/Http.h"
#include "game/core/Hosts.h"

namespace dov::downloads {
namespace {

constexpr int good = 200;
constexpr size_t longestPicture = 4 << 20;

/// Checks the size before decoding, because a huge picture could exhaust the memory.
bool isPicture(const std::string& bytes) {
    constexpr int widest = 2048;
    int width = 0;
    int height = 0;
    return Pixels::readPngSize(bytes, width, height) && width <= widest && height <= widest &&
           !Pixels::decodePng(bytes).empty();
}

bool keepPicture(const HttpResponse& response, const std::string& path) {
    // The write comes last, so a failed answer or a broken picture leaves the old file untouched.
    if (response.status != good || !isPicture(response.body) || !files::write(path, response.body))
        return false;
    // Otherwise the picture loaded from the old file could still be shown.
    pictures::forget(path);
    return true;
}

}  // namespace

void getObject(const std::string& path, std::function<void(const Property&)> use) {
    http::get(hosts::statics + "/dovrelin/statics/" + path,
              [use = std::move(use)](const HttpResponse& response) {
                  if (response.status != good) return;
                  const Property object = json::parse(response.body);
                  if (object.isMap()) use(object);
              });
}

void getPicture(const std::string& address, const std::string& fileName, std::function<void(bool)> done) {
    const auto finish = [path = files::writableFolder() + fileName,
                         done = std::move(done)](const HttpResponse& response) {
        const bool isKept = keepPicture(response, path);
        if (done) done(isKept);
    };
    if (isTrusted(address)) {
        http::send({.url = address, .longestAnswer = longestPicture}, finish);
    } else {
        // An empty answer lacks the status 200, so done receives false, before getPicture even
        // returns.
        finish({});
    }
}

std::string findPicture(const std::string& fileName) {
    return files::find(files::writableFolder() + fileName);
}

bool isTrusted(const std::string& address) {
    // The slash ends the host name; without it, longer names that begin the same would match.
    return address.starts_with("https://") || address.starts_with(hosts::statics + "/");
}

}  // namespace dov::downloads
