#pragma once

#include <functional>
#include <string>

namespace dov {

/// The cloud's table of devices. A device's id is created once and never moves with a save; its flag says
/// whether its backup was restored on another device. All callbacks run before the call returns.
class AwsBridge {
  public:
    /// How many ids are tried at most to find a free one. Each try blocks the game until the cloud answers.
    static constexpr int mostDraws = 10;

    static std::string getPoolId();
    static void initCognito();

    /// Passes this device's id to `done`; registers a new one if there is none. If no free one is found, it
    /// sends events::backupDataRegisterError instead.
    static void registerDeviceIDToDDB(const std::function<void(const std::string&)>& done);
    /// Creates an id that can't be guessed.
    static std::string generateHash();
    static bool checkDeviceIdExist(const std::string& deviceId);

    /// Passes true to `done` unless the cloud says that this device's backup was restored on another one.
    static void checkBackupFlag(const std::function<void(bool)>& done);
    /// Sets the flag of a device's backup. False means that the backup was restored on another device.
    static void changeBackupFlag(const std::string& deviceId, bool flag);

    /// Shows the message in a later frame. Can be called on any thread.
    static void error(const std::string& message);
};

}  // namespace dov
