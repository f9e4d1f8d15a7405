/*
 * Plays the guild against its Java service running in a real JVM, whose data lies in a folder that
 * a second game process can share. The tests steer the service through named settings: `with`
 * changes one for the length of an action and then puts the usual value back, which delays,
 * suppresses or refuses answers. Most steps go through the popups as a player would. `numberOf`
 * and `tryNumber` talk to the service directly instead, to bring in users who have no game of
 * their own.
 */
#include <cstdlib>

#include "desktop/VirtualMachine.h"
#include "engine/app/Clock.h"
#include "engine/io/Files.h"
#include "engine/widget/EditBox.h"
#include "game/core/TimeManager.h"
#include "game/guild/AwsBridgeForPairing.h"
#include "game/guild/screens/HunterGuildFriendsPopup.h"
#include "game/guild/screens/HunterGuildMypagePopup.h"
#include "game/guild/screens/HunterGuildTopPopup.h"
#include "game/ui/AlertView.h"
#include "game/ui/HudLayer.h"
#include "tests/game/guild/Friends.h"
#include "tests/support/AtHome.h"
#include "tests/support/WithPhone.h"

namespace dov::tests {
namespace {

using Bridge = AwsBridgeForPairing;

constexpr char communicationError[] = "エラーが発生しました";
constexpr char deleteButton[] = "hunterguild_friendlist_cell_btn_delete.png";
/// A pairing number's lifetime in seconds of real time. No test takes this long.
constexpr char anHour[] = "3600";
// These taps go by position, so they have to follow the popups' layout when it changes.
constexpr Vec2 changeName{570, 726};
constexpr Vec2 changeMeat{570, 432};
constexpr Vec2 nameField{426, 627};

/// The position of a digit on the keypad. A search for its text would also find the typed number.
Vec2 keyOf(char digit) {
    // The keys 1 to 9 fill three rows and 0 is in the middle of the fourth, which makes it key 10.
    // So '5' is key 4 in row 1, at (426, 503), and '0' is in row 3, at (426, 303). Only digits may
    // be passed.
    const int key = digit == '0' ? 10 : digit - '1';
    const int row = key / 3;
    return {static_cast<float>(277 + 149 * (key % 3)), static_cast<float>(603 - 100 * row)};
}

/// The guild with its service in a real JVM. Each test begins with the guild's first popup open.
class JvmPairing : public WithPhone<AtHome> {
  protected:
    // The JVM is started once and serves all tests of the suite, so the constructor has to set the
    // service's folder and lifetime again for each of them.
    static void SetUpTestSuite() { startPhone({{"ads", "off"}}); }

    // The settings come before the popup, because opening it already sends requests to the
    // service.
    JvmPairing() {
        virtualMachine::set("cloud", folder() + "cloud");
        virtualMachine::set("numberSeconds", anHour);
        preparedPlayer::load("early");
        goHome();
        open<HunterGuildTopPopup>();
    }

    template <class Popup>
    void open() {
        show(Popup::create());
        wait(0.6);
    }
    /// Expects one alert with this text and no overlay, and closes it.
    void expectAlert(const std::string& text) {
        // The long limit covers requests that are never answered, where the message comes only
        // once the popup stops waiting.
        await(text, 35);
        EXPECT_TRUE(all<HudLayer>().empty());
        EXPECT_EQ(all<AlertView>().size(), 1U);
        close();
    }
    // The back key closes what is on top, so after an alert another call closes the popup below
    // it.
    void close() {
        back();
        wait(0.5);
    }
    // Needs the friend list in front. It does not wait for the answer, so callers can change a
    // setting for just this request.
    void enter(const std::string& number) {
        press("追加");
        for (const char digit : number) tap(keyOf(digit));
        tap("OK");
    }
    void rename(const std::string& name) {
        tap(changeName);
        wait(0.5);
        tap(nameField);
        // A nickname has at most eight characters, so eight erasures clear whichever is there.
        // With シェフくん the last three find the field empty.
        for (int letter = 0; letter < 8; ++letter) the<EditBox>().eraseLast();
        type(name);
        the<EditBox>().endEditing();
        tap("変更する");
    }
    // A number that lives for an hour starts its countdown at 60:00, so that text tells that the
    // number has come. It has five bytes itself and is not mistaken for the number, which has six.
    // The result is empty if no such text is found.
    std::string shownNumber() {
        await("60:00");
        for (const robot::Sight& sight : robot::texts())
            if (sight.text.size() == 6) return sight.text;
        return {};
    }

    /// Has the service issue a pairing number to another user, who exists only in the service.
    std::string numberOf(const std::string& user) {
        std::string number;
        // The answer comes by the same event as one for the player. The listener must exist before
        // the call is made, and it refers to `number`, so both live until the wait is over.
        const Listener issued =
            events::getPairingID.listen([&](const events::PairingId& id) { number = id.pairId; });
        service.call("getPairingIdNative", user, user, 0);
        wait(0.3);
        return number;
    }
    /// Sends a pairing number to the service. Returns "ok" or the error code.
    std::string tryNumber(const std::string& number) {
        // A successful try uses the number up and makes its owner a friend in the service. The
        // outcome stays empty if no answer comes within the wait.
        std::string outcome;
        Listeners answers;
        answers.on(events::findPairingUser, [&] { outcome = "ok"; });
        answers.on(events::findPairingUserFailed,
                   [&](const events::PairingError& e) { outcome = e.errorId; });
        Bridge::getPairingUserData(number);
        wait(0.3);
        return outcome;
    }
    void befriend(const std::string& user) {
        ASSERT_EQ(tryNumber(numberOf(user)), "ok");
        // The service already knows of the friendship, but the game learns of it, and gives the
        // dia, only through a new friend list.
        guild().refreshFriendDataFromServer();
        await("ダイヤ5個ゲット！");
        close();
    }

    /// Runs a second game in a new process with its own save. It plays `before`, goes from the title to the
    /// friend list and plays `script`.
    bool otherGamePlays(const std::string& before, const std::string& script) {
        // The second save stays in the folder between calls. A later call with an empty `before`
        // therefore goes on with the same player.
        files::write(folder() + "other.txt", before + R"(
            until scene StartScene 10
            tap "start_btn.png"
            until scene HomeScene 5
            wait 1
            tap "組合"
            wait 1
            tap "友達リスト"
            wait 1
        )" + script);
        const std::string command = format(
            "'%s' --pack \"$DOVRELIN_PACK\" --headless --script '%sother.txt' --data '%sother' "
            "--phone 'cloud=%scloud'",
            DOVRELIN_PROGRAM, folder(), folder(), folder());
        // This game stands still until the other process has ended, and hears of what happened
        // there only afterwards. A result other than 0 means that the other game failed.
        return std::system(command.c_str()) == 0;
    }

    static constexpr java::Class service{"jp/velmora/pravutils/AwsForPairingManager"};
};

TEST_F(JvmPairing, TwoGamesBecomeFriendsAndPart) {
    open<HunterGuildMypagePopup>();
    // The quote and the backslash must survive the way through the service into the other game's
    // friend list.
    rename("\"ポチ\\");
    expectAlert("名前を更新しました");
    tap(changeMeat);
    wait(0.5);
    press("うさぎ肉");
    tap("変更する");
    expectAlert("更新しました");
    close();

    press("友達リスト");
    tap("番号表示");
    std::string typing = "tap \"追加\"\nwait 0.5\n";
    // The other game gets the digits as taps on positions, just as `enter` makes them here.
    for (const char digit : shownNumber())
        typing += format("tap %.0f %.0f\n", keyOf(digit).x, keyOf(digit).y);
    // The other player sees the meat chosen above, and the five dia of the new friendship bring
    // the total to 35.
    ASSERT_TRUE(otherGamePlays("player early", typing + R"(
        tap "OK"
        until "ダイヤ5個ゲット！" 2
        wait 0.5
        tap "OK"
        wait 0.5
        expect "ポチ"
        tap "OK"
        wait 0.5
        tap "友達リスト"
        wait 1
        expect "友達の数: 1/7"
        expect "illust_food_xs_2.png"
        expect value dia 35
    )"));

    await("ダイヤ5個ゲット！");
    close();
    expectAlert("シェフくんさんと友達になりました！");
    EXPECT_TRUE(sees("友達の数: 1/7") && sees("illust_food_xs_1.png") && sees("illust_food_xs_501.png"));
    EXPECT_FALSE(sees("まだ友達はいないよ"));
    press(deleteButton);
    tap("削除する");
    expectAlert("削除しました");
    EXPECT_TRUE(sees("まだ友達はいないよ"));
    // Parting does not take back the dia that the friendship brought.
    EXPECT_EQ(player().getDiamond(), 35);

    // The other game starts again from its own save and finds that the friend is gone there, too,
    // while its dia remain.
    EXPECT_TRUE(otherGamePlays("", R"(
        expect "まだ友達はいないよ"
        expect value dia 35
    )"));
}

TEST_F(JvmPairing, ANumberServesOnceWithinItsTimeAndForSevenFriends) {
    // A text that is no number is refused like an unknown number.
    EXPECT_EQ(tryNumber("../lock"), "12");
    const std::string number = numberOf("a");
    EXPECT_EQ(tryNumber(number), "ok");
    EXPECT_EQ(tryNumber(number), "13");
    EXPECT_EQ(tryNumber(numberOf("a")), "10");
    EXPECT_EQ(tryNumber(numberOf(Bridge::getUserId())), "11");
    // With a lifetime of zero the number has expired by the time it is tried. So "b" does not
    // become a friend here and can still do so below.
    with("numberSeconds", "0", anHour, [&] { EXPECT_EQ(tryNumber(numberOf("b")), "14"); });
    // Together with "a" these six make seven, so "h" would be the eighth.
    for (const char* user : {"b", "c", "d", "e", "f", "g"}) EXPECT_EQ(tryNumber(numberOf(user)), "ok");
    EXPECT_EQ(tryNumber(numberOf("h")), "16");
}

TEST_F(JvmPairing, EveryRefusalOfANumberIsExplained) {
    open<HunterGuildFriendsPopup>();
    const std::pair<int, const char*> cases[] = {
        {10, "既に友達です"}, {11, "自分自身のID"}, {12, "存在しません"}, {13, "既に使用されて"},
        {14, "有効期限"},     {15, "存在しません"}, {9, "不明なエラー"}};
    enter("123456");
    expectAlert("エラー:12");
    for (const auto& [code, reason] : cases) {
        // The service gives this code whatever the number is. The keypad keeps its digits after an
        // error, so OK alone sends the number again.
        with("pairingError", std::to_string(code), "0",
             [&, title = format("エラー:%d", code), body = reason] {
                 tap("OK");
                 await(title);
                 expectAlert(body);
             });
    }
    // Erasing one digit leaves 12345, which is too short.
    tap("hunterguild_friendlist_add_icon_delete.png");
    tap("OK");
    expectAlert("エラー:15");
}

TEST_F(JvmPairing, ANicknameIsShownOrRefused) {
    open<HunterGuildMypagePopup>();
    // Blanks alone, full-width or not, count as no name at all.
    for (const auto& [name, reason] : {std::pair("　 ", "文字を入力してください"),
                                       std::pair("ポチ🐕", "不正な文字"), std::pair("龘", "不正な文字")}) {
        rename(name);
        expectAlert(reason);
        // A refusal leaves the name popup open below the alert. It has to go, since `rename`
        // starts from the player's page.
        close();
    }
    with("nameError", "3", "0", [&] {
        // These are nine characters, of which the last is cut off: 髙☆é〜−%s% is what is shown at
        // the end. The percent signs must come through as text and not be taken for a format.
        rename("髙☆é〜−%s%d");
        await("エラー:3");
        expectAlert("不明なエラー");
    });
    // The refused name is not stored, but it is still in the field, so the button can send it
    // again.
    EXPECT_EQ(guild().getMyName(), "シェフくん");
    tap("変更する");
    expectAlert("名前を更新しました");
    EXPECT_TRUE(sees("髙☆é〜−%s%"));
    EXPECT_FALSE(sees("1〜8文字"));
}

TEST_F(JvmPairing, EveryWaitEndsInOneMessageAndNoFriendIsLost) {
    befriend("a");
    // `prepare` opens what the request needs, and `ask` makes the request while the trouble is on.
    // `report` names the answer that is held back in the second round.
    struct Request {
        const char* report;
        std::function<void()> prepare, ask;
        const char* message = communicationError;
    };
    const auto myPage = [this] { press("あなた"); };
    const auto friendList = [this] { press("友達リスト"); };
    const Request requests[] = {
        {"didGetFriendList", [this] { close(); }, [this] { open<HunterGuildTopPopup>(); }},
        {"didGetFriendList", [] {}, friendList},
        {"didGetMyUserData", [] {}, myPage},
        {"didUpdateUserData", myPage, [this] { rename("ポチ"); }},
        {"didUpdateUserData", myPage,
         [this] {
             tap(changeMeat);
             wait(0.5);
             press("うさぎ肉");
             tap("変更する");
         }},
        {"didGetPairingUserData", friendList, [this] { enter("123456"); }},
        {"didGetPairingId", friendList, [this] { tap("番号表示"); }, "エラーがおきました。"},
        {"didRemoveFriend", friendList,
         [this] {
             press(deleteButton);
             tap("削除する");
             await("友達の削除中に", 35);
             if (all<AlertView>().size() == 2) close();  // the friend list was requested next and failed, too
         }},
    };
    for (const Request& request : requests) {
        // Each request meets two troubles: a service that refuses it, and an answer that never
        // comes, which must end by the popup's own time limit. The eight requests make sixteen
        // rounds.
        const std::array<const char*, 3> troubles[] = {{"guild", "failing", "working"},
                                                       {request.report, "never", "0.1"}};
        for (const auto& [name, value, usual] : troubles) {
            SCOPED_TRACE(request.report);
            request.prepare();
            wait(0.3);
            with(name, value, usual, [&] {
                request.ask();
                expectAlert(request.message);
            });
            while (all<PopupBaseLayer>().size() > 1) close();
            // A removal or a list that failed must not cost the friend.
            EXPECT_EQ(friendIds(), "a");
        }
    }
    // None of the failed updates has left a new name or meat behind.
    EXPECT_EQ(guild().getMyData(), GuildUserData("self", "シェフくん", 1, 501));
}

TEST_F(JvmPairing, AnAnswerAfterItsPopupHasClosedIsStillStored) {
    const std::string number = numberOf("a");
    press("あなた");
    // The delay of 40 outlasts the popup's patience, so the error comes first and the answer after
    // it. The usual delay returns as soon as the request is out, so only this answer is late.
    with("didUpdateUserData", "40", "0.1", [&] { rename("ポチ"); });
    expectAlert(communicationError);
    close();
    await("ポチ");
    close();

    press("友達リスト");
    with("didGetPairingUserData", "40", "0.1", [&] { enter(number); });
    expectAlert(communicationError);
    while (hasPopup()) close();
    // Gives the late answer to the number time to come while no popup is open.
    wait(10);
    with("didGetFriendList", "40", "0.1", [&] { open<HunterGuildTopPopup>(); });
    expectAlert(communicationError);
    close();
    // The late list reaches the game at home with the guild closed, and still stores the friend
    // and gives the dia.
    await("ダイヤ5個ゲット！");
    EXPECT_EQ(friendIds(), "a");
    EXPECT_TRUE(sees("CHECK"));
}

TEST_F(JvmPairing, ARegistrationThatFailsClosesTheGuildAndIsTriedAgain) {
    // The fixture has already registered the player. The popup is closed and the mark removed, so
    // that opening it registers anew.
    close();
    player().setDidRegisterForGuild(0);
    with("online", "no", "yes", [&] {
        open<HunterGuildTopPopup>();
        expectAlert(communicationError);
    });
    EXPECT_FALSE(hasPopup() || guild().didRegister());
    open<HunterGuildTopPopup>();
    EXPECT_TRUE(guild().didRegister());
}

TEST_F(JvmPairing, ANumberIsWithdrawnWhenItsWaitIsGivenUpOrOver) {
    // The player's own number is refused with "11" while it exists, so asking does not use it up.
    // "12" means that the service no longer has it.
    const auto isKnown = [this](const std::string& number) { return tryNumber(number) != "12"; };
    const auto waitWithNumber = [this] {
        tap("番号表示");
        return shownNumber();
    };
    press("友達リスト");
    std::string number = waitWithNumber();
    // The first back key asks the question, the second takes it back and the wait goes on. The
    // third asks again, and only the answer 中止する withdraws the number.
    close();
    EXPECT_TRUE(sees("中止しますか？"));
    close();
    EXPECT_TRUE(all<AlertView>().empty()) << "the back key that answers the question does not ask it again";
    EXPECT_TRUE(isKnown(number));
    close();
    press("中止する");
    EXPECT_FALSE(isKnown(number));

    number = waitWithNumber();
    await("59:58");
    deviceClock::advance(3600);  // as if the game had been in the background
    TimeManager::getInstance()->requestTimestamp();
    expectAlert("番号の有効時間が過ぎました");
    EXPECT_FALSE(isKnown(number));

    // Losing the connection ends a running wait, and without one a new wait is refused with the
    // same message.
    number = waitWithNumber();
    with("online", "no", "yes", [&] {
        expectAlert("通信状況を確認してください。");
        tap("番号表示");
        expectAlert("通信状況を確認してください。");
    });
    // A number that has expired on arrival is reported as an error instead of starting a
    // countdown.
    with("numberSeconds", "0", anHour, [&] {
        tap("番号表示");
        expectAlert("エラーがおきました。");
    });
    EXPECT_EQ(robot::scene(), "HomeScene");
}

}  // namespace
}  // namespace dov::tests
