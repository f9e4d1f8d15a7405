/*
 * Checks how the game shares: posts to the networks, pictures saved to the gallery, the photo
 * popup and the daily bonus of a hunt point. The cases read java::asked() to see what the platform
 * was asked to do, and play the network's reply by sending a result code through events::snsShare.
 * Pictures are written in a later frame, so cases that need one let frames or time pass before
 * they look. The gallery entries only build screens to look at, while the tests run on the base
 * scene that the Sharing fixture shows.
 */
#include <filesystem>

#include "engine/base/Format.h"
#include "engine/base/Log.h"
#include "engine/graphics/Pictures.h"
#include "engine/io/Files.h"
#include "engine/java/Java.h"
#include "game/core/TimeData.h"
#include "game/core/TimeManager.h"
#include "game/core/UserData.h"
#include "game/core/save/ShakeQL.h"
#include "game/progress/AchievementManager.h"
#include "game/progress/TutorialManager.h"
#include "game/services/AdManager.h"
#include "game/services/Events.h"
#include "game/services/SNSManager.h"
#include "game/services/ShareBonus.h"
#include "game/services/screens/FarmerShareImg.h"
#include "game/services/screens/FoodShareImg.h"
#include "game/services/screens/ScreenShotPopup.h"
#include "game/ui/BaseScene.h"
#include "game/ui/Kit.h"
#include "game/ui/Share.h"
#include "tests/support/Gallery.h"
#include "tests/support/GameTest.h"

namespace dov {
namespace {

// Creates the state in which shareBonus::isOpen() is true: the tutorial goal is reached and a hunt
// point is missing. The used time is set to now so that a recovery is running, which the test of
// the daily bonus needs for its comparison.
void openShareBonus() {
    TutorialManager::finishTutorial(TutorialManager::restaurantGoal);
    UserData::getInstance()->setHuntPoint(1);
    TimeData::getInstance()->setHuntPointUsedTime(TimeManager::getInstance()->getCurrentTime());
}

GALLERY("share_buttons", [] {
    const ref<Layer> layer = Layer::create();
    NineSlice* const panel = kit::panel(layer, {480, 260});
    kit::shareButton(panel, {110, 100}, [] {});
    kit::largeShareButton(panel, {320, 100}, [] {});
    return layer;
})
// Pictures to share, with long and short texts.
GALLERY("share_cards", [] {
    const ref<Layer> layer = Layer::create();
    const ref<Sprite> cards[] = {FoodShareImg::create(1091), FoodShareImg::create(1001),
                                 FarmerShareImg::create(22)};
    // std::exchange returns the old y and then lowers it, so the three cards are placed at 900,
    // 565 and 230.
    for (float y = 900; const ref<Sprite>& card : cards) {
        card->setScale(0.65f);
        card->setPosition(426, std::exchange(y, y - 335));
        layer->addChild(card);
    }
    return layer;
})
GALLERY("share_screenshot", [] {
    openShareBonus();
    return ScreenShotPopup::create("images/share_farmer_base.png", "screen_shot");
})

class Sharing : public GameTest {
  protected:
    Sharing() { show(Scene::with<BaseScene>()); }

    // Filters its own list, so the record stays whole and can be searched again for another text.
    // Calls keep their order.
    static std::vector<std::string> asked(const std::string& text) {
        std::vector<std::string> calls = java::asked();
        std::erase_if(calls, [&](const std::string& call) { return call.find(text) == std::string::npos; });
        return calls;
    }
    // Counts the error boxes by the line each leaves in the log. The listener lives only during
    // this call, so an action whose failure shows in a later frame has to let that time pass
    // itself.
    static int errorBoxesDuring(const std::function<void()>& action) {
        int boxes = 0;
        const log::Listener listener(
            [&](log::Level, const std::string& text) { boxes += text == "エラー: エラーが発生しました"; });
        action();
        return boxes;
    }
    // The second of waiting covers both the writing of the picture and the opening of the popup,
    // so callers can use its buttons at once.
    void takePhoto() {
        sns.postScreenShot("screen_shot");
        wait(1);
    }

    SNSManager& sns = *SNSManager::getInstance();
    UserData& player = *UserData::getInstance();
    // Screenshots, dishes and farmers are all written to this one path, so each new picture
    // replaces the last.
    const std::string file = folder() + "screenshot-dovrelin-world.png";
};

TEST_F(Sharing, EachNetworkIsReachedByItsOwnCall) {
    const struct {
        SNSType type;
        const char* call;
        const char* label;
    } cases[] = {
        {SNSType::Facebook, R"(FacebookUtils.postSNS("text", null))", "facebook"},
        {SNSType::Twitter, R"(SNSShare.postSNS("text", null, true))", "twitter"},
        {SNSType::Share, R"(SNSShare.postSNS("text", null, false))", "share"},
        {SNSType::Weibo, R"(SNSShare.postSNS("text", null, false))", "weibo"},
    };
    AdManager& ads = *AdManager::getInstance();
    // At a frequency of 1 an ad would be due at the next return to the game, so the check in the
    // loop passes only if post() holds it back.
    ads.setBackgroundResumeFreq(1);
    for (const auto& [type, call, label] : cases) {
        java::forget();
        sns.post(type, "text", nullptr, "rankup");
        EXPECT_EQ(asked("postSNS"), std::vector<std::string>{call});
        // Share and Weibo make the same Java call, so this label is what tells them apart.
        EXPECT_EQ(asked(format(R"("sns_post", "rankup", "%s", 1)", label)).size(), 1u) << label;
        EXPECT_FALSE(ads.shouldShowBackgroundResumeAd()) << "no ad after returning from " << label;
    }
}

TEST_F(Sharing, APictureIsPostedOnceItIsWritten) {
    const struct {
        std::function<void()> post;
        Size picture;
        size_t analyticsEvents;
    } cases[] = {
        {[&] { sns.postScreenShot(SNSType::Share, "text", "here"); }, director().visibleSize(), 2},
        {[&] { sns.postDishImage(SNSType::Share, "text", 1001, "here"); }, {960, 500}, 1},
        {[&] { sns.postFarmerImage(SNSType::Share, "text", 1, "here"); }, {960, 500}, 1},
    };
    for (const auto& [post, picture, analyticsEvents] : cases) {
        java::forget();
        // Without this a file left by the case before could pass for the new picture.
        files::remove(file);
        post();
        // Java must not get the path before the picture exists, so nothing may be asked in the
        // frame of the post.
        EXPECT_TRUE(asked("postSNS").empty());
        frame(3);
        EXPECT_EQ(asked("postSNS"), std::vector{R"(SNSShare.postSNS("text", ")" + file + R"(", false))"});
        EXPECT_EQ(asked("sns_post").size(), analyticsEvents);
        // The path is the same in each case, so a cached picture would show here: after the
        // screenshot the dish must measure 960 by 500, not the size of the screen.
        EXPECT_EQ(pictures::get(file)->size(), picture) << "Not the picture of the post before";
    }
}

TEST_F(Sharing, OnlyAPostThatWasMadeIsCountedAndAnnounced) {
    int announced = 0;
    const Listener listener = events::snsShareSuccess.listen([&] { ++announced; });
    // Refers to the live record, so the counts read below include shares reported in the meantime.
    const AchievementData& counter =
        *AchievementManager::getInstance()->getAchievementData("sns_share_count");
    // Results 0 and 1 end quietly, 9999 shows the error box, and -1 is the success that is
    // announced and counted.
    const auto report = [](int result) { return errorBoxesDuring([=] { events::snsShare.send(result); }); };
    EXPECT_EQ(report(0) + report(1), 0);
    EXPECT_EQ(report(9999), 1);
    EXPECT_EQ(announced + counter.getCurrentCount(), 0);
    EXPECT_EQ(report(-1), 0);
    EXPECT_EQ(announced, 1);
    EXPECT_EQ(counter.getCurrentCount(), 1);
}

TEST_F(Sharing, TheGalleryTakesOnePictureASecond) {
    int flashes = 0;
    const Listener listener = events::savedScreenShot.listen([&] { ++flashes; });
    sns.saveScreenShot();
    sns.saveScreenShot();
    wait(0.9);
    // This request comes 0.9 seconds after the first and is dropped without starting a new second.
    // That is why the one at 1.2 seconds, just 0.3 later, is accepted.
    sns.saveScreenShot();
    wait(0.3);
    EXPECT_EQ(asked("saveImage").size(), 1u);
    EXPECT_EQ(flashes, 1);
    sns.saveScreenShot();
    frame(3);
    EXPECT_EQ(asked("saveImage").size(), 2u);
}

TEST_F(Sharing, APictureThatCouldNotBeWrittenGoesNowhere) {
    // A directory at the picture's path makes the write fail. It has a child because a directory
    // that isn't empty can't be removed like a file.
    std::filesystem::create_directories(file + "/in the way");
    // Each of the four requests must report its own failure, although the first three come in the
    // same frame. The wait inside takePhoto() lets all of them fail before the count ends.
    EXPECT_EQ(errorBoxesDuring([&] {
                  sns.postScreenShot(SNSType::Share, "text", "here");
                  sns.postDishImage(SNSType::Share, "text", 1001, "here");
                  sns.saveScreenShot();
                  takePhoto();
              }),
              4);
    EXPECT_TRUE(asked("postSNS").empty() && asked("saveImage").empty());
    EXPECT_FALSE(sees("みんなに自慢しよう"));

    // With the path free again a save has to work, which shows that the failures left nothing
    // pending that blocks later pictures.
    std::filesystem::remove_all(file);
    sns.saveScreenShot();
    frame(3);
    EXPECT_EQ(asked("saveImage").size(), 1u);
}

TEST_F(Sharing, APhotoIsSavedOnceAndSharedAtWill) {
    takePhoto();
    for (int i = 0; i < 2; ++i) {
        tap("保存する");
        tap("シェアする");
        events::snsShare.send(0);
    }
    EXPECT_EQ(asked("saveImage").size(), 1u);
    EXPECT_EQ(asked("postSNS").size(), 2u);
    // One save and two posts name the same file, 1 + 2 = 3.
    EXPECT_EQ(asked(file).size(), 3u);
}

TEST_F(Sharing, TheBonusIsPaidOnceInADay) {
    openShareBonus();
    const int64_t recoveringSince = TimeData::getInstance()->getHuntPointUsedTime();
    takePhoto();
    EXPECT_TRUE(sees("一日一回"));
    events::snsShare.send(-1);
    // The same popup hears of a second success and must pay nothing for it: the points go from 1
    // to 2 and stay there.
    events::snsShare.send(-1);
    EXPECT_EQ(player.getHuntPoint(), 2);
    // The extra point must not restart the recovery that is already running, or the player would
    // lose the time waited so far.
    EXPECT_EQ(TimeData::getInstance()->getHuntPointUsedTime(), recoveringSince);
    EXPECT_EQ(TimeData::getInstance()->getNextShareBonusTime(),
              TimeManager::getInstance()->getCurrentTime() + 86400);
    wait(0.5);
    tap("OK");
    wait(1);
    EXPECT_FALSE(sees("みんなに自慢しよう"));

    takePhoto();
    EXPECT_TRUE(sees("レストランを自慢するわん"));
    events::snsShare.send(-1);
    EXPECT_EQ(player.getHuntPoint(), 2);
}

TEST_F(Sharing, NoOtherButtonActsWhileAPhotoIsTaken) {
    bool isActedOn = false;
    const ref<Layer> layer = show(Layer::create());
    kit::okButton(layer, {426, 300}, [&] { isActedOn = true; });
    // The finger is down before the photo is asked for and lifts before a frame has passed, so the
    // button has to drop a press that had already begun.
    robot::press(1, {426, 300});
    sns.postScreenShot("screen_shot");
    robot::lift(1, {426, 300});
    EXPECT_FALSE(isActedOn);
}

TEST_F(Sharing, TwoPhotosThatBothPromiseTheBonusPayOne) {
    openShareBonus();
    // The bonus is still open when each photo is asked for. A single successful share follows, and
    // the day's bonus must be paid once, not once for each photo.
    sns.postScreenShot("screen_shot");
    takePhoto();
    events::snsShare.send(-1);
    EXPECT_EQ(player.getHuntPoint(), 2);
}

TEST_F(Sharing, TheBonusNeedsAMissingPointAndAFinishedTutorial) {
    // A point is missing here but the tutorial isn't finished. Further down it is the other way
    // round, so each condition is tested alone.
    player.setHuntPoint(1);
    EXPECT_FALSE(shareBonus::isOpen());
    openShareBonus();
    EXPECT_TRUE(shareBonus::isOpen());
    player.setHuntPoint(3);
    EXPECT_FALSE(shareBonus::isOpen());
}

TEST_F(Sharing, ABonusThatWasNotStoredIsStillOwed) {
    openShareBonus();
    takePhoto();
    // The point and the mark for the day have to be stored together. If the mark survived a failed
    // write, the second success below would pay nothing and the bonus would be lost.
    ShakeQL::failWrite(2);
    events::snsShareSuccess.send();
    ShakeQL::failWrite(0);
    EXPECT_EQ(player.getHuntPoint(), 1);
    EXPECT_FALSE(sees("シェアボーナス"));
    events::snsShareSuccess.send();
    EXPECT_EQ(player.getHuntPoint(), 2);
}

}  // namespace
}  // namespace dov
