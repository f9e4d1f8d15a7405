#pragma once

#include <set>
#include <string>

#include "engine/base/Instance.h"
#include "game/backup/SettingsBackupFile.h"

namespace dov {

/// Which of the settings beside the save travel with a backup. All others, such as the device id, stay on
/// their device.
class UserDefaultManager : public Instance<UserDefaultManager> {
  public:
    using BackupType = settingsBackupFile::Type;
    static constexpr char fileName[] = "userdefault_backup.xml";

    /// Lists one more key.
    void setBackupKey(const std::string& key, BackupType type);

    static std::string getTmpFilePath();
    /// Writes the present values of the listed keys to that file. A key that was never set stays out, so that
    /// it keeps its default on the other device, too.
    bool saveData() const;
    /// Whether these are the contents of such a file.
    bool canLoad(const std::string& file) const;
    /// Gives the listed keys the values of such a file, unsets those that it lacks, and writes the store.
    bool loadData(const std::string& file) const;

  private:
    friend class Instance<UserDefaultManager>;
    void initData() { setupBackupItems(); }
    void setupBackupItems();
    void setBackupKeyWhenFalse(const std::string& key);

    settingsBackupFile::Keys keys;
    std::set<std::string> onlyWhenFalse;  // things to be shown once: they travel when that has happened
};

}  // namespace dov
