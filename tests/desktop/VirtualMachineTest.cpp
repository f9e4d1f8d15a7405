/*
 * Runs the game's calls to the phone against a real Java virtual machine and checks what comes
 * back. Calls go out through the game's own service classes or java::Class, and the answers arrive
 * later as events, which the fixture writes down as text while the game runs. Tests therefore act,
 * let some seconds pass and compare the lines. Settings changed with virtualMachine::set choose
 * how the phone answers, and files in its folder show what it was told.
 */
#include "desktop/VirtualMachine.h"

#include <gtest/gtest.h>

#include <cstdlib>
#include <thread>

#include "desktop/AdPanel.h"
#include "desktop/NoticePanel.h"
#include "desktop/automation/Lifecycle.h"
#include "engine/app/Application.h"
#include "engine/app/Clock.h"
#include "engine/io/Files.h"
#include "engine/io/Json.h"
#include "engine/java/Java.h"
#include "engine/net/Http.h"
#include "engine/scene/Director.h"
#include "game/app/AppsFlyerUtils.h"
#include "game/app/CrashlyticsUtils.h"
#include "game/app/GATracker.h"
#include "game/app/NativeUtils.h"
#include "game/core/ConnectionUtils.h"
#include "game/core/Hosts.h"
#include "game/core/UserData.h"
#include "game/services/AdmobMediation.h"
#include "game/services/AdsFlagManager.h"
#include "game/services/Events.h"
#include "game/services/GameSharing.h"
#include "game/services/LocalNotification.h"
#include "game/services/TapjoyManager.h"
#include "game/shop/InAppPurchaseBridge.h"
#include "tests/support/Gallery.h"
#include "tests/support/WithPhone.h"

namespace dov {

// Declared outside the unnamed namespace. The log test expects its type to be written as
// "TestScene*", with the star of the pointer that is passed.
class TestScene {};

namespace {

GALLERY("notice", [] {
    return NoticePanel::create("投稿しました", "/home/chef/.local/share/dovrelin/phone/\nposts/1-share.txt",
                               0, [] {});
})
GALLERY("ad", [] { return AdPanel::create("動画広告", 5, [] {}); })

/// All of these tests share one real JVM. The phone's events are recorded as lines like "NotifSNSShare -1".
class JvmPhone : public WithPhone<> {
  protected:
    // Events without a number are recorded by name alone, the others with their number after a
    // space. The loop variable is captured by value, because it is gone when the event arrives.
    JvmPhone() {
        for (auto* event :
             {&events::rewardVideoFinished, &events::rewardVideoClosed, &events::rewardVideoError})
            listeners.on(*event, [this, event] { hear(event->name); });
        for (auto* event : {&events::interstitialDidLoad, &events::interstitialDidDismiss,
                            &events::interstitialAdIsNotActive, &events::snsShare})
            listeners.on(*event,
                         [this, event](int number) { hear(event->name + (" " + std::to_string(number))); });
    }

    // A line that comes from another thread gets a prefix, so each exact comparison of the text
    // also checks that callbacks reach the game on its main thread.
    void hear(const std::string& line) {
        heard += (std::this_thread::get_id() == mainThread ? "" : "on another thread: ") + line + "\n";
    }

    /// Runs the game and returns the events that arrive meanwhile.
    std::string after(double seconds) {
        // Whatever was heard before is dropped, so the result holds only events from this stretch
        // of time.
        heard.clear();
        wait(seconds);
        return heard;
    }

    static std::string read(const std::string& name) { return files::read(phone->path + name); }

    const std::thread::id mainThread = std::this_thread::get_id();
    std::string heard;
    // Declared last and therefore destroyed first, while the text that its callbacks write to
    // still exists.
    Listeners listeners;
};

TEST_F(JvmPhone, WritesDownWhatTheServicesAreTold) {
    GATracker::trackScreen("home");
    GATracker::trackEvent(GATracker::Category::snsPost, "screen_shot", "狸鍋🍲", -1);
    AppsFlyerUtils::trackTutorialCompletion();
    CrashlyticsUtils::setIntForKey("rank", 7);
    // An empty value still gets its tab, so the line keeps the same number of fields.
    CrashlyticsUtils::setStringForKey("backupId", "");
    CrashlyticsUtils::setUserID("ab12");
    // These two bytes begin a four-byte UTF-8 character that never ends. The log must hold one
    // replacement character for each of them and keep the text around them.
    CrashlyticsUtils::setLog("broken \xF0\x9F byte");
    const TestScene scene;
    CrashlyticsUtils::logClassName(&scene);
    // The line break in the body must be written as a backslash and an n, since a real one would
    // split the entry in two.
    NativeUtils::openMailer("subject", "two\nlines", "help@velmora.invalid");
    NativeUtils::copyToClipoboard("text");
    EXPECT_EQ(read("log.txt"),
              "screen\thome\n"
              "event\tsns_post\tscreen_shot\t狸鍋🍲\t-1\n"
              "attribution\ttutorial completed\n"
              "crash key\trank\t7\n"
              "crash key\tbackupId\t\n"
              "crash user\tab12\n"
              "breadcrumb\tbroken \uFFFD\uFFFD byte\n"
              "breadcrumb\tTestScene*\n"
              "mail\thelp@velmora.invalid\tsubject\ttwo\\nlines\n"
              "clipboard\ttext\n");
}

TEST_F(JvmPhone, AnswersAtOnce) {
    EXPECT_TRUE(ConnectionUtils::checkConnection());
    // The setting applies to the very next question; no restart or waiting is needed.
    virtualMachine::set("online", "no");
    EXPECT_FALSE(ConnectionUtils::checkConnection());
    EXPECT_NE(NativeUtils::getSystemData(), "");
    constexpr java::Class activity{"org/mirrelo/cpp/AppActivity"};
    const std::string id = activity.ask<std::string>("getUUID");
    // A UUID as text has 32 hexadecimal digits and 4 hyphens. Each call makes a new one, so the
    // game has to keep the one it wants.
    EXPECT_EQ(id.size(), 36u);
    EXPECT_NE(activity.ask<std::string>("getUUID"), id);
}

TEST_F(JvmPhone, KeepsOneNotificationUnderEachId) {
    LocalNotification::setNotification("ハントPが満タンわん！🐶", 6200, 1);
    LocalNotification::setNotification("first", 10, 0);
    // The second notice under id 0 replaces the first, and its negative delay is kept as it is.
    LocalNotification::setNotification("second", -5, 0);
    LocalNotification::setNotification("gone", 10, 200);
    LocalNotification::cancelNotification(200);
    // Nothing was set under 103, and cancelling it must leave the others alone.
    LocalNotification::cancelNotification(103);
    EXPECT_EQ(java::Class("jp/velmora/pravutils/Notification").ask<std::string>("list"),
              "0 in -5 s: second\n1 in 6200 s: ハントPが満タンわん！🐶\n");
}

TEST_F(JvmPhone, ShowsInterstitialsThatAreLoaded) {
    struct Game : Application {
        bool applicationDidFinishLaunching() override { return true; }
        void applicationDidEnterBackground() override { tell("in the background"); }
        void applicationWillEnterForeground() override { tell("in the foreground"); }
        std::function<void(const char*)> tell;
    } game;
    // This must be set before the first change between background and foreground, because calling
    // an empty std::function throws.
    game.tell = [this](const char* line) { hear(line); };
    AdmobMediation& ads = *AdmobMediation::getInstance();
    ads.initBanner("banner", 1);
    ads.initInterstitial("unit", 2);
    EXPECT_EQ(heard, "") << "Callbacks must not run inside the call that causes them";
    // Asking for an ad does not make it available; that takes until the report has arrived.
    EXPECT_FALSE(ads.canShowInterstitial(2));
    EXPECT_EQ(after(1), "NotifInterstitialDidLoad 2\n");
    EXPECT_TRUE(ads.canShowInterstitial(2));

    ads.showInterstitial(2);
    // Showing the ad sends the game to the background, as a full-screen ad on a phone does, while
    // the ad itself is a node in the director's overlay.
    EXPECT_EQ(after(1), "in the background\n");
    EXPECT_EQ(director().overlay().children().size(), 1u);
    lifecycle::leaveAndReturn(0.1);
    EXPECT_EQ(after(0.1), "") << "the ad stays open when the player leaves and returns";
    deviceClock::adjust(-3600);  // a change of the phone's clock must not keep the ad open
    EXPECT_EQ(after(3), "in the foreground\nNotifInterstitialDidDismiss 2\n");
    EXPECT_TRUE(director().overlay().children().empty());

    // A loaded ad can be shown once. The second attempt only reports that none is active, until
    // another has been loaded.
    ads.showInterstitial(2);
    EXPECT_EQ(after(1), "NotifInterstitialAdIsNotActive 2\n");
    ads.loadInterstitial(2);
    EXPECT_EQ(after(1), "NotifInterstitialDidLoad 2\n");
}

TEST_F(JvmPhone, EndsRewardedVideosAsTheSettingSays) {
    AdmobMediation& ads = *AdmobMediation::getInstance();
    ads.showRewardVideo();
    EXPECT_EQ(after(1), "NotifRewardVideoError\n") << "No video was loaded";
    ads.loadRewardVideo();
    // Unlike the interstitial, the video is available without any waiting.
    EXPECT_TRUE(ads.canShowRewardVideo());
    // The order of the lines counts: a finished video reports the reward first and the closing
    // after it. A video closed early reports no reward.
    const std::pair<const char*, const char*> ends[] = {
        {"finished", "NotifRewardVideoFinished\nNotifRewardVideoClosed\n"},
        {"closed", "NotifRewardVideoClosed\n"},
        {"failed", "NotifRewardVideoError\n"},
    };
    for (const auto& [end, reports] : ends) {
        virtualMachine::set("video", end);
        ads.showRewardVideo();
        // Six seconds cover the whole video and its reports. The test asks for a load just once,
        // yet the second pass plays a video too, so the next one becomes ready without a further
        // call here.
        EXPECT_EQ(after(6), reports) << end;
    }
}

TEST_F(JvmPhone, SendsReportsLateOrNeverAsATestSetsIt) {
    AdmobMediation& ads = *AdmobMediation::getInstance();
    // The delay has to be set before the request it applies to. With 7 seconds, nothing may arrive
    // by 6.9, and the report must fall into the 0.2 seconds that follow.
    virtualMachine::set("didLoadAd", "7");
    ads.initInterstitial("unit", 6);
    EXPECT_EQ(after(6.9), "");
    director().pause();
    EXPECT_EQ(after(0.2), "NotifInterstitialDidLoad 6\n") << "Callbacks also reach a paused game";
    virtualMachine::set("didLoadAd", "never");
    ads.loadInterstitial(6);
    // A minute of silence stands for "never".
    EXPECT_EQ(after(60), "");
}

TEST_F(JvmPhone, PaysWhatTheOfferWallEarnsOnce) {
    TapjoyManager& wall = *TapjoyManager::getInstance();
    // The wall can be shown only after these steps: it is connected, its offers are loaded and its
    // flag is on.
    wall.setDidConnected(true);
    wall.loadOfferWall();
    wait(1);
    AdsFlagManager::getInstance()->setTapjoyFlag(true);
    EXPECT_TRUE(wall.canShowAd());
    const int before = UserData::getInstance()->getDiamond();
    wall.showOfferWall();
    // Opening the wall uses up the loaded offers, so a second opening has to wait for new ones.
    EXPECT_FALSE(wall.canShowAd());
    wait(4);
    EXPECT_TRUE(wall.canShowAd()) << "The next offers must be loaded";
    // The check is made twice in a row and then again a second later. Neither may pay the 10
    // diamonds a second time, so the sum stays at before + 10 in both passes.
    for (int i = 0; i < 2; ++i) {
        wall.check();
        wall.check();
        wait(1);
        EXPECT_EQ(UserData::getInstance()->getDiamond(), before + 10);
    }
}

TEST_F(JvmPhone, SignsInToTheGameServices) {
    // The fixture does not record this event, so the test listens for it itself.
    listeners.on(events::gameServices, [this](int status) { hear("status " + std::to_string(status)); });
    virtualMachine::set("games", "off");
    GameSharing::signIn();
    // Status -1 reports the failed sign-in and 0 the successful one. The silent attempt reports in
    // the same way.
    EXPECT_EQ(after(1), "status -1\n");
    EXPECT_FALSE(GameSharing::isSignedIn());
    virtualMachine::set("games", "on");
    GameSharing::trySigningInSilently();
    EXPECT_EQ(after(1), "status 0\n");
    EXPECT_TRUE(GameSharing::isSignedIn());
    GameSharing::signOut();
    EXPECT_FALSE(GameSharing::isSignedIn());
}

TEST_F(JvmPhone, ShowsTheBestScoreAndTheAchievementsOfWhoeverWasSignedIn) {
    show(Scene::create());
    virtualMachine::set("games", "on");
    // The JVM is shared by these tests, so signing out first gives a known start. The score and
    // the achievement sent next must not count, because nobody is signed in.
    GameSharing::signOut();
    GameSharing::updateLeaderboard(99999);
    GameSharing::unlockAchievement(GameSharing::loginCount);
    GameSharing::signIn();
    for (const int score : {1200, 34500, 700}) GameSharing::updateLeaderboard(score);
    GameSharing::unlockAchievement(GameSharing::snsShareCount);

    GameSharing::showLeaderboards();
    wait(10);
    // The best of the three scores is shown, not the last one, and not the 99999 sent while signed
    // out.
    EXPECT_TRUE(sees("34,500"));
    back();
    EXPECT_FALSE(sees("34,500"));
    GameSharing::showAchievementsRequested();
    wait(1);
    // A filled star marks an unlocked achievement and an empty one a locked achievement.
    EXPECT_TRUE(sees("★ じまんの店") && sees("☆ まいにちの味"));
    tap("実績");
    wait(1);
    GameSharing::signOut();
}

TEST_F(JvmPhone, KeepsWhatIsShared) {
    const std::string picture = folder() + "shot.png";
    files::write(picture, "picture");
    // A typed null pointer, so that the call passes a string argument that has no value; a bare
    // nullptr would have a type of its own.
    const char* const none = nullptr;
    constexpr java::Class share{"jp/velmora/pravutils/SNSShare"};
    share.call("postSNS", "狸鍋🍲", picture, true);
    // While the notice with the path of the post is on the screen, the game hears nothing. The
    // result follows within the next four seconds.
    EXPECT_EQ(after(1), "");
    EXPECT_TRUE(sees("posts/1-twitter.txt"));
    EXPECT_EQ(after(4), "NotifSNSShare -1\n");
    // Without notices there is nothing to wait for, and the later results arrive within a second.
    virtualMachine::set("notices", "off");
    // The text and the picture lie in two files, the second named after the first with .png added.
    EXPECT_EQ(read("posts/1-twitter.txt") + read("posts/1-twitter.txt.png"), "狸鍋🍲picture");
    java::Class("jp/velmora/pravutils/FacebookUtils").call("postSNS", "text", none);
    EXPECT_EQ(after(1), "NotifSNSShare -1\n");
    share.call("postSNS", "text", "missing.png", false);
    // A picture that cannot be read gives 9999 instead of -1, which lets the game tell failure
    // from success.
    EXPECT_EQ(after(1), "NotifSNSShare 9999\n");
    EXPECT_TRUE(java::Class("jp/velmora/pravutils/ImageUtils").call("saveImage", picture));
    EXPECT_EQ(read("pictures/1.png"), "picture");
}

TEST_F(JvmPhone, BearsMissingAndFailingMethods) {
    EXPECT_FALSE(java::Class("jp/velmora/pravutils/Gone").call("init", "text"));
    constexpr java::Class images{"jp/velmora/pravutils/ImageUtils"};
    EXPECT_FALSE(images.call("gone"));
    // Java methods are looked up by name and signature, and the signature includes the type of the
    // answer. Asking for a bool therefore finds no method, and the result is false.
    EXPECT_FALSE(images.ask<bool>("saveImage", "right name, wrong answer"));
    // The expected error is announced before the call that logs it.
    expectError("ImageUtils.saveImage failed: java.nio.file.NoSuchFileException: missing.png");
    EXPECT_FALSE(images.call("saveImage", "missing.png"));
    EXPECT_NE(NativeUtils::getSystemData(), "") << "A failed call must not break the next one";

    expectError("A callback of the phone failed: java.util.MissingFormatArgumentException");
    // The format has two placeholders, and Java throws when it gets fewer values than that. The
    // wait belongs inside the block, so that the callback runs while this setting holds.
    with("priceText", "%s%s", "￥%,d", [&] {
        InAppPurchaseBridge::getLocalePrice("jp.velmora.dovrelin_item_dia_20");
        wait(0.5);
    });
}

TEST_F(JvmPhone, LeavesTheMainThreadItsStack) {
    // Takes 6 MiB of the stack, which fits the usual limit of 8 MiB for a main thread on Linux.
    // Writing one byte in each 4096 makes the system provide every page, and a guard page in the
    // way would end the process. Volatile keeps the writes from being optimised away.
    volatile char block[6 << 20];
    for (size_t end = sizeof block; end > 0; end -= 4096) block[end - 1] = 1;  // downwards, as a stack grows
    EXPECT_EQ(block[4095], 1);
}

TEST_F(JvmPhone, ServesTheStaticFiles) {
    http::answerWith({});
    // Turns the callback into a plain answer by running the game until the response is there. If
    // none comes, an empty response is returned, so the test goes on to its other checks instead
    // of throwing.
    const auto get = [&](const std::string& url) {
        std::optional<HttpResponse> answer;
        http::get(url, [&](const HttpResponse& response) { answer = response; });
        EXPECT_TRUE(until([&] { return answer.has_value(); })) << url;
        return answer.value_or(HttpResponse{});
    };
    const std::string folder = hosts::statics + "/dovrelin/statics/";
    for (const char* file : {"version_android.json", "ads/android_jp.json", "ads/adflag_android.json",
                             "sns/sns_text.json", "collabo/manifest-jp.json"})
        EXPECT_FALSE(json::parse(get(folder + file).body).map().empty()) << file;

    // The manifest names the pictures by full address, so each address in it must be answered by
    // the same server.
    const Property banners = json::parse(get(folder + "banner/manifest-android.json").body);
    for (const char* place : {"image_url", "tapjoy_image_url", "tapjoy_diashop_image_url"})
        EXPECT_EQ(get(banners[place].text()).status, 200) << banners[place].text();

    EXPECT_TRUE(get(hosts::api + "/timestamp").isOk());
    EXPECT_EQ(get(folder + "none.json").status, 404);
    // %2e%2e is the encoded form of two dots. The path must be refused even though the dots appear
    // only after decoding.
    EXPECT_EQ(get(hosts::statics + "/%2e%2e/VirtualMachine.cpp").status, 404) << "outside the served folder";
}

/// A suite of its own, because a process can start only one JVM.
using JvmWithoutStore = GameTest;

TEST_F(JvmWithoutStore, LeavesAGameThatGoesOn) {
    // A file with this name keeps Java from creating the folder, so the start fails halfway, after
    // other services have begun. It must be written before the start.
    files::write(folder() + "purchases", "a file where the store needs a folder");
    virtualMachine::start({folder(), std::getenv("DOVRELIN_PACK"), {{"ads", "on"}}});
    expectError("Phone.start failed: java.nio.file.FileAlreadyExistsException");
    EXPECT_FALSE(virtualMachine::join());
    wait(1);  // the offer wall has started and still has callbacks to send
}

}  // namespace
}  // namespace dov
