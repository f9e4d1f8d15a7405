/*
 * Serves made-up answers in place of the operators' files and checks what the managers make of
 * them. A test registers an answer, has a manager load it, and runs frames so that the answer can
 * arrive before the getters are compared. Values of a wrong type leave the old ones standing,
 * unsuitable links give way to the store, and pictures must arrive whole. The managers are
 * singletons that keep their state between loads, so the ad tests reset it before each case.
 */
#include "engine/app/Clock.h"
#include "engine/io/Files.h"
#include "engine/io/Settings.h"
#include "game/core/Hosts.h"
#include "game/core/SystemData.h"
#include "game/core/TimeManager.h"
#include "game/event/CollaborationManager.h"
#include "game/services/AdManager.h"
#include "game/services/AdsFlagManager.h"
#include "game/services/Downloads.h"
#include "game/services/MenuBannerManager.h"
#include "game/services/ShareTextManager.h"
#include "tests/support/GameTest.h"

// Tests the files that the game's operators change without a new release, and invalid files in their place

namespace dov {
namespace {

// The .invalid domain is reserved and never resolves, so these hosts exist only through the
// registered answers.
const std::string statics = "https://statics.invalid/dovrelin/statics/";
const std::string pictureHost = "https://pictures.invalid/";

struct OperatorsFiles : GameTest {
    void serve(const std::string& path, const std::string& body, int status = 200) {
        answer(statics + path, {status, body});
    }
    // The body is a real picture from the package, because a download is kept only if it is one.
    void servePicture(const std::string& name) {
        answer(pictureHost + name, {200, files::read("images/menu_banner_1.png")});
    }
};

TEST_F(OperatorsFiles, ChangeTheNumbersBehindTheAds) {
    AdManager& ads = *AdManager::getInstance();
    // Each case starts from 3, 8 and 1. Fractions are cut towards zero: 2.9 gives 2 and -1.5 gives
    // -1. A negative frequency is accepted, a negative number of diamonds is not. 4294967297 is
    // 2^32 + 1 and would turn into 1 if it were cut to 32 bits, so it must be refused. A wrong
    // value spoils only its own key, as the 3 diamonds beside the text "5" show.
    const struct {
        const char* body;
        int status, launchFrequency, counter, dia;
    } cases[] = {
        {R"({"launch_freq": 5})", 200, 5, 8, 1},
        {R"({"launch_freq": 2.9, "diashop_reward_ad_dia_num": 4})", 200, 2, 8, 4},
        {R"({"launch_freq": -1.5, "diashop_reward_ad_dia_num": -4})", 200, -1, 8, 1},
        {R"({"launch_freq": "5", "launch_counter": 0, "diashop_reward_ad_dia_num": 3})", 200, 3, 8, 3},
        {R"({"launch_freq": 4294967297})", 200, 3, 8, 1},
        {R"({"launch_freq": 5})", 500, 3, 8, 1},
        {R"([{"launch_freq": 5}])", 200, 3, 8, 1},
        {"<html>Wi-Fi login</html>", 200, 3, 8, 1}};
    for (const auto& c : cases) {
        ads.setLaunchFreq(3);
        ads.setLaunchCounter(8);
        ads.setDiashopRewardAdDiaNum(1);
        serve("ads/android_jp.json", c.body, c.status);
        ads.loadAdDataFromServer();
        frame();
        EXPECT_EQ(ads.getLaunchFreq(), c.launchFrequency) << c.body;
        EXPECT_EQ(ads.getLaunchCounter(), c.counter) << c.body;
        EXPECT_EQ(ads.getDiashopRewardAdDiaNum(), c.dia) << c.body;
    }
}

TEST_F(OperatorsFiles, SwitchOfferWallAndBannerOn) {
    AdsFlagManager& flags = *AdsFlagManager::getInstance();
    // The entry "2.2.0" counts and "2.1.0" does not. Only a JSON true switches a flag on; the
    // number 1 and the text "true" do not, nor does an array in place of the object.
    const std::tuple<const char*, bool, bool> cases[] = {
        {R"({"2.2.0": {"t": true}})", true, false},
        {R"({"2.2.0": {"menu_banner": true, "t": 1}})", false, true},
        {R"({"2.2.0": {"menu_banner": "true"}})", false, false},
        {R"({"2.1.0": {"t": true}, "2.2.0": [true]})", false, false}};
    for (const auto& [body, offerWall, banner] : cases) {
        flags.setTapjoyFlag(false);
        flags.setMenuBannerFlag(false);
        serve("ads/adflag_android.json", body);
        flags.checkServerFlag();
        frame();
        EXPECT_EQ(flags.getTapjoyFlag(), offerWall) << body;
        EXPECT_EQ(flags.getMenuBannerFlag(), banner) << body;
    }
}

TEST_F(OperatorsFiles, BringBannersOncePerVersion) {
    // The version goes into the file as given, so a caller can pass it with or without quotes. The
    // addresses of the pictures are known only once the manifest has been read, which is why
    // several frames run.
    const auto update = [&](const std::string& version, const std::string& link) {
        serve("banner/manifest-android.json",
              R"({"timestamp": )" + version + R"(, "link_url": ")" + link + R"(", "image_url": ")" +
                  pictureHost + R"(house", "tapjoy_image_url": ")" + pictureHost +
                  R"(none", "tapjoy_diashop_image_url": "http://pictures.invalid/shop"})");
        MenuBannerManager::checkAndUpdateData();
        frame(3);
    };
    EXPECT_EQ(MenuBannerManager::getLinkURL(), hosts::store);
    servePicture("house");
    // This answer is a valid picture, so only the plain http address can be the reason for
    // refusing it.
    answer("http://pictures.invalid/shop", {200, files::read("images/menu_banner_1.png")});

    update("1", "https://one.invalid");
    EXPECT_EQ(MenuBannerManager::getLinkURL(), hosts::store) << "the version must be a string";
    update(R"("1")", "https://one.invalid");
    EXPECT_EQ(MenuBannerManager::getLinkURL(), "https://one.invalid");
    EXPECT_EQ(MenuBannerManager::getImagePath(), folder() + "bannerImage.png");
    EXPECT_EQ(MenuBannerManager::getTapjoyImagePath(), "images/menu_banner_1.png")
        << "the host has no such picture";
    EXPECT_EQ(MenuBannerManager::getTapjoyForDiashopImagePath(), "images/menu_diamond_banner.png")
        << "pictures must not be fetched without TLS";
    // The version is the same as before, so the new link is not taken over, although one picture
    // of that version could not be fetched.
    update(R"("1")", "https://two.invalid");
    EXPECT_EQ(MenuBannerManager::getLinkURL(), "https://one.invalid");
    update(R"("2")", "file:///etc/passwd");
    EXPECT_EQ(MenuBannerManager::getLinkURL(), hosts::store);
}

TEST_F(OperatorsFiles, OnlyPicturesReplaceAPicture) {
    servePicture("good");
    answer(pictureHost + "page", {200, "<html>Wi-Fi login</html>"});
    answer(pictureHost + "cut", {200, files::read("images/menu_banner_1.png").substr(0, 200)});
    answer(pictureHost + "refused", {403, files::read("images/menu_banner_2.png")});
    const std::string path = folder() + "picture.png";
    // The good picture is saved before the last three failures, which must leave it untouched. The
    // refused answer carries a different picture, so saving it by mistake would show in the final
    // comparison.
    for (const auto& [name, isGood] :
         {std::pair{"page", false}, {"good", true}, {"cut", false}, {"refused", false}, {"gone", false}}) {
        // Starts with the wrong result, so that a callback that never runs fails the test, too.
        bool isKept = !isGood;
        downloads::getPicture(pictureHost + name, "picture.png", [&](bool kept) { isKept = kept; });
        frame();
        EXPECT_EQ(isKept, isGood) << name;
    }
    EXPECT_EQ(files::read(path), files::read("images/menu_banner_1.png"));
}

TEST_F(OperatorsFiles, BringTheTextsForSharing) {
    ShareTextManager& texts = *ShareTextManager::getInstance();
    EXPECT_NE(texts.getRankupText(12).find("12"), std::string::npos) << "the packaged text";
    EXPECT_EQ(texts.getText("none"), "");
    serve("sns/sns_text.json",
          R"({"rankup": "%d! %s", "url_rankup": "https://x.invalid/%E3%81%82?a=%d", "camera_button": "",
              "trap_rare": null, "new_recipe_movie_12": "https://movie.invalid/%d"})");
    // Read before the load, because the file has null for this text and must leave it as it was.
    const std::string packaged = texts.getTrapRareText();
    texts.loadDataFromServer();
    frame();
    // The text takes 12 and "…" in its two places, and the link follows after a space with its %d
    // and %E3 unchanged. The 5 appears nowhere.
    EXPECT_EQ(texts.getRankupText(12, "…", 5), "12! … https://x.invalid/%E3%81%82?a=%d")
        << "links are not format strings";
    EXPECT_EQ(texts.getRankupText(12), "12! %s https://x.invalid/%E3%81%82?a=%d");
    EXPECT_EQ(texts.getCameraText(), " ") << "an empty text replaces the packaged one, too";
    EXPECT_EQ(texts.getTrapRareText(), packaged);
    EXPECT_EQ(texts.getNewRecipeMovieURL(12), "https://movie.invalid/%d");
}

TEST_F(OperatorsFiles, PackagedTextsHaveAPlaceForEachOfTheirValues) {
    const std::pair<const char*, size_t> places[] = {{"camera_button", 0},
                                                     {"rankup", 1},
                                                     {"new_dish_bonus", 2},
                                                     {"new_meat_bonus", 2},
                                                     {"new_recipe_bonus", 3},
                                                     {"new_junkitem_bonus", 1},
                                                     {"hunt_success", 2},
                                                     {"trap_success", 2},
                                                     {"trap_rare", 0},
                                                     {"vege_bonus", 2},
                                                     {"main_order_complete", 2},
                                                     {"extra_order_complete", 1},
                                                     {"arena_success", 1},
                                                     {"cooking_arena_success", 1},
                                                     {"collabo_cooking_arena_success", 1},
                                                     {"final_goal_all_finish", 0},
                                                     {"url", 0},
                                                     {"note_dish_top", 2},
                                                     {"note_dish_detail", 1},
                                                     {"note_food_top", 1},
                                                     {"note_food_detail", 1},
                                                     {"note_huntitem_top", 1},
                                                     {"note_huntitem_detail", 1},
                                                     {"note_trap_top", 1},
                                                     {"note_trap_detail", 1},
                                                     {"note_hunttarget_top", 1},
                                                     {"note_hunttarget_detail", 3},
                                                     {"note_junkitem_top", 1},
                                                     {"note_junkitem_detail", 1}};
    // Each value holds one "<", so counting that character tells how many places were filled. A
    // text with a "<" of its own would be miscounted. Four values are more than any text here
    // takes, so one place too many is noticed as well.
    const std::vector<FormatValue> values{"<1>", "<2>", "<3>", "<4>"};
    for (const auto& [key, count] : places) {
        const std::string text = ShareTextManager::getInstance()->makeShareText(key, values);
        // An empty text can still come out as a single space, as the camera text above does, so a
        // length of 1 does not count as a text.
        EXPECT_GT(text.size(), 1u) << key;
        EXPECT_EQ(std::count(text.begin(), text.end(), '<'), count) << text;
    }
}

struct Crossover : OperatorsFiles {
    // By default the campaign is enabled and runs from 10 seconds ago to 10 seconds ahead.
    // isEnabled is written without quotes, so "1" gives a number instead of a boolean. The start
    // date ends in a stray "x", and the campaign must start nevertheless.
    void update(const std::string& version, const std::string& link = "https://one.invalid",
                const std::string& isEnabled = "true", const std::string& picture = "banner") {
        serve("collabo/manifest-jp.json",
              R"({"timestamp": ")" + version + R"(", "is_enable": )" + isEnabled + R"(, "link_url": ")" +
                  link + R"(", "start_date": ")" + std::to_string(now - 10) + R"(x", "end_date": ")" +
                  std::to_string(now + 10) + R"(", "image_url": ")" + pictureHost + picture + R"("})");
        campaign.checkAndUpdateData();
        frame(3);
    }
    const int64_t now = TimeManager::getInstance()->getCurrentTime();
    CollaborationManager& campaign = *CollaborationManager::getInstance();
};

TEST_F(Crossover, RunsBetweenItsDates) {
    EXPECT_FALSE(campaign.isCollaboTerm());
    update("1");
    const ref<SystemData> system = SystemData::create();
    // Both ends are exclusive: a campaign that starts or ends at this very second is off.
    for (const auto& [start, end, isOn] :
         {std::tuple{-1, 1, true}, {0, 1, false}, {-1, 0, false}, {1, 2, false}, {-2, -1, false}}) {
        system->setCollaboStartDate(std::to_string(now + start));
        system->setCollaboEndDate(std::to_string(now + end));
        EXPECT_EQ(campaign.isCollaboTerm(), isOn) << start << " to " << end;
    }
    system->setCollaboEndDate("");
    EXPECT_FALSE(campaign.isCollaboTerm());
    update("2", "https://one.invalid", "false");
    EXPECT_FALSE(campaign.isCollaboTerm());
}

TEST_F(Crossover, IsFetchedUntilItsBannerIsThere) {
    update("1");
    EXPECT_TRUE(campaign.isCollaboTerm()) << "a campaign must also run without its banner";
    EXPECT_EQ(campaign.getImagePath(), "");
    update("1", "https://two.invalid");
    EXPECT_EQ(campaign.getLinkURL(), "https://two.invalid");
    servePicture("banner");
    update("1", "https://three.invalid");
    EXPECT_EQ(campaign.getImagePath(), folder() + "collaboImage.png");
    update("1", "https://four.invalid");
    EXPECT_EQ(campaign.getLinkURL(), "https://three.invalid") << "a complete version is not fetched again";
    // The number 1 is no boolean, so nothing of version 2 is taken over. Its version is not
    // remembered either: the next file uses "2" again and is read.
    update("2", "https://five.invalid", "1");
    EXPECT_EQ(campaign.getLinkURL(), "https://three.invalid") << "an invalid file is ignored";
    update("2", "javascript:alert(1)");
    EXPECT_EQ(campaign.getLinkURL(), hosts::store);
}

TEST_F(Crossover, CanBeWithdrawnAfterItsBannerFailed) {
    servePicture("banner");
    update("1", "https://one.invalid", "false");
    update("2", "https://two.invalid", "true", "missing");
    EXPECT_TRUE(campaign.isCollaboTerm());
    // Version 1 was complete before version 2 came without its banner. It must count as a change
    // now, or going back to the old file could not end the campaign.
    update("1", "https://one.invalid", "false");
    EXPECT_FALSE(campaign.isCollaboTerm());
}

TEST_F(Crossover, ItsNewsCanBePutOffForThreeDays) {
    constexpr int64_t threeDays = 259200;
    update("1");
    // The served campaign ends after 10 seconds, which would hide the popup long before the three
    // days are over.
    SystemData::create()->setCollaboEndDate(std::to_string(now + 2 * threeDays));
    EXPECT_TRUE(campaign.shouldShowCollaboPopup());
    campaign.dismissForAWhile();
    EXPECT_FALSE(campaign.shouldShowCollaboPopup());
    campaign.resetDismissTime();
    EXPECT_TRUE(campaign.shouldShowCollaboPopup());
    campaign.dismissForAWhile();
    // After exactly 259200 seconds the popup is still hidden; one second later it comes back.
    for (const int late : {0, 1}) {
        deviceClock::hold(now + threeDays + late);
        TimeManager::getInstance()->requestTimestamp();
        frame();
        EXPECT_EQ(campaign.shouldShowCollaboPopup(), late == 1);
    }
    // 3e7 seconds are about 347 days, far more than the three days of a dismissal, so the stored
    // value is disregarded.
    settings().set("DefaultKeyCollaboDismissForAWhile", now + 3e7);
    EXPECT_TRUE(campaign.shouldShowCollaboPopup()) << "the date was wrong";
}

}  // namespace
}  // namespace dov
