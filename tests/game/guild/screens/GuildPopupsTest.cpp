/*
 * Shows the guild's popups in the gallery and drives them by taps while the tests play the Java
 * side. Calls to the service are only recorded, and an answer arrives when a test sends the
 * matching event, so each test decides whether, when and in what order answers come. `answered`
 * prepares the service and the friends, posts the list's answer and creates the popup; both the
 * gallery and `GuildPopups::open` go through it. The tests then read the visible texts, the
 * recorded calls with their arguments and the stored state.
 */
#include "engine/widget/EditBox.h"
#include "game/core/FoodManager.h"
#include "game/guild/screens/HunterGuildFriendsPopup.h"
#include "game/guild/screens/HunterGuildMypagePopup.h"
#include "game/guild/screens/HunterGuildNameChangePopup.h"
#include "game/guild/screens/HunterGuildTopPopup.h"
#include "game/guild/screens/HunterGuildWaitingScene.h"
#include "game/guild/screens/NewFriendBonusDescPopup.h"
#include "game/guild/screens/NpcForHunterGuild.h"
#include "game/guild/screens/PairingNumberEnterPopup.h"
#include "game/home/screens/visitors/Cardboard.h"
#include "game/ui/AlertView.h"
#include "tests/game/guild/Friends.h"
#include "tests/support/AtHome.h"
#include "tests/support/Gallery.h"

namespace dov::tests {
namespace {

// Eight full-width characters, to show how the layouts cope with a long nickname.
constexpr char widestName[] = "あいうえおかきく";

/// A registered player who is online. Requests get their responses only from the test.
void haveService() {
    java::answerWith("AppActivity", "isOnline", true);
    java::answerWith("AppActivity", "getUUID", std::string("me"));
    // No result is given for these calls. A popup that makes one goes on waiting until an event is
    // sent.
    for (const char* call : {"getFriendListNative", "getMyUserDataNative", "getPairingIdNative",
                             "removeFriendNative", "updateUserDataNative"})
        java::answerWith("AwsForPairingManager", call);
    UserData::getInstance()->setDidRegisterForGuild(1);
}

/// Only the first seven friends bring dia. So nine former friends are added first, and the list brings none.
void haveFriends(const std::string& list) {
    // Adds former1 to former9 as inactive users. OR IGNORE lets a test call this again to replace
    // the list while the former friends are already there.
    SQLiteBase::write(
        "WITH RECURSIVE n(i) AS (SELECT 1 UNION SELECT i + 1 FROM n WHERE i < 9) "
        "INSERT OR IGNORE INTO hunter_guild_users(user_id, is_active) SELECT 'former' || i, 0 FROM n");
    hearFriends(list);
}

// Compares the names by their size in bytes and takes the first of equals. The result is
// dereferenced at once, so the list must not be empty.
int longestNamed(const std::vector<Foods*>& foods) {
    return (*std::ranges::max_element(foods, {}, [](const Foods* food) { return food->getName().size(); }))
        ->getId();
}

// The answer is posted instead of sent, because the popup that has to hear it is created only on
// the next line.
template <class Popup>
ref<Node> answered(const std::string& friends) {
    haveService();
    haveFriends(friends);
    director().post([] { events::didRefreshFriendList.send(); });
    return Popup::create();
}

GALLERY("guild_top", [] {
    preparedPlayer::apply("like middle");
    return answered<HunterGuildTopPopup>("");
})
GALLERY("guild_friends_none", [] { return answered<HunterGuildFriendsPopup>(""); })
GALLERY("guild_friends", [] {
    preparedPlayer::apply("like middle");
    // Two handmade friends and five generated ones fill the list. The second name mixes rare
    // kanji, an accent, characters outside the Basic Multilingual Plane and wide Latin letters.
    return answered<HunterGuildFriendsPopup>(member("a", 21, 530, 3, widestName) + "," +
                                             member("b", 11, 503, 2, "髙﨑彅☆é🐕𠮷WWWWW") + "," + members(5));
})
GALLERY("guild_my_page", [] {
    haveService();
    // The result is not used. The call makes sure that the guild exists before the event below
    // brings its user data.
    guild();
    FoodManager& foods = *FoodManager::getInstance();
    events::updateUserData.send({member("me", longestNamed(foods.getAllMeats()),
                                        longestNamed(foods.getAllVegetables()), 0, widestName)});
    director().post([] { events::didRefreshMyUserData.send({true}); });
    return HunterGuildMypagePopup::create();
})
GALLERY("guild_name", [] { return HunterGuildNameChangePopup::create(); })
GALLERY("guild_food", [] {
    preparedPlayer::apply("like middle");
    return HunterGuildFoodSelectPopup::create(HunterGuildFoodSelectPopup::FoodType::vegetable,
                                              guild().getVegeData());
})
GALLERY("guild_friend_bonus", [] {
    // Nobody is a friend now, but the nine former friends still count towards the bonus described
    // here.
    haveFriends("");
    return NewFriendBonusDescPopup::create();
})
GALLERY("guild_keypad", [] { return PairingNumberEnterPopup::create(); })
GALLERY("guild_waiting", [] {
    haveService();
    // The second text is the number's lifetime in seconds, here five minutes.
    director().post([] { events::getPairingID.send({"408952", "300"}); });
    return HunterGuildWaitingScene::createScene();
})
GALLERY("guild_paired", [] {
    return AlertView::create(
        1, AlertView::Texts{"おめでとう！", format("%sさんと友達になりました！", widestName)},
        AlertView::Answer());
})
GALLERY(
    "guild_story",
    [] {
        preparedPlayer::apply("like early");
        return routes::guildStory();
    },
    6)

struct GuildPopups : AtHome {
    // The save is loaded first, since `haveService` marks the loaded player as registered.
    GuildPopups() {
        preparedPlayer::load("early");
        haveService();
    }
    // Half a second lets the posted answer arrive before the test looks at the popup or taps it.
    template <class Popup>
    void open(const std::string& friends) {
        show(answered<Popup>(friends));
        wait(0.5);
    }
};

TEST_F(GuildPopups, TheAssistantWaitsFromTheFourthOrderUntilHisTalkHasEnded) {
    goHome({"order 3", "value last_unlocked_id 3"});
    EXPECT_TRUE(all<NpcForHunterGuild>().empty());
    goHome({"order 4"});
    tapThe<NpcForHunterGuild>();
    ASSERT_TRUE(until([&] { return sees("新入り"); }));
    // Leaving in the middle of the talk does not count as having heard it, so he must still be
    // there on the way back.
    goHome();
    tapThe<NpcForHunterGuild>();
    ASSERT_TRUE(until([&] { return sees("新入り"); }));
    // The limit of 100 taps, about 30 seconds, makes a talk that never ends fail below instead of
    // hanging the test.
    for (int taps = 0; taps < 100 && !director().isInTransition(); ++taps) {
        tap(Vec2{426, 150});
        wait(0.3);
    }
    ASSERT_TRUE(reaches("HomeScene", 5));
    EXPECT_TRUE(all<NpcForHunterGuild>().empty());
    // The finished talk has left the assistant himself as the only friend.
    EXPECT_EQ(friendIds(), "cpu");
}

TEST_F(GuildPopups, AFailedRegistrationLeavesTheExplanationForTheNextVisit) {
    preparedPlayer::apply("unexplained 25");
    // Undoes the registration made by the fixture, so that opening the popup has to register the
    // player.
    player().setDidRegisterForGuild(0);
    java::answerWith("AwsForPairingManager", "registerUserDataNative");
    show(HunterGuildTopPopup::create());
    wait(0.5);
    events::registerUserFailed.send();
    wait(0.5);
    press("OK");
    EXPECT_FALSE(hasPopup());

    show(HunterGuildTopPopup::create());
    wait(0.5);
    events::registerUser.send();
    wait(0.5);
    EXPECT_TRUE(sees("友達を増やして食材GET！"));
}

TEST_F(GuildPopups, GiftsAreCollectedOnceTheyAreDueAndOnlyOnline) {
    // With twelve hours, 43200 seconds, between gifts, 43195 seconds ago leaves five to wait. The
    // countdown then ends in a single digit other than zero, and the wait of six seconds below
    // passes the end.
    goHome({"assistant", "time last_hunter_guild_bonus_get -43195"});
    open<HunterGuildTopPopup>("");
    EXPECT_TRUE(sees("00:00:0") && !sees("00:00:00"));
    press("おすそわけGET");
    EXPECT_EQ(player().getHasCardboard(), 0);
    wait(6);

    // The gift is due by now, but each of the three buttons only reports the lost connection. The
    // press after the connection is back shows that the gift was not used up.
    java::answerWith("AppActivity", "isOnline", false);
    for (const char* button : {"おすそわけGET", "あなた", "友達リスト"}) {
        press(button);
        EXPECT_TRUE(sees("通信状況を確認してください")) << button;
        press("OK");
    }
    java::answerWith("AppActivity", "isOnline", true);
    press("おすそわけGET");
    wait(1);
    EXPECT_FALSE(hasPopup() || sees("CHECK"));
    // The gifts wait in the cardboard. Nothing lies on the floor until it is tapped.
    EXPECT_EQ(storedOnFloor(), 0);
    tapThe<Cardboard>();
    EXPECT_EQ(storedOnFloor(), 8);
}

// The assistant takes none of the seven places: with him and seven others both ways to add a
// friend are refused, with him and six others the keypad opens. If he counted, six would be
// refused, too.
TEST_F(GuildPopups, TheEighthFriendIsNotLookedFor) {
    guild().addCpuUser();
    open<HunterGuildFriendsPopup>(members(7));
    for (const char* button : {"番号表示", "追加"}) {
        press(button);
        EXPECT_TRUE(sees("これ以上ふやせない")) << button;
        press("OK");
    }
    // The list changes under the open popup, so the button must count the friends when it is
    // pressed.
    haveFriends(members(6));
    press("追加");
    EXPECT_TRUE(sees("友達を追加"));
}

TEST_F(GuildPopups, AFoodThatThePlayerNeverHadIsAQuestionMark) {
    guild().addCpuUser();
    open<HunterGuildFriendsPopup>("");
    EXPECT_TRUE(sees("センパイ") && sees("illust_food_xs_1.png"));
    EXPECT_FALSE(sees("illust_food_xs_504.png") || sees("hunterguild_friendlist_cell_btn_delete.png"));
    // The second round shows that the question mark still answers after its alert has been closed.
    for (int time = 0; time < 2; ++time) {
        press("?");
        EXPECT_TRUE(sees("ネギかキジ肉に変換"));
        press("OK");
    }
}

TEST_F(GuildPopups, ARemovalNamesItsFriendThoughTheListChangesUnderTheQuestion) {
    open<HunterGuildFriendsPopup>(member("a"));
    press("hunterguild_friendlist_cell_btn_delete.png");
    press("キャンセル");
    press("hunterguild_friendlist_cell_btn_delete.png");
    // The question was asked about "a", but the list now holds only "b". The removal must keep to
    // the friend that was named in the question.
    haveFriends(member("b"));
    press("削除する");
    // The bare name counts calls with whatever arguments, the full text only those with exactly
    // these. Together they show that the single request was for "a" and that cancelling sent
    // nothing.
    EXPECT_EQ(timesAsked("removeFriendNative"), 1);
    EXPECT_EQ(timesAsked(R"(removeFriendNative("me", "a", 0))"), 1);
}

TEST_F(GuildPopups, TheBonusCountsAllWhoEverWereFriendsUpToSeven) {
    open<HunterGuildFriendsPopup>(member("a"));
    press("顔合わせボーナスについて");
    // Nine former friends and "a" make ten, which is shown as 7. Whole texts are compared, so a 7
    // within a longer text does not count.
    EXPECT_EQ(std::ranges::count(robot::texts(), "7", &robot::Sight::text), 1);
}

TEST_F(GuildPopups, OnlyAChangedNicknameIsSentAndOnlyOnce) {
    show(HunterGuildNameChangePopup::create());
    wait(0.5);
    const auto edit = [this](const std::function<void()>& change) {
        tapThe<EditBox>();
        change();
        the<EditBox>().endEditing();
    };
    press("変更する");
    // Typing a character and erasing it again leads back to the old name, so the next press must
    // not send anything.
    edit([this] { type("2"); });
    edit([] { the<EditBox>().eraseLast(); });
    press("変更する");
    EXPECT_EQ(timesAsked("updateUserDataNative"), 0);

    edit([this] { type("3"); });
    // The second tap comes while the first request is still unanswered and must not send another.
    tap("変更する");
    tap("変更する");
    // The request carries the whole user, so the foods 1 and 501 go along unchanged with the new
    // name.
    constexpr char request[] = R"(updateUserDataNative("me", "シェフくん3", 1, 501, 0))";
    EXPECT_EQ(timesAsked(request), 1);
    // A failure allows sending again, and the typed name is still there for it.
    events::updateUserDataException.send();
    await("通信中にエラーが発生しました");
    press("OK");
    tap("変更する");
    EXPECT_EQ(timesAsked(request), 2);
}

TEST_F(GuildPopups, AnotherFoodThatThePlayerHasHadIsSentOnceConfirmed) {
    guild();
    events::updateUserData.send({member("me", 2, 501)});
    show(HunterGuildFoodSelectPopup::create(HunterGuildFoodSelectPopup::FoodType::vegetable,
                                            guild().getVegeData()));
    wait(0.5);
    EXPECT_FALSE(sees("illust_food_s_504.png"));
    press("illust_food_s_501.png");
    EXPECT_TRUE(all<AlertView>().empty()) << "the player already shares this vegetable";
    press("illust_food_s_502.png");
    // The back key dismisses the question about 502 without a request, so the only one sent is for
    // 503. It keeps the name and the meat, 2.
    back();
    wait(0.5);
    press("illust_food_s_503.png");
    press("変更する");
    EXPECT_EQ(timesAsked("updateUserDataNative"), 1);
    EXPECT_EQ(timesAsked(R"(updateUserDataNative("me", "me", 2, 503, 0))"), 1);
}

TEST_F(GuildPopups, ANumberIsCheckedEveryThreeSecondsAfterAnAnswerUntilItsWaitHasEnded) {
    open<HunterGuildFriendsPopup>("");
    press("番号表示");
    events::getPairingID.send({"408952", "10"});
    // Returns the number of checks since the test began, not just those during this wait.
    const auto checksAfter = [this](double seconds) {
        wait(seconds);
        return timesAsked("checkPairingStatusNative(408952, 0)");
    };
    EXPECT_EQ(checksAfter(4), 1);
    // The three seconds count from this answer. Counted from the first check at about 3 seconds,
    // the second would come at 6, only 2 seconds from here, and the expectation after 2.8 seconds
    // would fail.
    events::didCheckPairingStatus.send({});
    EXPECT_EQ(checksAfter(2.8), 1);
    EXPECT_EQ(checksAfter(0.4), 2);

    ASSERT_TRUE(until([&] { return sees("時間切れ"); }));
    // Answers that come after the end, even a successful one, must neither start another check nor
    // open a second alert.
    events::didCheckPairingStatus.send({});
    events::didCheckPairingStatus.send({true, "late"});
    EXPECT_EQ(checksAfter(5), 2);
    EXPECT_EQ(timesAsked("deletePairingDataNative(408952, 0)"), 1);
    EXPECT_EQ(all<AlertView>().size(), 1U);
}

TEST_F(GuildPopups, TheWaitCanBeGivenUpBeforeTheNumberHasCome) {
    open<HunterGuildFriendsPopup>("");
    press("番号表示");
    back();
    wait(0.5);
    press("中止する");
    EXPECT_TRUE(sees("友達リスト"));
    // Without a number there is nothing to withdraw from the service.
    EXPECT_EQ(timesAsked("deletePairingDataNative"), 0);
    back();
    wait(0.5);
    EXPECT_FALSE(hasPopup()) << "the closed overlay must not block the back key";
}

TEST_F(GuildPopups, TheKeypadHandsOnUpToElevenDigitsAsTyped) {
    std::vector<std::string> entered;
    show(PairingNumberEnterPopup::create())->setEnterCallback([&](const std::string& n) {
        entered.push_back(n);
    });
    wait(0.5);
    const auto erase = [this] { tap("hunterguild_friendlist_add_icon_delete.png"); };
    // With nothing typed, erasing does nothing and OK hands on no number.
    erase();
    tap("OK");
    // Twelve digits are tapped and the last 9 is dropped. The number stays a text, which keeps its
    // leading zeros, and OK does not clear it: erasing one digit afterwards gives the second
    // entry.
    for (const char digit : std::string("001234567899")) tap(std::string(1, digit));
    tap("OK");
    erase();
    tap("OK");
    EXPECT_EQ(entered, (std::vector<std::string>{"00123456789", "0012345678"}));
}

}  // namespace
}  // namespace dov::tests
