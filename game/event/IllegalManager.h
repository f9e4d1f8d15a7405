#pragma once

namespace dov {

/// The reaction to a device clock that was turned back: a warning on the title screen, and three talks, each
/// sterner than the last. Only the developers' tools lead to the talks; the game records no cheat.
class IllegalManager {
  public:
    /// Each cheat makes the next talk due. Until that talk was shown, further cheats don't count.
    enum Status {
        clean = 0,
        firstTalkDue = 1,
        firstTalkShown = 2,
        secondTalkDue = 3,
        secondTalkShown = 4,
        thirdTalkDue = 5,
        marked = 6,
    };

    static bool shouldShowTimeWarning();
    static void changeTimeWarningFlag(bool isDue);

    static int getStatus();
    static bool changeStatus(Status status);
    /// Records one more cheat.
    static void proceedIllegalFlag();
    static bool shouldShowIllegalEvent() { return getStatus() % 2 == 1; }
    static bool shouldShowIllegalIcon() { return getStatus() == marked; }
    /// Leaves the running scene for the talk that is due, or for the first when none is.
    static void moveToIllegalScene();
    /// `talk` is 1, 2 or 3.
    static void didShowIllegalEvent(int talk);
};

}  // namespace dov
