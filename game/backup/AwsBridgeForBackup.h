#pragma once

#include <functional>
#include <string>

namespace dov {

/// The backup in the cloud: its id, its password, upload and restore. A request fails if the cloud doesn't
/// answer. Callbacks that run later must hold their owner by a `weak`.
class AwsBridgeForBackup {
  public:
    using TextCallback = std::function<void(const std::string&)>;
    /// Gets whether the request succeeded, and the answer. The two checks answer `yes` or another text.
    using Reply = std::function<void(bool success, const std::string& result)>;
    static constexpr char yes[] = "OK";

    static void initCognito();

    // The id of the backup. It is stored in the save and moves with it.
    static bool hasBackupId();
    /// Creates an id that can't be guessed, because it is enough to reset the password and restore the save.
    static std::string generateBackupId();
    static bool checkBackupIdExist(const std::string& backupId);
    /// Creates, registers and stores a new id and passes it to `done` at once. On failure it sends
    /// events::backupDataRegisterError.
    static void registerBackupId(const TextCallback& done);
    static void checkBackupIdForAwsExist(const std::string& backupId, Reply reply);

    // Only a password's digest leaves the device.
    static void registerPassword(const std::string& backupId, const std::string& password, Reply reply);
    static void checkBackupIdAndPasswordMatch(const std::string& backupId, const std::string& password,
                                              Reply reply);

    /// Uploads the save under the stored id; Events.h lists the possible results.
    static void backupStart();
    /// Downloads the backup with this id and replaces the save with it; Events.h lists the possible results.
    static void startRestore(const std::string& backupId);

    // The steps of upload and restore
    static void uploadBackupData(const std::string& url, TextCallback done);
    static void getBackupRestoreURL(const std::string& backupId, TextCallback done);
    static void saveBackupData(const std::string& text, const std::string& backupId = {});

  private:
    static void registerPasswordNative(const std::string& backupId, const std::string& digest, Reply reply);
    static void checkBackupIdAndPasswordMatchNative(const std::string& backupId, const std::string& digest,
                                                    Reply reply);
};

}  // namespace dov
