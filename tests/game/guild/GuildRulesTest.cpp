/*
 * Checks how texts from the pairing server become friends, own data and rewards. The first tests
 * call the readers in pairingPayloads directly, without a guild. The GuildRules tests send events
 * to the shared guild, which hears them only after its first use, and then compare friends,
 * diamonds and saved rows. Where a reward or an id has to be stored first, failEachWrite() takes
 * the action and a condition that must hold while it cannot be stored.
 */
#include "game/core/TimeData.h"
#include "game/core/TimeManager.h"
#include "game/guild/PairingPayloads.h"
#include "game/shop/screens/DiaGetPopup.h"
#include "game/ui/BaseScene.h"
#include "tests/game/guild/Friends.h"
#include "tests/support/AtHome.h"
#include "tests/support/SavedRows.h"
#include "tests/support/TestSave.h"

namespace dov::tests {
namespace {

TEST(PairingPayloads, TextsAreCutAtEveryColon) {
    // The second field is the code and the third the message. A further colon ends the message,
    // and missing fields stay empty.
    const std::array<const char*, 3> errors[] = {{"e:14:too late: sorry", "14", "too late"},
                                                 {"::why", "", "why"},
                                                 {"e:7:", "7", ""},
                                                 {"12", "", ""},
                                                 {"", "", ""}};
    for (const auto& [text, code, message] : errors) {
        EXPECT_EQ(pairingPayloads::readError(text).errorId, code) << text;
        EXPECT_EQ(pairingPayloads::readError(text).errorMessage, message) << text;
    }
    EXPECT_EQ(pairingPayloads::readPairingId("012345:300:x").pairId, "012345");
    EXPECT_EQ(pairingPayloads::readPairingId("012345:300:x").expireSec, "300");
}

TEST(PairingPayloads, AUserNeedsAnIdAndAName) {
    using pairingPayloads::readUserData;
    // Numbers lose their fraction and texts are read up to the first character that is no digit. A
    // number that is too large, or a value of another type, becomes 0.
    EXPECT_EQ(readUserData(R"({"userId":"u","name":"ポチ","itemId1":12.9,"itemId2":"504x"})"),
              GuildUserData("u", "ポチ", 12, 504));
    EXPECT_EQ(readUserData(R"({"userId":"u","name":"a","itemId1":1e30,"itemId2":true})"),
              GuildUserData("u", "a", 0, 0));
    // The last name consists of a line break alone, so nothing is left of it after cleaning and
    // the user is refused.
    for (const char* bad : {"", "[]", "{", R"({"name":"a"})", R"({"userId":"u","name":"\n"})"})
        EXPECT_FALSE(readUserData(bad)) << bad;
}

TEST(PairingPayloads, FriendsComeNewestFirstAndCleaned) {
    // Own id, "cpu", an empty id and the bare 7 are dropped, and so is "self" with a trailing
    // control character, since cleaning makes it the own id. Of two entries for "old" the first
    // one stays, although the second has a later date.
    const std::string list = member("old", 2, 502, 100) + "," + member("self") + "," + member("cpu") + "," +
                             member("") + ",7," + member(R"(self\u0000)") + "," + member("old", 3, 503, 400) +
                             "," + member("mid", 1, 501, 200, R"(a\nb\u0000cdefghijklmnop)") +
                             R"(,{"userId":"new","date":4102444800.9})";
    // Unlike a single user, a listed friend may lack a name. The name of "mid" loses two control
    // characters and is cut to 12 letters. The date of "new" exceeds a signed 32-bit number and
    // loses its fraction.
    const std::vector<GuildUserData> expected{
        {"new", "", 0, 0, 4102444800}, {"mid", "abcdefghijkl", 1, 501, 200}, {"old", "old", 2, 502, 100}};
    EXPECT_EQ(pairingPayloads::readFriendList("[" + list + "]"), expected);
}

struct GuildRules : AtHome {
    GuildRules() {
        preparedPlayer::load("early");  // has had the meats 1 and 2 and the vegetables 501 to 503
        show(Scene::with<BaseScene>());
    }
    // The save "early" holds 30 diamonds, so this counts only what a test has earned.
    int diaGained() const { return player().getDiamond() - 30; }
    static void collectedAgo(int seconds) {
        TimeData::getInstance()->setLastHunterGuildBonusGet(TimeManager::getInstance()->getCurrentTime() -
                                                            seconds);
    }
    Listeners listeners;
};

TEST_F(GuildRules, EachOfTheFirstSevenFriendsPaysOnce) {
    guild().addCpuUser();
    guild().addCpuUser();
    hearFriends(member("f1", 1, 501, 1) + "," + member("f2", 1, 501, 2));
    EXPECT_EQ(friendIds(), "cpu f2 f1");
    EXPECT_EQ(diaGained(), 10);
    EXPECT_EQ(all<DiaGetPopup>().size(), 2U);

    EXPECT_EQ(timesAsked(R"(trackEvent("friend", "friend_invite", "bonus_2", 1))"), 1);

    // A new list replaces the old one: f1 goes, f2 takes its new name and foods, and the
    // computer's friend stays. Nothing is paid for f2 again.
    hearFriends(member("f2", 2, 503, 0, "renamed"));
    save::invalidateCaches();  // so the list is read from the save
    EXPECT_EQ(friendIds(), "cpu f2");
    EXPECT_EQ(guild().getFriends().back(), GuildUserData("f2", "renamed", 2, 503));
    // Six friends have brought 6 * 5 = 30 in total, including the 10 from before. The seventh
    // brings 10 more, and an eighth nothing.
    hearFriends(members(6));
    EXPECT_EQ(diaGained(), 30);
    EXPECT_TRUE(guild().canAddFriend());
    hearFriends(members(7));
    EXPECT_EQ(diaGained(), 40);
    EXPECT_FALSE(guild().canAddFriend());
    hearFriends(member("eighth"));
    EXPECT_EQ(diaGained(), 40);

    guild().deleteAllFriend();
    EXPECT_EQ(friendIds(), "");
    EXPECT_EQ(guild().getMyName(), "シェフくん");
}

TEST_F(GuildRules, AFriendThatCannotBeStoredPaysNothing) {
    // Creates the guild before writes begin to fail, so that the test is about storing the friend
    // alone.
    hearFriends("");
    failEachWrite([] { hearFriends(member("f1")); },
                  [this] { return diaGained() == 0 && !hasPopup() && friendIds() == "f1"; });
    EXPECT_EQ(diaGained(), 5);
}

TEST_F(GuildRules, AnAnswerThatCannotBeReadIsAFailureAndChangesNothing) {
    hearFriends(member("f1"));
    const std::string before = savedRows();
    int failures = 0;
    listeners.on(events::friendListFailed, [&] { ++failures; });
    for (auto* outcome : {&events::didRefreshMyUserData, &events::didUpdateMyUserData})
        listeners.on(*outcome, [&](const events::GuildOutcome& e) { failures += e.did_succeed ? 0 : 1; });
    // Three texts sent to three events make 9 failures. An object is no friend list, an array is
    // no user, and a list of 33 friends is refused as a whole.
    for (const std::string& text : {std::string("<html>"), std::string("{}"), "[" + members(33) + "]"}) {
        events::friendList.send({text});
        events::getMyUserData.send({text});
        events::updateUserData.send({text});
    }
    EXPECT_EQ(failures, 9);
    EXPECT_EQ(friendIds(), "f1");
    EXPECT_EQ(savedRows(), before);
}

TEST_F(GuildRules, OnlyARefreshReplacesOwnFoodsThatThePlayerNeverHad) {
    guild();
    events::getMyUserData.send({member("u", 9, 777)});
    // Meat 9 and vegetable 777 are unknown to this save, so the refresh falls back to 1 and 502.
    // The update below keeps its 9. The own id stays "self" in both cases.
    EXPECT_EQ(guild().getMyData(), GuildUserData("self", "u", 1, 502));
    events::updateUserData.send({member("v", 9, 503)});
    EXPECT_EQ(guild().getMyData(), GuildUserData("self", "v", 9, 503));
}

TEST_F(GuildRules, GiftsAreDueAfterTwelveHoursWithAFriendAndNoBox) {
    collectedAgo(43201);
    EXPECT_FALSE(guild().canGetBonus());
    guild().addCpuUser();
    EXPECT_TRUE(guild().canGetBonus());
    // Exactly 43200 seconds are not enough yet; the gifts are due one second later.
    collectedAgo(43200);
    EXPECT_FALSE(guild().canGetBonus());
    collectedAgo(43201);
    player().setHasCardboard(1);
    EXPECT_FALSE(guild().canGetBonus());
}

TEST_F(GuildRules, SharesAddUpAndWhatIsUnknownOrOfTheWrongKindArrivesAsTheDefault) {
    guild().addCpuUser();
    hearFriends(member("a", 2, 503) + "," + member("b", 2, -1) + "," + member("c", 1001, 2));
    // A friend brings 3 of a meat and 5 of a vegetable. The computer's friend and "c" arrive with
    // meat 1, giving 6. Vegetable 502 comes from those two and from "b", whose -1 is unknown,
    // giving 15.
    EXPECT_EQ(guild().getBonusFoodData(), (std::map<int, int>{{1, 6}, {2, 6}, {502, 15}, {503, 5}}));

    player().setHasCardboard(1);
    collectedAgo(50000);
    // While the save fails, the old box stays and the gifts remain due. Afterwards the floor holds
    // 6 + 6 + 15 + 5 = 32.
    failEachWrite([] { guild().getBonus(); },
                  [] { return player().getHasCardboard() == 1 && guild().getBonusEnableLeftTime() < 0; });
    EXPECT_EQ(storedOnFloor(), 32);
    EXPECT_EQ(player().getHasCardboard(), 0);
    EXPECT_EQ(guild().getBonusEnableLeftTime(), 43200);
}

TEST_F(GuildRules, NothingIsSentUnderAnIdThatIsMissingOrWasNotStored) {
    java::answerWith("AwsForPairingManager", "registerUserDataNative");
    int failures = 0;
    listeners.on(events::registerUserFailed, [&] { ++failures; });
    guild().registerToServer();
    EXPECT_EQ(failures, 0) << "the callback must not run inside the request";
    frame();
    EXPECT_EQ(failures, 1);

    java::answerWith("AppActivity", "getUUID", std::string("first"));
    failEachWrite([] { guild().registerToServer(); },
                  [] { return timesAsked("registerUserDataNative") == 0; });
    java::answerWith("AppActivity", "getUUID", std::string("second"));
    guild().registerToServer();
    // One request comes from the attempt that could store its id, the other from the call above.
    // Both use "first", because a stored id is kept even when the device reports another.
    EXPECT_EQ(timesAsked(R"(registerUserDataNative("first", "シェフくん", 0))"), 2);
}

}  // namespace
}  // namespace dov::tests
