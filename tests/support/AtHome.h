#pragma once

#include <initializer_list>
#include <string>
#include <vector>

#include "desktop/PreparedPlayer.h"
#include "engine/java/Java.h"
#include "game/core/UserData.h"
#include "game/home/HomeFloorItem.h"
#include "game/ui/PopupBaseLayer.h"
#include "game/ui/Routes.h"
#include "tests/support/GameTest.h"
#include "tests/support/ThePlayer.h"

namespace dov::tests {

/// Base of tests with prepared players, with helpers for the home.
class AtHome : public GameTest {
  protected:
    using Lines = std::vector<const char*>;

    static void given(const Lines& lines) {
        for (const char* const line : lines) preparedPlayer::apply(line);
    }
    /// Enters the home and waits half a second, in which a popup may open.
    void goHome(const Lines& lines = {}) {
        given(lines);
        show(routes::home());
        wait(0.5);
    }
    static void haveAds() {
        for (const char* const question : {"canShowRewardVideoNative", "canShowInterstitial"})
            java::answerWith("AdmobManager", question, true);
        for (const char* const call : {"showRewardVideoNative", "showInterstitial"})
            java::answerWith("AdmobManager", call);
    }

    static bool hasPopup() { return !all<PopupBaseLayer>().empty(); }
    /// Taps the shop's button and returns whether that leaves the home.
    bool canLeave() {
        tap("home_btn_shop.png");
        return until([] { return !robot::scene().empty() && robot::scene() != "HomeScene"; }, 1);
    }

    static int storedOnFloor() {
        int count = 0;
        for (const HomeItemId& item : HomeFloorItem().getHomeItems()) count += item.num;
        return count;
    }
};

}  // namespace dov::tests
