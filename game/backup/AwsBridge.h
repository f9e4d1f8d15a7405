#pragma once

#include <functional>
#include <string>

namespace dov {

/// The cloud's table of devices. A device's id is made once and never travels with a save; its flag says
/// whether its backup was taken over on another device. All callbacks run before the call returns.
class AwsBridge {
  public:
    /// How often an id that is taken is drawn again. Each try blocks the game until the cloud answers.
    static constexpr int mostDraws = 10;

    static std::string getPoolId();
    static void initCognito();

    /// Hands over this device's id, which is made and registered when there is none. If no free one is found,
    /// events::backupDataRegisterError is sent instead.
    static void registerDeviceIDToDDB(const std::function<void(const std::string&)>& done);
    /// A new id that can't be guessed.
    static std::string generateHash();
    static bool checkDeviceIdExist(const std::string& deviceId);

    /// True unless the cloud says that this device's backup was taken over.
    static void checkBackupFlag(const std::function<void(bool)>& done);
    /// False marks that device's backup as taken over.
    static void changeBackupFlag(const std::string& deviceId, bool flag);

    /// Shows the message in a later frame; for any thread.
    static void error(const std::string& message);
};

}  // namespace dov
