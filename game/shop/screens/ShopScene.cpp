/*
 * Shows the shop's menu of shelves in two forms, normal and special, and switches between them in
 * place. isSpecial is the state that both parts depend on: makeShopMenu reads it for the banner
 * and the shelves, makeToggleButton for the words and icon of the switch. toggleView flips it
 * first and then rebuilds both parts halfway through a fade. A tap on a shelf goes through
 * pushPopup, which picks the popup for it. Building the special menu also checks for the redcow
 * bonus.
 */
#include "game/shop/screens/ShopScene.h"

#include "engine/scene/Director.h"
#include "game/app/CrashlyticsUtils.h"
#include "game/app/LocalizedString.h"
#include "game/app/SoundManager.h"
#include "game/home/screens/HomeStorehouseOverflowPopup.h"
#include "game/progress/TutorialManager.h"
#include "game/restaurant/StorehouseManager.h"
#include "game/shop/BeginnerPackManager.h"
#include "game/shop/Events.h"
#include "game/shop/ShopManager.h"
#include "game/shop/screens/BeginnerPackBuyPopup.h"
#include "game/shop/screens/RedcowGetPopup.h"
#include "game/shop/screens/ShopCostumeDetailLayer.h"
#include "game/shop/screens/ShopFamilies.h"
#include "game/ui/BadgeSprite.h"
#include "game/ui/Kit.h"
#include "game/ui/Routes.h"
#include "game/ui/SceneChange.h"
#include "game/ui/effects/ConfettiLayer.h"
#include "game/ui/effects/LeafLayer.h"

namespace dov {
namespace {

constexpr Vec2 skyAt{426, 914};
constexpr Vec2 marketAt{426, 640};
constexpr Vec2 footerAt{426, 75};
constexpr Vec2 backAt{177, 67};
constexpr kit::ButtonLook backLook =
    kit::plain("images/common_btn_back.png")
        .withCaption({.size = 22, .width = 0, .spacing = -1.1f, .color = kit::brown})
        .closing();

constexpr float menuX = 438;
constexpr float gap = 30;
// The banner adds a row to the column, so the buttons move closer together.
constexpr float gapWithBanner = 20;
constexpr Vec2 bannerLift{0, 5};
constexpr kit::ButtonLook shelfLook{{"images/shop_btn_bg.png", {0, 0, 52, 120}, {25, 0, 2, 120}}, {452, 120}};
constexpr Vec2 iconOnShelf{25, 65};
constexpr Vec2 titleOnShelf{243, 75};
constexpr Vec2 descOnShelf{244, 34};
constexpr kit::TextLook descLook{.size = 19, .color = {173, 107, 50}, .maxWidth = 324};

constexpr Vec2 toggleAt{545, 69};
constexpr kit::ButtonLook toggleLook{{"images/shop_btn_change_bg.png", {0, 0, 40, 74}, {19, 0, 2, 74}},
                                     {322, 74}};
constexpr Vec2 wordsOnToggle{168, 37};
constexpr Vec2 iconOnToggle{5, 37};
constexpr float fadeSeconds = 0.3f;

// addNewMark and removeNewMark find the mark by this name, on shelf buttons and on the toggle
// alike.
constexpr const char* newMarkName = "newSprite";

void addNewMark(Node& button) {
    const ref<NewSprite> mark = NewSprite::create();
    mark->setName(newMarkName);
    mark->setScale(0.7f);
    kit::add(&button, mark, {button.size().width - mark->size().width / 2, button.size().height});
}

/// Returns false when there was no mark.
bool removeNewMark(Node& button) {
    Node* const mark = button.childByName(newMarkName);
    if (mark) mark->removeFromParent();
    return mark != nullptr;
}

}  // namespace

ref<Scene> routes::shop(bool special) { return Scene::with<ShopScene>(special); }

ShopScene::ShopScene() { CrashlyticsUtils::logClassName(this); }

bool ShopScene::init(bool special) {
    if (!BaseScene::init()) return false;
    isSpecial = special;

    kit::picture(this, "images/shop_bg_sky.png", skyAt);
    // Lies above the normal sky. Changing its opacity is enough to switch between the two, and the
    // lower picture never has to change.
    specialSky = kit::picture(this, "images/shop_bg_sky_special.png", skyAt);
    if (!isSpecial) specialSky->setOpacity(0);
    kit::picture(this, "images/shop_bg.png", marketAt);
    kit::picture(this, "images/shop_footer_bg.png", footerAt);
    showStatusHeader(false);

    // The shelves have a layer of their own, so that they can be cleared and faded without
    // touching the background, the footer or the other buttons.
    menuLayer = kit::add(this, Layer::create(), {});
    makeShopMenu();
    kit::button(this, backLook, LocalizedString("shop_scene_back", "ホーム"), backAt,
                [this] { backToHome(); });
    if (TutorialManager::didFinishTutorial()) addToggle();
    addChild(LeafLayer::create(2));
    on(events::shopAfterBuy, [this] {  // the purchase may be the beginner pack or its costume
        // A rebuild is needed just when the banner is on display and its pack can no longer be
        // had. Other purchases leave the menu as it is.
        if (banner && !BeginnerPackManager::getInstance()->canGetBeginnerPack()) makeShopMenu();
    });
    return true;
}

void ShopScene::backToHome() { fadeTo(routes::home(), 0.5f); }

void ShopScene::makeShopMenu() {
    menuLayer->removeAllChildren();
    // removeAllChildren has just taken the old button away, and the code below uses `banner` to
    // tell whether there is one now.
    banner = nullptr;
    if (isSpecial && BeginnerPackManager::getInstance()->canGetBeginnerPack()) {
        // The empty position is provisional, as for the shelf buttons: alignInColumn places them
        // below.
        banner = kit::button(menuLayer, kit::plain("images/shop_banner_beginner.png").repeating(), "", {},
                             [] { BeginnerPackBuyPopup::create()->show(); });
    }
    for (const ShopType type : ShopManager::getShelves(isSpecial)) addShelfButton(type);

    Menu* const menu = kit::menu(menuLayer);
    menu->setPosition(menuX, visibleCenter.y);
    menu->alignInColumn(banner ? gapWithBanner : gap);
    // Must follow the alignment, which would overwrite the lift.
    if (banner) banner->setPosition(banner->position() + bannerLift);
    // The buttons are new after each rebuild, so they have to be told again to follow the layer's
    // opacity; otherwise the fade in toggleView would pass them by.
    menuLayer->cascadeOpacityToAll();
    if (isSpecial) checkAndGiveRedcowBonus();
}

void ShopScene::addShelfButton(ShopType type) {
    Node* const button = kit::button(menuLayer, shelfLook.repeating(), "", {}, [this, type] {
        // Finds the button by the tag set below, which is its ShopType. A shelf may therefore
        // appear just once in the menu.
        removeNewMark(*kit::menu(menuLayer)->childByTag(type));
        pushPopup(type);
    });
    button->setTag(type);
    // A locked shelf gets no mark, even if it has new goods.
    if (ShopManager::hasNewItem(type) && !ShopManager::isLocked(type)) addNewMark(*button);
    const ShelfWords words = getShelfWords(type);
    kit::picture(button, words.icon, iconOnShelf);
    kit::text(button, words.title, titleOnShelf, 38);
    kit::text(button, words.desc, descOnShelf, descLook);
}

/// The pages open below the status header, so that the player's coins and dia stay visible.
void ShopScene::pushPopup(ShopType type) {
    if (type == ShopTypeCostume) {
        // Costumes have a layer with wider cells and must not reach the general branch, which
        // would lay them out four to a page.
        ShopCostumeDetailLayer::create()->showOn(this);
    } else if (type == ShopTypeFood && StorehouseManager::isOverflow()) {
        // A full storehouse blocks just the food shelf; the player sees the overflow popup in
        // place of the goods.
        HomeStorehouseOverflowPopup::show();
    } else {
        ShopDetailLayer::create(type)->showOn(this);
    }
}

void ShopScene::checkAndGiveRedcowBonus() {
    // Runs whenever the special menu is built, also after a purchase, so it relies on
    // giveRedcowBonus to return false when there is nothing to give.
    if (!ShopManager::giveRedcowBonus()) return;
    SoundManager::playSE("sounds/17_se_bonus.mp3");
    Node* const confetti = ConfettiLayer::throwOn(*this, visibleCenter);
    RedcowGetPopup::create(
        LocalizedString("shop_scene_redcow_bonus_title", "オープン記念！"),
        LocalizedString("shop_scene_redcow_bonus_body",
                        "スペシャルショップが\nオープンしたよ！\nレッドカウを３本プレゼント！"))
        ->showOn(getPopupLayer(), [confetti] { confetti->removeFromParent(); });
}

void ShopScene::addToggle() {
    toggle = kit::button(this, toggleLook.repeating().closing(), "", toggleAt, [this] { toggleView(); });
    // Words and icon sit on a node of their own, so makeToggleButton can clear them without
    // removing the NEW mark, which is attached to the toggle itself.
    toggleFace = kit::add(toggle, Node::create(), {});
    if (ShopManager::isSpecialShopNew()) addNewMark(*toggle);
    makeToggleButton();
}

void ShopScene::makeToggleButton() {
    toggleFace->removeAllChildren();
    kit::text(toggleFace,
              isSpecial ? LocalizedString("shop_scene_normal", "いつものショップへ")
                        : LocalizedString("shop_scene_special", "スペシャルショップへ"),
              wordsOnToggle, {.size = 26, .spacing = -1.3f});
    kit::picture(toggleFace,
                 isSpecial ? "images/shop_icon_change_normal.png" : "images/shop_icon_change_special.png",
                 iconOnToggle);
    // Needed after each rebuild, because the new words and icon have to fade with the button.
    toggle->cascadeOpacityToAll();
}

void ShopScene::toggleView() {
    // Comes first, because the two rebuilds below run later, in the middle of the fades, and read
    // the new value.
    isSpecial = !isSpecial;
    specialSky->run(isSpecial ? fadeIn(fadeSeconds) : fadeOut(fadeSeconds));
    // The order of the conditions matters: the mark goes away only on the way into the special
    // shop, and the visit is recorded only if there was a mark.
    if (isSpecial && removeNewMark(*toggle)) ShopManager::markSpecialShopSeen();

    // Stops taps on shelves that are fading out and about to be removed.
    kit::menu(menuLayer)->setEnabled(false);
    menuLayer->run(sequence(fadeOut(fadeSeconds), call([this] { makeShopMenu(); }), fadeIn(fadeSeconds)));
    // Stays off for both fades, 0.3 + 0.3 = 0.6 seconds. A second tap in that time would flip
    // isSpecial again and start fades that overlap the running ones.
    toggle->setEnabled(false);
    toggle->run(sequence(fadeOut(fadeSeconds), call([this] { makeToggleButton(); }), fadeIn(fadeSeconds),
                         call([this] { toggle->setEnabled(true); })));
}

}  // namespace dov
