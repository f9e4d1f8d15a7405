#pragma once

#include <filesystem>
#include <string>

namespace dov {

/// The folder of the save. Without the option --data, it is the user's own or, for scripts and prepared
/// players, a temporary one, which is deleted on exit.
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
