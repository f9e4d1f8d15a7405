#pragma once

#include <algorithm>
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

namespace dov::tests {

/// A test that plays in the home, as a prepared player.
class AtHome : public GameTest {
  protected:
    using Lines = std::vector<const char*>;

    static void given(const Lines& lines) {
        for (const char* const line : lines) preparedPlayer::apply(line);
    }
    /// Enters the home, and waits until whatever greets the player has opened.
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

    /// The nodes of a class in the running scene, from behind to the front.
    template <class Class>
    static std::vector<Class*> all() {
        std::vector<Class*> found;
        director().runningScene()->forEachBelow([&](Node& node) {
            if (auto* const match = dynamic_cast<Class*>(&node)) found.push_back(match);
        });
        return found;
    }
    template <class Class>
    static Class& the() {
        return *all<Class>().at(0);
    }
    static Vec2 middleOf(const Node& node) { return node.worldPoint(node.size().center()); }
    template <class Class>
    void tapThe() {
        tap(middleOf(the<Class>()));
    }
    /// Taps a button of a popup and waits for the next one to open, or for this one to be gone.
    void press(const std::string& text) {
        tap(text);
        wait(0.5);
    }
    static bool hasPopup() { return !all<PopupBaseLayer>().empty(); }
    /// Whether a tap on a button leads out of the home, which then happens.
    bool canLeave() {
        tap("home_btn_shop.png");
        return until([] { return !robot::scene().empty() && robot::scene() != "HomeScene"; }, 1);
    }

    static UserData& player() { return *UserData::getInstance(); }
    static int storedOnFloor() {
        int count = 0;
        for (const HomeItemId& item : HomeFloorItem().getHomeItems()) count += item.num;
        return count;
    }
    static long timesAsked(const std::string& part) {
        return std::ranges::count_if(java::asked(),
                                     [&](const auto& call) { return call.find(part) != std::string::npos; });
    }
};

}  // namespace dov::tests
