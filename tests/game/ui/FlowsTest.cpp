/*
 * Tests the small helpers that popups share: offering a video, waiting for an answer, giving a
 * lesson once and counting down. What they have in common is that an outcome may arrive late,
 * twice or after its owner is gone, and must still take effect at most once. The tests therefore
 * send events and replies in awkward orders and count the callbacks. OfferPopup puts several
 * helpers together for the gallery.
 */
#include <algorithm>
#include <functional>

#include "engine/java/Java.h"
#include "game/core/TimeManager.h"
#include "game/services/Events.h"
#include "game/ui/AnswerWait.h"
#include "game/ui/BaseScene.h"
#include "game/ui/CountdownLabel.h"
#include "game/ui/ExplainOnce.h"
#include "game/ui/Kit.h"
#include "game/ui/PopupBaseLayer.h"
#include "game/ui/VideoOffer.h"
#include "tests/support/Gallery.h"
#include "tests/support/GameTest.h"

namespace dov {
namespace {

constexpr const char* overlay = "loading_circle.png";

/// A popup that counts down and offers a video. With `asks`, it also waits for a callback.
class OfferPopup : public Made<OfferPopup, PopupBaseLayer> {
  public:
    bool init() {
        if (!PopupBaseLayer::init()) return false;
        Node* const panel = kit::panel(contentLayer, {540, 404});
        kit::title(panel, "つぎの回復まで", {270, 363});
        // The remaining time is fixed, so each picture shows the same 1 hour, 2 minutes and 5
        // seconds.
        CountdownLabel::addTo(panel, {270, 230}, 42, CountdownLabel::hours, [] { return 3725; });
        kit::button(panel, {}, "動画をみる", {270, 80}, [this] {
            video.watch();
        })->setAllowContinuousTap(true);
        video.announce();
        return true;
    }
    void onEnter() override {
        PopupBaseLayer::onEnter();
        // `asks` is set after `create`, which has already run `init`, so the wait can't begin
        // before the popup enters the scene.
        if (asks) answer.begin({"エラー", "通信状況を確認してください"});
    }
    bool asks = false;

  private:
    VideoOffer video{InterstitialType::HuntPointRecover, [this] { closeAlert(); }};
    AnswerWait answer;
};

GALLERY("video_offer_with_countdown", [] { return OfferPopup::create(); })
GALLERY("answer_wait", [] {
    ref<OfferPopup> popup = OfferPopup::create();
    popup->asks = true;
    return popup;
})

struct Flows : GameTest {
    // Alerts and overlays need a running scene to appear on.
    Flows() { show(Scene::with<BaseScene>()); }
    void dismissAlert() {
        wait(0.3);
        tap("OK");
        wait(0.3);
    }
};

TEST_F(Flows, AVideoIsStartedOnceAndAgainOnlyAfterItWasMissed) {
    java::answerWith("AdmobManager", "showRewardVideoNative");
    int rewards = 0;
    int misses = 0;
    VideoOffer video(InterstitialType::HomeBird, [&] { ++rewards; }, [&] { ++misses; });
    int started = 0;
    // Closing and an error both count as a miss, and after either one the offer can be used again.
    for (auto* end : {&events::rewardVideoClosed, &events::rewardVideoError}) {
        video.watch();
        // The second call must not start another video.
        video.watch();
        EXPECT_EQ(timesAsked("showRewardVideoNative"), ++started);
        end->send();
        EXPECT_EQ(misses, started);
        EXPECT_EQ(rewards, 0);
    }
    video.watch();
    events::rewardVideoFinished.send();
    // A repeated report brings no second reward, and the closing after it is no longer a miss:
    // that count stays at 2.
    events::rewardVideoFinished.send();
    events::rewardVideoClosed.send();
    EXPECT_EQ(rewards, 1);
    EXPECT_EQ(misses, 2);
    EXPECT_EQ(timesAsked("sparrow"), 3);
}

TEST_F(Flows, OnlyTheOfferThatStartedTheVideoIsRewarded) {
    java::answerWith("AdmobManager", "showRewardVideoNative");
    std::string rewarded;
    VideoOffer left(InterstitialType::Cooking, [&] { rewarded += "left"; });
    VideoOffer right(InterstitialType::Cooking, [&] { rewarded += "right"; });
    left.watch();
    // The left offer has had its turn, so the reward that follows belongs to the right one,
    // although both hear the same events.
    events::rewardVideoClosed.send();
    right.watch();
    events::rewardVideoClosed.send();
    events::rewardVideoFinished.send();  // the reward may be reported only after the video has closed
    EXPECT_EQ(rewarded, "right");
}

TEST_F(Flows, AWaitHasOneOutcome) {
    AnswerWait answer;
    std::string heard;
    const AnswerWait::Alert error{"エラー", "つながらない", [&] { heard += "dismissed"; }};
    const auto hear = [&](const std::string& text) { heard += text; };

    answer.begin(error, 10);
    const auto first = answer.reply(hear);
    wait(9);
    EXPECT_TRUE(sees(overlay));
    first("yes");
    first("twice");
    answer.fail();
    // With the 9 seconds above this passes the limit of 10, so a timer left running would show its
    // alert now.
    wait(2);
    // Empties the record as well, so the second wait starts with nothing heard.
    EXPECT_EQ(std::exchange(heard, ""), "yes");
    EXPECT_FALSE(sees(overlay) || sees("つながらない"));

    answer.begin(error, 10);
    // A reply belongs to the request it was made for; an old one must not end the new wait.
    first("of the request before");
    const auto second = answer.reply(hear);
    wait(10.1);
    EXPECT_FALSE(sees(overlay));
    second("late");
    // The wait has already run out, so neither the late reply nor this failure may add a second
    // alert.
    answer.fail();
    dismissAlert();
    EXPECT_EQ(heard, "dismissed");
    EXPECT_FALSE(sees("つながらない"));
}

TEST_F(Flows, AWaitEndsWithItsOwner) {
    bool wasCalled = false;
    auto answer = std::make_unique<AnswerWait>();
    EXPECT_FALSE(answer->isOnline({"オフライン", "", [&] { wasCalled = true; }}));
    answer->begin({"エラー", ""}, 1);
    // The reply outlives the AnswerWait, as one held by a running request can. Calling it then
    // must do nothing.
    const std::function<void()> reply = answer->reply([&] { wasCalled = true; });
    answer.reset();
    EXPECT_FALSE(sees(overlay));
    reply();
    dismissAlert();
    // Passes the limit of one second, which must have ended with the owner.
    wait(1);
    EXPECT_FALSE(wasCalled || sees("エラー") || sees("オフライン"));
}

TEST_F(Flows, ALessonIsGivenOnceAndThoseAboutLevelsOnlyAfterTheirGoal) {
    int closed = 0;
    EXPECT_TRUE(explainOnce(TutorialManager::costumeShop, nullptr, [&] { ++closed; }));
    // The refused lesson must not call its callback either, so `closed` reaches just 1 below.
    EXPECT_FALSE(explainOnce(TutorialManager::costumeShop, nullptr, [&] { ++closed; }));
    wait(0.3);
    EXPECT_TRUE(sees("着せかえオープン！"));
    back();
    wait(0.3);
    EXPECT_EQ(closed, 1);

    EXPECT_FALSE(explainOnce(TutorialManager::trapLevels));
    // Until this mark is set, the lesson is refused without being used up.
    TutorialManager::setUnlockTutorial(TutorialManager::trapLevels, true);
    EXPECT_TRUE(explainOnce(TutorialManager::trapLevels));
}

TEST_F(Flows, ALessonIsDueUntilThePlayerCanSeeIt) {
    struct Shelf : Made<Shelf, PopupBaseLayer> {
        void didShownAlert() override { explainOnce(TutorialManager::costumeShop, contentLayer); }
    };
    // The shelf is left at two early moments. A lesson cut off before it can be read must not
    // count as given, so it still has to be there at the end.
    for (const double hurry : {0.12, 0.25}) {
        show(Shelf::create());
        wait(hurry);
        back();
        wait(0.5);
    }
    EXPECT_TRUE(sees("着せかえオープン！")) << "the second press came before it could be read";
}

TEST_F(Flows, ACountdownFollowsTheClockAndEndsOnce) {
    // The largest unit is not carried over: two days stay 48 hours, and 3725 seconds are 62
    // minutes and 5 seconds.
    EXPECT_EQ(CountdownLabel::textOf(172800, CountdownLabel::hours), "48:00:00");
    EXPECT_EQ(CountdownLabel::textOf(3725, CountdownLabel::minutes), "62:05");
    EXPECT_EQ(CountdownLabel::textOf(65, CountdownLabel::shortMinutes), "1:05");

    TimeManager& clock = *TimeManager::getInstance();
    const int64_t end = clock.getCurrentTime() + 2;
    const auto label = show(
        CountdownLabel::create(30, CountdownLabel::minutes, [&] { return end - clock.getCurrentTime(); }));
    int ends = 0;
    label->whenOver([&] { ++ends; });
    // The last step lies one second past the end. The label must stay at zero instead of going
    // negative, and `whenOver` must not be called again.
    for (const char* shown : {"00:02", "00:01", "00:00", "00:00"}) {
        EXPECT_EQ(label->text(), shown);
        EXPECT_EQ(ends, label->text() == "00:00" ? 1 : 0);
        clock.tick();
    }
}

}  // namespace
}  // namespace dov
