/*
 * Checks the notice of a newer build against canned web answers, and the player's id against
 * canned answers from Java. Bad answers must change nothing: they raise no update notice and don't
 * replace an id already known.
 */
#include "engine/java/Java.h"
#include "game/core/Events.h"
#include "game/core/SystemData.h"
#include "game/core/UserTokenManager.h"
#include "game/core/VersionManager.h"
#include "tests/support/GameTest.h"

namespace dov {
namespace {

using Online = GameTest;

TEST_F(Online, ANewerBuildIsNoticed) {
    constexpr char address[] = "https://statics.invalid/dovrelin/statics/version_android.json";
    // Only a plain number in an object with status 200 counts, and 2820.9 isn't yet enough where
    // 2821 is. The huge number must be rejected too. The one good answer has to stay last, because
    // the event count runs on through all cases and is compared with 0 or 1.
    const std::tuple<int, const char*, bool> cases[] = {
        {200, R"({"version": 2820.9})", false},   {404, R"({"version": 9999})", false},
        {200, "<html>Wi-Fi login</html>", false}, {200, R"([{"version": 9999}])", false},
        {200, R"({"version": "9999"})", false},   {200, R"({"version": 1e300})", false},
        {200, R"({"version": 2821})", true}};
    int events = 0;
    const Listener listener = events::versionChecked.listen([&] { ++events; });
    for (const auto& [status, body, isNews] : cases) {
        answer(address, {status, body});
        VersionManager::getInstance()->checkUpdate();
        frame();
        EXPECT_EQ(VersionManager::getInstance()->getNeedUpdate(), isNews) << body;
        EXPECT_EQ(events, isNews) << body;
    }
}

TEST_F(Online, APlayerWithoutAnIdStaysWithoutOne) {
    UserTokenManager& tokens = *UserTokenManager::getInstance();
    // Without a prepared answer for getUUID no id can be made, and there is none to store either.
    java::forget();
    EXPECT_FALSE(tokens.hasUserToken());
    EXPECT_FALSE(tokens.generateUserToken());
    EXPECT_FALSE(tokens.setUserToken());

    java::answerWith("AppActivity", "getUUID", "ab-12");
    EXPECT_TRUE(tokens.generateUserToken());
    EXPECT_EQ(tokens.getUserToken(), "ab-12");
    EXPECT_EQ(SystemData::create()->getUserIdForHunterGuild(), "") << "only setUserToken stores it";
    EXPECT_TRUE(tokens.setUserToken());
    EXPECT_EQ(SystemData::create()->getUserIdForHunterGuild(), "ab-12");
    java::forget();
    // The failed call leaves the earlier id in place instead of emptying it.
    EXPECT_FALSE(tokens.generateUserToken());
    EXPECT_EQ(tokens.getUserToken(), "ab-12");
}

}  // namespace
}  // namespace dov
