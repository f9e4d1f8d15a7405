/*
 * Shows the friend list and handles adding and removing friends. The popup first draws the list
 * that HunterGuildManager already holds, then asks the service for a new one and redraws when the
 * event arrives. Pairing and removal go through AwsBridgeForPairing, and their answers also come
 * back as events, which listen connects to the handlers. After a change the popup doesn't edit its
 * own copy of the list but requests a fresh one. listAnswer covers the first loading and
 * changeAnswer covers pairing and removal.
 */
#include "game/guild/screens/HunterGuildFriendsPopup.h"

#include "engine/base/Format.h"
#include "engine/scene/Director.h"
#include "game/app/LocalizedString.h"
#include "game/core/tables/TextValues.h"
#include "game/guild/AwsBridgeForPairing.h"
#include "game/guild/Events.h"
#include "game/guild/HunterGuildManager.h"
#include "game/guild/screens/HunterGuildFriendCell.h"
#include "game/guild/screens/HunterGuildWaitingScene.h"
#include "game/guild/screens/NewFriendBonusDescPopup.h"
#include "game/guild/screens/PairingNumberEnterPopup.h"
#include "game/ui/AlertView.h"
#include "game/ui/Kit.h"
#include "game/ui/paging/ListView.h"

namespace dov {
namespace {

constexpr Size panelSize{592, 838};
constexpr Vec2 panelRaise{0, 20};
constexpr Vec2 titleAt{297, 797};
constexpr Vec2 leadAt{297, 722};
constexpr Vec2 countAt{134, 668};
// The second rectangle is the part that stretches. Here 12 + 2 + 12 = 26, so both ends keep their
// 12 units and the middle 2 grow to fill the width of 270.
constexpr kit::ButtonLook aboutLook{
    .skin = {"images/hunterguild_friendlist_btn_bonus.png", {0, 0, 26, 40}, {12, 0, 2, 40}},
    .size = {270, 40},
    .caption = {.size = 20, .width = 0, .offset = {0, 1}, .spacing = -2},
    .repeats = true};
constexpr Vec2 aboutAt{412, 669};
constexpr Rect listFrame{10, 143, 572, 492};
// A row is taller than its plate of 96, which leaves a gap of 25 between plates. The frame's
// height of 492 shows four full rows, as 4 x 121 = 484.
constexpr float rowHeight = 121;
constexpr Vec2 showNumberAt{178, 86};
constexpr Vec2 addAt{416, 86};

// The stretched part lies near the far corner: 263 + 2 + 21 = 286 across. At a width of 476 the
// 263 and 21 stay as they are, and the middle grows to 192.
constexpr kit::Skin emptySkin{"images/hunterguild_friendlist_empty.png", {0, 0, 286, 299}, {263, 276, 2, 2}};
constexpr Size emptySize{476, 442};
constexpr Vec2 emptyAt{298, 395};
constexpr Vec2 emptyTextAt{238, 124};
constexpr kit::TextLook emptyLook{.size = 26, .color = {239, 192, 101}, .spacing = -2};

constexpr size_t shortestNumber = 6;
// A code that the popup raises itself, for a number too short to send. It must stay different from
// the codes that reasonFor gives another text.
constexpr int numberTooShort = 15;

using Alert = AnswerWait::Alert;

HunterGuildManager& guild() { return *HunterGuildManager::getInstance(); }

Alert errorAlert() {
    return {LocalizedString("hunter_guild_friends_popup_error_title", "エラー"),
            LocalizedString("hunter_guild_friends_popup_error_body",
                            "サーバーとの通信中に\nエラーが発生しました")};
}

Alert removalErrorAlert() {
    return {LocalizedString("hunter_guild_friends_popup_remove_error_title", "エラー"),
            LocalizedString("hunter_guild_friends_popup_remove_error_body",
                            "友達の削除中にエラーが発生しました")};
}

// Turns an error code into a text for the player. An unknown code gets the general text, and the
// title from pairingErrorAlert still shows its number.
std::string reasonFor(int code) {
    switch (code) {
        case 10:
            return LocalizedString("hunter_guild_friends_popup_pairing_error_body_already_friend",
                                   "既に友達です");
        case 11:
            return LocalizedString("hunter_guild_friends_popup_pairing_error_body_self_id",
                                   "自分自身のIDです");
        case 12:
        case numberTooShort:
            return LocalizedString("hunter_guild_friends_popup_pairing_error_body_no_pair_id",
                                   "ペア番号が存在しません。");
        case 13:
            return LocalizedString("hunter_guild_friends_popup_pairing_error_body_used",
                                   "ペア番号が既に使用されています");
        case 14:
            return LocalizedString("hunter_guild_friends_popup_pairing_error_body_expired",
                                   "ペア番号の有効期限が切れています");
        default:
            return LocalizedString("hunter_guild_friends_popup_pairing_error_body_other",
                                   "不明なエラーがおきました");
    }
}

// Code 13, for example, gives the default title "エラー:13" with the text for a number that is
// already used.
Alert pairingErrorAlert(int code) {
    return {format(LocalizedString("hunter_guild_friends_popup_pairing_error_title", "エラー:%d"), code),
            reasonFor(code)};
}

}  // namespace

bool HunterGuildFriendsPopup::init() {
    if (!PopupBaseLayer::init()) return false;
    NineSlice* const panel =
        kit::panel(contentLayer, panelSize, kit::skins::likeMenu("images/hunterguild_friendlist_bg.png"));
    panel->setPosition(panel->position() + panelRaise);
    kit::title(panel, LocalizedString("hunter_guild_friends_popup_title", "友達リスト"), titleAt, 32);
    kit::body(panel,
              LocalizedString("hunter_guild_friends_popup_body", "新しい友だちが増えるとダイヤもGET！"),
              leadAt);
    countLabel = kit::text(panel, "", countAt, 24);
    addButtons(panel);
    // Both lambdas read friends each time they are called, so the list needs no new setup after a
    // refresh, only a reload.
    list = kit::list(panel, listFrame,
                     {.height = rowHeight,
                      .count = [this] { return static_cast<int>(friends.size()); },
                      .fill =
                          [this](Node& row, int index) {
                              row.addChild(HunterGuildFriendCell::create(row.size(), friends[index]));
                          },
                      .scrollBar = true});
    noFriendView = kit::nineSlice(panel, emptySkin, emptySize, emptyAt);
    kit::text(noFriendView, LocalizedString("hunter_guild_friends_popup_no_friend", "まだ友達はいないよ"),
              emptyTextAt, emptyLook);
    // Fills the label, the list and the empty view from the stored data, so the player sees
    // something before the service answers.
    refresh();

    // The handlers and the wait are in place before the request goes out, so no answer can come
    // too early.
    listen();
    listAnswer.begin(errorAlert());
    guild().refreshFriendDataFromServer();
    return true;
}

void HunterGuildFriendsPopup::addButtons(Node* panel) {
    kit::button(panel, aboutLook,
                LocalizedString("hunter_guild_friends_popup_about", "顔合わせボーナスについて"), aboutAt,
                [this] { NewFriendBonusDescPopup::create()->showOn(contentLayer); });
    kit::button(panel, kit::green(224, 30).repeating(),
                LocalizedString("hunter_guild_friends_popup_show_number", "番号表示"), showNumberAt,
                [this] { moveToWaitingScene(); });
    kit::button(panel, kit::blue(224, 30).repeating(),
                LocalizedString("hunter_guild_friends_popup_show_input_popup", "追加"), addAt,
                [this] { showPaingNumberPopup(); });
    kit::closeButton(panel, [this] { closeAlert(); });
}

/// A success that arrives after the timeout is still shown. A late failure to add or remove a friend is
/// ignored, because the player has already seen an error.
void HunterGuildFriendsPopup::listen() {
    // This event also follows the refreshes after a pairing or a removal, which don't start
    // listAnswer. The redraw therefore doesn't depend on the result of end().
    on(events::didRefreshFriendList, [this] {
        listAnswer.end();
        refresh();
    });
    // The alert doesn't depend on listAnswer either, because a refresh after a change can fail
    // while no wait is running.
    on(events::friendListFailed, [this] {
        listAnswer.end();
        errorAlert().show();
    });

    on(events::findPairingUser, [this](const events::PairingUser& user) { didPair(user.userName); });
    // The service gave a reason, so its alert replaces the general one that was passed to begin.
    // An exception has no code, and fail() without an argument uses the general one.
    on(events::findPairingUserFailed, [this](const events::PairingError& error) {
        changeAnswer.fail(pairingErrorAlert(toInt(error.errorId)));
    });
    on(events::findPairingUserException, [this] { changeAnswer.fail(); });

    on(events::removeFriendButton, [this](const GuildUserData& member) { removeFriendConfirm(member); });
    on(events::didRemoveFriend, [this] {
        changeAnswer.end();
        guild().refreshFriendDataFromServer();
        Alert{LocalizedString("hunter_guild_friends_popup_remove_title", "削除"),
              LocalizedString("hunter_guild_friends_popup_remove_body", "削除しました")}
            .show();
    });
    // The list is requested after a failed removal too, so that the rows show what the service
    // holds and not what the player expected.
    on(events::didRemoveFriendFailed, [this] {
        guild().refreshFriendDataFromServer();
        changeAnswer.fail(removalErrorAlert());
    });

    // Sent by the "?" in a friend's row, and answered here because the row itself shows no alerts.
    on(events::blankFoodDescAlert, [] {
        Alert{LocalizedString("hunter_guild_friends_popup_convert_food_title", "おすそわけ"),
              LocalizedString("hunter_guild_friends_popup_convert_food_body",
                              "持っていない食材のおすそわけは\nネギかキジ肉に変換されるよ！")}
            .show();
    });
}

void HunterGuildFriendsPopup::refresh() {
    // Answers can still arrive while the popup closes, and there is no point in rebuilding rows
    // then.
    if (isClosing()) return;
    // The copy must be replaced before reload, since the rows are built from it.
    friends = guild().getFriends();
    // The count leaves out the built-in friend, but friends.empty() doesn't. With only that friend
    // in the list, the label says 0 and the empty view stays hidden. The 7 is part of the text,
    // while the limit itself is checked by canAddFriend, so the two must be changed together.
    countLabel->setText(format(LocalizedString("hunter_guild_friends_popup_friend_num", "友達の数: %d/7"),
                               guild().getFriendNumExceptNpc()));
    list->reload();
    noFriendView->setVisible(friends.empty());
}

/// Shows a message and returns false when the friend list is full.
bool HunterGuildFriendsPopup::hasRoomForAFriend() const {
    if (guild().canAddFriend()) return true;
    Alert{LocalizedString("hunter_guild_friends_popup_friend_max_error_title", "エラー"),
          LocalizedString("hunter_guild_friends_popup_friend_max_error_body", "友達はこれ以上ふやせないよ！")}
        .show();
    return false;
}

void HunterGuildFriendsPopup::moveToWaitingScene() {
    const Alert offline{
        LocalizedString("hunter_guild_friends_popup_connection_error_title", "エラー"),
        LocalizedString("hunter_guild_friends_popup_connection_error_body", "通信状況を確認してください。")};
    // The order gives the player one message at most: the connection is checked only if there is
    // room for a friend.
    if (hasRoomForAFriend() && changeAnswer.isOnline(offline))
        director().pushScene(HunterGuildWaitingScene::createScene());
}

void HunterGuildFriendsPopup::showPaingNumberPopup() {
    if (!hasRoomForAFriend()) return;
    const ref<PairingNumberEnterPopup> keypad = PairingNumberEnterPopup::create();
    // The keypad is shown on this popup's own contentLayer, so the callback uses this without
    // whileAlive.
    keypad->setEnterCallback([this](const std::string& number) { checkPairingNumber(number); });
    keypad->showOn(contentLayer);
}

void HunterGuildFriendsPopup::checkPairingNumber(const std::string& number) {
    // "12345" has 5 characters and gets the error at once, with no request and no wait. "123456"
    // is long enough to be sent.
    if (number.size() < shortestNumber) return pairingErrorAlert(numberTooShort).show();
    changeAnswer.begin(errorAlert());
    AwsBridgeForPairing::getPairingUserData(number);
}

void HunterGuildFriendsPopup::didPair(const std::string& name) {
    changeAnswer.end();
    // The list is requested although the message closes this popup, because HunterGuildManager
    // keeps the friends and other screens read them there.
    guild().refreshFriendDataFromServer();
    AlertView::showMessageBox(
        LocalizedString("hunter_guild_friends_popup_friend_title", "友達"),
        format(LocalizedString("hunter_guild_friends_popup_friend_body", "%sさん\nと友達になりました！"),
               name),
        whileAlive(this, [this](int) { closeAlert(); }));
}

void HunterGuildFriendsPopup::removeFriendConfirm(const GuildUserData& member) {
    const AlertView::Texts texts{
        LocalizedString("hunter_guild_friends_popup_remove_confirm_title", "削除"),
        format(LocalizedString("hunter_guild_friends_popup_remove_confirm_body",
                               "%sさんを\n友達から削除しますか？"),
               member.getName()),
        LocalizedString("hunter_guild_friends_popup_remove_confirm_cancel", "キャンセル"),
        LocalizedString("hunter_guild_friends_popup_remove_confirm_ok", "削除する")};
    // Only the id is kept, by value, because the player answers after the event that delivered
    // member is over. The wait starts with the confirmation, so a cancelled removal leaves
    // changeAnswer untouched.
    AlertView::showAlert(1, texts, whileAlive(this, [this, id = member.getUserId()](int button) {
                             if (button != AlertView::second) return;
                             changeAnswer.begin(removalErrorAlert());
                             AwsBridgeForPairing::removeFriend(id);
                         }));
}

}  // namespace dov
