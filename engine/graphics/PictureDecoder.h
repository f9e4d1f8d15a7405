#pragma once

#include <condition_variable>
#include <deque>
#include <mutex>
#include <optional>
#include <string>
#include <thread>
#include <unordered_map>
#include <vector>

#include "engine/graphics/Texture.h"

namespace dov {

/// Decodes picture files on a few threads, in the order in which they were added.
class PictureDecoder {
  public:
    ~PictureDecoder();

    void add(const std::string& path);
    /// Returns a file that has been decoded, so that `take` does not have to wait for it.
    std::optional<std::string> anyFinished();
    /// Returns the pixels of a file, empty if it is not a picture. Waits if a worker is decoding the file; if
    /// none has begun, decodes it on the calling thread.
    Pixels take(const std::string& path);

  private:
    void work();

    std::mutex guard;
    std::condition_variable added;
    std::condition_variable decoded;
    std::deque<std::string> queue;
    std::unordered_map<std::string, std::optional<Pixels>>
        begun;  // without a value while a worker decodes the file
    std::vector<std::thread> workers;
    bool isEnding = false;
};

}  // namespace dov
