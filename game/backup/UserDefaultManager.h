#pragma once

#include <set>
#include <string>

#include "engine/base/Instance.h"
#include "game/backup/SettingsBackupFile.h"

namespace dov {

/// Lists the settings that move with a backup. All others, such as the device id, stay on their device.
class UserDefaultManager : public Instance<UserDefaultManager> {
  public:
    using BackupType = settingsBackupFile::Type;
    static constexpr char fileName[] = "userdefault_backup.xml";

    void setBackupKey(const std::string& key, BackupType type);

    static std::string getTmpFilePath();
    /// Writes the values of the listed keys to the settings backup file. Keys that were never set are left
    /// out, so that they keep their defaults on the other device.
    bool saveData() const;
    /// Whether `file` is the content of a settings backup file.
    bool canLoad(const std::string& file) const;
    /// Sets the listed keys to the values in `file`, the content of a settings backup file. Removes the
    /// listed keys that it lacks, and saves the settings.
    bool loadData(const std::string& file) const;

  private:
    friend class Instance<UserDefaultManager>;
    void initData() { setupBackupItems(); }
    void setupBackupItems();
    void setBackupKeyWhenFalse(const std::string& key);

    settingsBackupFile::Keys keys;
    std::set<std::string> onlyWhenFalse;  // keys that saveData leaves out while they are true
};

}  // namespace dov
