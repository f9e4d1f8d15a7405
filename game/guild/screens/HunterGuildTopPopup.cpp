/*
 * Builds the guild popup and keeps its gift button in step with the guild manager. After laying
 * out the panel, init() starts either a registration or a friend refresh, and the event handlers
 * attached in askService() end that wait. Taking the gift only sets a flag and closes the popup;
 * the box is announced from didCloseAlert(). The explanation is tried both when the popup has
 * opened and when registration succeeds, because either can come last.
 */
#include "game/guild/screens/HunterGuildTopPopup.h"

#include "game/app/LocalizedString.h"
#include "game/core/Events.h"
#include "game/core/UserData.h"
#include "game/guild/Events.h"
#include "game/guild/HunterGuildManager.h"
#include "game/guild/screens/HunterGuildFriendsPopup.h"
#include "game/guild/screens/HunterGuildMypagePopup.h"
#include "game/home/Events.h"
#include "game/ui/CountdownLabel.h"
#include "game/ui/ExplainOnce.h"
#include "game/ui/Kit.h"

namespace dov {
namespace {

constexpr kit::Skin panelSkin{"images/hunterguild_bg.png", {0, 0, 91, 92}, {44, 44, 2, 2}};
constexpr Size panelSize{592, 804};
constexpr Vec2 pictureAt{297, 685};
constexpr Vec2 pictureCaptionAt{279, 107};
constexpr kit::Skin titleSkin{"images/hunterguild_title_bg.png", {0, 0, 98, 80}, {51, 0, 2, 80}};
constexpr Size titleSize{404, 80};
constexpr Vec2 titlePlateAt{297, 799};
constexpr Vec2 titleAt{204, 39};

constexpr kit::ButtonLook myPageLook{
    .skin = {"images/hunterguild_cell_mypage.png", {0, 0, 167, 124}, {154, 0, 2, 124}}, .size = {468, 124}};
constexpr Vec2 myPageAt{296, 483};
constexpr kit::ButtonLook friendsLook{
    .skin = {"images/hunterguild_cell_friendlist.png", {0, 0, 173, 120}, {160, 0, 2, 120}},
    .size = {468, 120}};
constexpr Vec2 friendsAt{296, 332};
constexpr Vec2 entryTitleAt{310, 75};
constexpr Vec2 entryNoteAt{310, 20};

constexpr Size timerSize{460, 80};
constexpr Vec2 timerAt{296, 202};
constexpr Vec2 timerCaptionAt{120, 39};
constexpr Vec2 timeAt{300, 39};

constexpr Size bonusSize{474, 88};
constexpr Vec2 bonusAt{295, 88};
constexpr Vec2 bonusIconAt{120, 46};
constexpr Vec2 bonusTextAt{265, 45};
constexpr Color disabledOutline{91, 91, 91};

HunterGuildManager& guild() { return *HunterGuildManager::getInstance(); }

// The optional callback separates the two uses: a failed registration passes one that closes the
// popup, a failed friend refresh passes none and leaves it open.
AnswerWait::Alert errorAlert(std::function<void()> closed = {}) {
    return {LocalizedString("hunter_guild_top_popup_error_title", "エラー"),
            LocalizedString("hunter_guild_top_popup_error_body", "通信中にエラーが発生しました"),
            std::move(closed)};
}

// All states of the button share bonusSize, so bonusTextAt fits each of them and only the skin and
// the outline differ.
ref<Node> bonusImage(const char* file, Color outline) {
    const kit::Skin skin = kit::skins::button(file);
    const ref<NineSlice> image = NineSlice::create(skin.file, skin.cut, skin.center, bonusSize);
    kit::caption(image, LocalizedString("hunter_guild_top_popup_bonus_get", "おすそわけGET"), bonusTextAt,
                 {32, outline});
    return image;
}

}  // namespace

bool HunterGuildTopPopup::init() {
    if (!PopupBaseLayer::init()) return false;
    NineSlice* const panel = kit::panel(contentLayer, panelSize, panelSkin);
    Sprite* const picture = kit::picture(panel, "images/hunterguild_img.png", pictureAt);
    // The label is a child of the picture, so its position counts from the picture and not from
    // the panel.
    kit::picture(picture, "images/hunterguild_img_label.png", pictureCaptionAt);
    kit::title(kit::nineSlice(panel, titleSkin, titleSize, titlePlateAt),
               LocalizedString("hunter_guild_top_popup_title", "ハンター組合"), titleAt, 32);
    addEntries(panel);

    NineSlice* const timer =
        kit::nineSlice(panel, kit::skins::box("images/hunterguild_bg_item.png"), timerSize, timerAt);
    kit::text(timer, LocalizedString("hunter_guild_top_popup_next", "次のGETまで:"), timerCaptionAt,
              {.size = 24, .spacing = -1.2f});
    CountdownLabel::addTo(timer, timeAt, 38, CountdownLabel::hours,
                          [] { return guild().getBonusEnableLeftTime(); });
    addBonusButton(panel);
    kit::closeButton(panel, [this] { closeAlert(); });

    // The gift button has to exist by now, because the handlers for the friend list and for the
    // tick both reach it through refreshBonusButton().
    askService();
    on(events::secTick, [this] { refreshBonusButton(); });
    // Sets the right state at once instead of leaving it to the next tick.
    refreshBonusButton();
    return true;
}

// The buttons get an empty caption, since each carries two texts. The lambda adds them as children
// of the button, so their positions count from the button.
void HunterGuildTopPopup::addEntries(Node* panel) {
    const auto label = [](Node* entry, const std::string& title, const std::string& note) {
        kit::text(entry, title, entryTitleAt, 34);
        kit::text(entry, note, entryNoteAt, 20);
    };
    label(kit::button(panel, myPageLook.repeating(), "", myPageAt, [this] { showMyPage(); }),
          LocalizedString("hunter_guild_top_popup_mypage_title", "あなた"),
          LocalizedString("hunter_guild_top_popup_mypage_desc", "自分の設定ができるわん"));
    label(kit::button(panel, friendsLook.repeating(), "", friendsAt, [this] { showFriendList(); }),
          LocalizedString("hunter_guild_top_popup_friend_title", "友達リスト"),
          LocalizedString("hunter_guild_top_popup_friend_desc", "友達を増やしてダイヤをGET"));
}

// The first two states look the same; the gray third one belongs to the disabled state that
// refreshBonusButton() switches on and off.
void HunterGuildTopPopup::addBonusButton(Node* panel) {
    const ref<MyMenuItem> button = MyMenuItem::create(
        bonusImage(kit::skins::blueButton.file, kit::blueOutline),
        bonusImage(kit::skins::blueButton.file, kit::blueOutline),
        bonusImage("images/common_alert_btn_gray.png", disabledOutline), [this](MenuItem&) { getBonus(); });
    bonusButton = kit::addItem(panel, button, bonusAt);
    // The icon hangs on the item and not on one of its images, so a single icon serves every
    // state.
    kit::picture(bonusButton, "images/hunterguild_btn_icon_foodstuff.png", bonusIconAt);
}

void HunterGuildTopPopup::askService() {
    if (guild().didRegister()) {
        answer.begin(errorAlert());
        guild().refreshFriendDataFromServer();
    } else {
        answer.begin(errorAlert([this] { closeAlert(); }));
        guild().registerToServer();
        // didShownAlert() may have run while the registration was still pending, in which case it
        // explained nothing, so this handler tries again.
        on(events::registerUser, [this] {
            answer.end();
            explain();
        });
        on(events::registerUserFailed, [this] { answer.fail(); });
    }
    // The two friend list handlers are attached for new and for registered players alike.
    on(events::didRefreshFriendList, [this] {
        answer.end();
        refreshBonusButton();
    });
    on(events::friendListFailed, [this] {
        // Ends the wait without its own alert, because whether to show one is decided below. The
        // weak pointer is null once the friend popup is gone, and a popup without a parent is no
        // longer on screen.
        answer.end();
        const ref<PopupBaseLayer> above = friendsPopup.get();
        if (above && above->parent()) return;  // the friend list shows the error itself
        errorAlert().show();
    });
}

void HunterGuildTopPopup::refreshBonusButton() {
    // While the popup closes, the button may already be gone.
    if (!isClosing()) bonusButton->setEnabled(guild().canGetBonus());
}

bool HunterGuildTopPopup::isOnline() const {
    return answer.isOnline(
        {LocalizedString("hunter_guild_top_popup_connection_error_title", "エラー"),
         LocalizedString("hunter_guild_top_popup_connection_error_body", "通信状況を確認してください")});
}

void HunterGuildTopPopup::showMyPage() {
    if (isOnline()) HunterGuildMypagePopup::create()->show();
}

void HunterGuildTopPopup::showFriendList() {
    if (!isOnline()) return;
    // The member holds only a weak reference, so it does not keep the popup alive; the
    // friendListFailed handler uses it to see whether the list is open.
    const ref<PopupBaseLayer> popup = HunterGuildFriendsPopup::create();
    friendsPopup = popup;
    popup->show();
}

void HunterGuildTopPopup::getBonus() {
    // The order matters: without a connection the cardboard flag is not written. If either step
    // fails, the popup stays open and the button is made ready for another tap.
    isBonusTaken = isOnline() && UserData::getInstance()->setHasCardboard(1);
    if (isBonusTaken) {
        closeAlert();
    } else {
        bonusButton->enableTappedFlag();
    }
}

void HunterGuildTopPopup::didShownAlert() { explain(); }

/// Waits for the player's registration, because the popup closes if that fails.
void HunterGuildTopPopup::explain() {
    // An early call simply does nothing. If registration succeeds before the popup is open,
    // didShownAlert() makes up for it; if the popup opens first, the registerUser handler does.
    if (isOpen() && guild().didRegister()) explainOnce(TutorialManager::hunterGuild, contentLayer);
}

void HunterGuildTopPopup::didCloseAlert() {
    // Sent after closing, so the popup is out of the way when the box arrives. A plain close
    // leaves the flag false and sends nothing.
    if (isBonusTaken) events::showCardboard.send();
}

}  // namespace dov
