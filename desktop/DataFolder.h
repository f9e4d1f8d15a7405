#pragma once

#include <filesystem>
#include <string>

namespace dov {

/// Where the save lies: a folder that the player named, their own one, or for a trial (a script, a prepared
/// player) a fresh one that goes with the program.
class DataFolder {
  public:
    DataFolder(const std::string& named, bool isTrial);
    ~DataFolder();
    DataFolder(const DataFolder&) = delete;
    DataFolder& operator=(const DataFolder&) = delete;

    const std::filesystem::path& path() const { return folder; }
    /// The folder that stands for the cloud of all this user's saves. A script's cloud lies among its own
    /// files.
    static std::filesystem::path sharedCloud();

  private:
    std::filesystem::path folder;
    bool isTemporary = false;
};

}  // namespace dov
