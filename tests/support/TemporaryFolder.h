#pragma once

#include <string>

namespace dov {

/// An empty folder that is the game's writable folder while this object exists.
class TemporaryFolder {
  public:
    TemporaryFolder();
    ~TemporaryFolder();
    TemporaryFolder(const TemporaryFolder&) = delete;
    TemporaryFolder& operator=(const TemporaryFolder&) = delete;

    /// Ends in "/".
    const std::string path;

  private:
    const std::string before;
};

}  // namespace dov
