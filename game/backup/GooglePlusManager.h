#pragma once

#include <optional>
#include <string>

#include "engine/base/Instance.h"
#include "engine/scene/Timers.h"

namespace dov {

/// The second way to move a save to another device: the saved game of the game services. The Java side moves
/// the files and reports each step; after the last one, or an error, events::backupFinished is sent.
class GooglePlusManager : public Instance<GooglePlusManager> {
  public:
    enum AfterSigninProcess { notSet = 0, save = 1, load = 2 };
    /// Every other number is an error of the Java side.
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

    /// Signs in, then saves or loads as set by `setAfterSignInProcess`; `notSet` loads.
    void signIn();
    /// Like `signIn`, but first registers an id for this device if it has none.
    void registerAndSignIn();
    /// Saves for a player who is signed in already.
    void saveGameData();
    static void signOut();

    // Called when the Java side reports something
    void finishedProcess(int status);
    /// `source` is the device that a saved game comes from. Marks its backup as restored on another device.
    /// During a load this waits until the save has been accepted.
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
    bool hasFailed = false;                  // a failure was sent; later reports of success are ignored
    std::optional<std::string> loadingFrom;  // during a load: the device that the save comes from
    Timers timers;
};

}  // namespace dov
