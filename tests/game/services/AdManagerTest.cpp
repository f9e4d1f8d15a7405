/*
 * Checks when ads are due, how they are loaded and shown, and what happens when they fail. The
 * Java side is replaced by prepared answers, and its record of calls shows what AdManager asked
 * for. The tests play the ad network's part by sending its events themselves, so they decide
 * whether an ad loads in time, is watched to the end or breaks off. Clock and waits then bring the
 * time limits into play.
 */
#include "game/services/AdManager.h"

#include "engine/app/Clock.h"
#include "engine/java/Java.h"
#include "game/app/NativeUtils.h"
#include "game/core/TimeData.h"
#include "game/core/TimeManager.h"
#include "game/core/UserData.h"
#include "game/progress/TutorialManager.h"
#include "game/services/Events.h"
#include "game/services/GameSharing.h"
#include "game/services/TapjoyManager.h"
#include "tests/support/GameTest.h"

namespace dov {
namespace {

struct Ads : GameTest {
    Ads() {
        show(Layer::create());
        // The result is dropped, as the call only makes sure that the manager exists.
        TimeManager::getInstance();
        // Counts the events which tell that an offer can be made again, whether after a timeout or
        // an unrewarded video.
        heard.on(events::interstitialDidTimeOut, [this] { ++readyAgain; });
        java::answerWith("AdmobManager", "canShowInterstitial", true);
        java::answerWith("AdmobManager", "canShowRewardVideoNative", true);
        for (const char* method : {"showInterstitial", "showRewardVideoNative"})
            java::answerWith("AdmobManager", method);
    }
    static int shown(const std::string& call) {
        const auto& calls = java::asked();
        // Compares whole calls including their arguments, so another placement's number does not
        // count.
        return static_cast<int>(std::count(calls.begin(), calls.end(), "AdmobManager." + call));
    }

    AdManager& ads = *AdManager::getInstance();
    int readyAgain = 0;
    Listeners heard;
};

TEST_F(Ads, AreDueAsTheirFrequencySays) {
    const struct {
        int frequency, counter;
        bool isDue;
        int after;
    } cases[] = {{3, 0, true, 1},      {3, 1, false, 2},    {3, 3, true, 4},
                 {1, 7, true, 8},      {0, 0, true, 1},     {0, 5, false, 6},
                 {3, 999, true, 1000}, {3, 1000, false, 0}, {-3, 6, true, 7}};
    for (const auto& c : cases) {
        ads.setArenaRetryFreq(c.frequency);
        ads.setArenaRetryCounter(c.counter);
        EXPECT_EQ(ads.shouldShowArenaRetryAd(), c.isDue) << c.frequency << ", " << c.counter;
        EXPECT_EQ(ads.getArenaRetryCounter(), c.after) << c.frequency << ", " << c.counter;
    }
}

TEST_F(Ads, WaitForTheirOccasion) {
    // Frequency 1 makes every count due, here and below, so a refusal can come only from the
    // missing occasion.
    ads.setLaunchFreq(1);
    EXPECT_FALSE(ads.shouldShowLaunchAd()) << "in the tutorial";
    // A refusal during the tutorial leaves the counter alone.
    EXPECT_EQ(ads.getLaunchCounter(), 0);
    TutorialManager::finishTutorial(TutorialManager::restaurantGoal);
    EXPECT_TRUE(ads.shouldShowLaunchAd());

    ads.setBackgroundResumeFreq(1);
    EXPECT_TRUE(ads.shouldShowBackgroundResumeAd());
    ads.showInterstitial(InterstitialType::HomeMole);
    EXPECT_FALSE(ads.shouldShowBackgroundResumeAd()) << "the player comes back from an ad";
    // The spared return was not counted: the 1 comes from the first question. The sparing also
    // ends with that one return.
    EXPECT_EQ(ads.getBackgroundResumeCounter(), 1);
    EXPECT_TRUE(ads.shouldShowBackgroundResumeAd());

    ads.setArenaFinishFreq(1);
    ads.setArenaFinishAdFlag(true);
    EXPECT_TRUE(ads.shouldShowArenaFinishAd());
    // The flag is used up by the first question, and the second neither shows an ad nor counts.
    EXPECT_FALSE(ads.shouldShowArenaFinishAd());
    EXPECT_EQ(ads.getArenaFinishCounter(), 1);

    ads.setHuntpointUsedFreq(1);
    EXPECT_FALSE(ads.shouldHuntPointRunoutAdShow());
    EXPECT_EQ(ads.getHuntpointUsedCounter(), 1) << "the counter must rise even without an ad";
    // One point is given and used, so the player runs out at this moment. That allows a single ad.
    UserData::getInstance()->setHuntPoint(1);
    UserData::getInstance()->useHuntPoint();
    EXPECT_TRUE(ads.shouldHuntPointRunoutAdShow());
    EXPECT_FALSE(ads.shouldHuntPointRunoutAdShow());
}

TEST_F(Ads, SpareWhoComesBackFromAnotherScreen) {
    ads.setBackgroundResumeFreq(1);
    TapjoyManager::getInstance()->showOfferWall();
    EXPECT_TRUE(ads.shouldShowBackgroundResumeAd()) << "there is no offer wall yet";
    // Once connected, the offer wall really covers the game, so the return from it is spared.
    TapjoyManager::getInstance()->setDidConnected(true);
    TapjoyManager::getInstance()->showOfferWall();
    EXPECT_FALSE(ads.shouldShowBackgroundResumeAd());
    NativeUtils::openMailer("", "", "");
    EXPECT_FALSE(ads.shouldShowBackgroundResumeAd());

    GameSharing::showLeaderboards();
    EXPECT_TRUE(ads.shouldShowBackgroundResumeAd()) << "the player had to sign in first and never left";
    java::answerWith("GooglePlusManager", "isSignedIn", true);
    GameSharing::showLeaderboards();
    EXPECT_FALSE(ads.shouldShowBackgroundResumeAd());
}

TEST_F(Ads, AtTheLaunchComeEarlyOrNotAtAll) {
    for (const auto& [seconds, count] : {std::pair{6, 1}, std::pair{7, 0}}) {
        // Clears the recorded calls of the last round, so each count starts at zero. The answer is
        // prepared anew afterwards.
        java::forget();
        java::answerWith("AdmobManager", "canShowInterstitial", true);
        ads.initInterstitial(InterstitialType::LaunchApp);
        deviceClock::advance(seconds);
        // The load is reported twice, but the ad may appear once at most. Six seconds after the
        // request are still early enough, seven are not.
        for (int i = 0; i < 2; ++i) events::interstitialDidLoad.send(6);
        EXPECT_EQ(shown("showInterstitial(6)"), count) << seconds;
    }
}

TEST_F(Ads, AreLoadedAgainOnceSeen) {
    events::interstitialDidDismiss.send(2);
    events::interstitialDidDismiss.send(9);
    EXPECT_EQ(shown("loadInterstitial(2)"), 1);
    EXPECT_EQ(shown("loadInterstitial(9)"), 0) << "rewarded ones are loaded when the player asks";
}

TEST_F(Ads, RewardedVideosHoldTheBackKeyAndMakeOffersReadyAgainWhenNothingWasEarned) {
    // Each end lists the reports in the order they arrive. A finished video brings no new offer,
    // one closed early brings one, and an error brings one with a message.
    const struct {
        std::vector<Event<>*> reports;
        int readyAgain;
        bool hasMessage;
    } ends[] = {{{&events::rewardVideoFinished, &events::rewardVideoClosed}, 0, false},
                {{&events::rewardVideoClosed}, 1, false},
                {{&events::rewardVideoError}, 1, true}};
    for (const auto& end : ends) {
        // The counter is shared by all rounds and would otherwise add up.
        readyAgain = 0;
        ads.showRewardVideo(InterstitialType::DiaShop);
        EXPECT_FALSE(BackkeyManager::getInstance()->getIsActiveBackKey());
        for (Event<>* report : end.reports) report->send();
        EXPECT_TRUE(BackkeyManager::getInstance()->getIsActiveBackKey());
        // The type outlives the video, so whoever hands out the reward can still ask for it.
        EXPECT_EQ(ads.getRewardAdType(), InterstitialType::DiaShop);
        EXPECT_EQ(readyAgain, end.readyAgain);
        // The message appears with the next frame, not within the event.
        frame();
        EXPECT_EQ(sees("通信エラー"), end.hasMessage);
    }
}

TEST_F(Ads, RewardedPlacementsAreWaitedForTenSeconds) {
    ads.showInterstitial(InterstitialType::HuntPointRecover);
    EXPECT_EQ(shown("loadInterstitial(3)"), 1);
    events::interstitialDidLoad.send(9);
    wait(1);
    EXPECT_EQ(shown("showInterstitial(9)"), 0) << "another placement was loaded";
    events::interstitialDidLoad.send(3);
    // Waits past the ten seconds, to prove that an ad which was shown no longer times out.
    wait(12);
    EXPECT_EQ(shown("showInterstitial(3)"), 1);
    EXPECT_EQ(readyAgain, 0);

    ads.showInterstitial(InterstitialType::HuntPointRecover);
    wait(8.5);
    EXPECT_EQ(readyAgain, 0);
    // Together with the 8.5 seconds before, this makes 10.5 and crosses the limit.
    wait(2);
    EXPECT_EQ(readyAgain, 1);
    EXPECT_TRUE(sees("お試しを、わん。"));
    events::interstitialDidLoad.send(3);
    wait(1);
    // The 1 is still the ad from the first request, so the late load has shown nothing.
    EXPECT_EQ(shown("showInterstitial(3)"), 1) << "too late";
}

TEST_F(Ads, VideosAreOfferedAgainAfterAWhile) {
    TimeData& times = *TimeData::getInstance();
    const int64_t now = TimeManager::getInstance()->getCurrentTime();
    ads.setHuntpointRecoverTermSec(100);
    ads.setHuntGameRetryInterval(200);
    ads.setDiashopRewardAdNextSec(300);
    // Sets all three last times to the same moment, so the answers differ by their intervals
    // alone.
    const auto offers = [&](int64_t last) {
        times.setLastHuntPointRecoverVideo(last);
        times.setLastHuntGameRetryVideo(last);
        times.setLastDiaShopAdShown(last);
        return std::array{ads.canShowHuntpointRecoverAd(), ads.canShowHuntGameRetryAd(),
                          ads.canShowDiaShopAd()};
    };
    // An interval must be exceeded, not just reached. After 200 seconds the offer with 100 is
    // open, but the one with 200 is still closed, and it takes 301 to open all three.
    EXPECT_EQ(offers(now - 100), (std::array{false, false, false}));
    EXPECT_EQ(offers(now - 200), (std::array{true, false, false})) << "each has its own interval";
    EXPECT_EQ(offers(now - 300), (std::array{true, true, false}));
    EXPECT_EQ(offers(now - 301), (std::array{true, true, true}));
    EXPECT_TRUE(ads.canShowInterstitial(InterstitialType::DiaShop));

    AdManager::toggleVideoRewardAds(false);
    EXPECT_EQ(offers(now - 301), (std::array{false, false, false})) << "the player has switched videos off";
    EXPECT_FALSE(ads.canShowInterstitial(InterstitialType::DiaShop));
    // The switch concerns rewarded videos, so an ordinary ad may still be shown.
    EXPECT_TRUE(ads.canShowInterstitial(InterstitialType::HomeMole));
    AdManager::validateRewardAdFlag();
    EXPECT_EQ(offers(now - 301), (std::array{true, true, true})) << "the next start switches videos on again";
}

}  // namespace
}  // namespace dov
