#pragma once

#include <optional>
#include <string>

#include "engine/base/Instance.h"
#include "engine/scene/Timers.h"

namespace dov {

/// The second way of a save to another device: the saved game of the game services. The Java side moves the
/// files and reports each step; after the last one, or an error, events::backupFinished is sent.
class GooglePlusManager : public Instance<GooglePlusManager> {
  public:
    enum AfterSigninProcess { notSet = 0, save = 1, load = 2 };
    /// Every other number is an error of the Java side. The player is shown the number.
    enum FinishedProcessStatus : int {
        saved = 1,
        loaded = 4,
        noAnswer = 100,
        unreadableSave = 101,
        refusedSave = 102,
        unwritableSave = 103,
    };
    using AuthError = int;

    bool hasDeviceId() const { return !deviceId.empty(); }
    const std::string& getDeviceID() const { return deviceId; }
    void setDeviceID(const std::string& id) { deviceId = id; }
    AfterSigninProcess getAfterSignInProcess() const { return process; }
    void setAfterSignInProcess(AfterSigninProcess next) { process = next; }

    /// Signs in, then saves if that was set, and loads otherwise.
    void signIn();
    /// The same, after this device has got its id if it had none.
    void registerAndSignIn();
    /// Saves for the player who is signed in already.
    void saveGameData();
    static void signOut();

    // What the Java side reports
    void finishedProcess(int status);
    /// That device's backup is taken over here. During a load this counts only if the save is accepted.
    void updateDeviceID(const std::string& source);
    static void handleAuthError(AuthError error);

  private:
    friend class Instance<GooglePlusManager>;
    void initData();
    bool prepareSave();
    void await(int reports, bool wasAsked);
    void failSoon(FinishedProcessStatus status, double delay = 0);
    FinishedProcessStatus restoreLoadedFiles(const std::string& source);

    AfterSigninProcess process = notSet;
    std::string deviceId;
    int remainingReports = 0;
    bool hasFailed = false;                  // the player was told so; late steps change nothing
    std::optional<std::string> loadingFrom;  // while a load runs: the device that it comes from
    Timers timers;
};

}  // namespace dov
