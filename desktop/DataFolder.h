#pragma once

#include <filesystem>
#include <string>

namespace dov {

/// The folder that contains the save: the one given with --data or, without it, the user's own. Scripts and
/// prepared players get a temporary folder instead of the user's own; it is deleted on exit.
class DataFolder {
  public:
    DataFolder(const std::string& named, bool isTrial);
    ~DataFolder();
    DataFolder(const DataFolder&) = delete;
    DataFolder& operator=(const DataFolder&) = delete;

    const std::filesystem::path& path() const { return folder; }
    /// The folder that simulates the cloud for all of this user's saves. A script has its own cloud in its
    /// data folder.
    static std::filesystem::path sharedCloud();

  private:
    std::filesystem::path folder;
    bool isTemporary = false;
};

}  // namespace dov
