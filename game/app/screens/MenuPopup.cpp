/*
 * Fills the menu frame with banners and with buttons that open other popups. The look of each
 * button is a constant `Entry`, which `addEntry` turns into a button with two labels, while
 * `makeEntries` supplies the actions. Popups open on `contentLayer`, over the menu. Two parts stay
 * up to date through events while the menu is open: the badge with the number of new achievements,
 * and the visibility of the offer wall banner.
 */
#include "game/app/screens/MenuPopup.h"

#include "engine/app/Application.h"
#include "game/app/GATracker.h"
#include "game/app/LocalizedString.h"
#include "game/app/screens/SettingPopup.h"
#include "game/arena/screens/wardrobe/CostumeMenuPopup.h"
#include "game/progress/AchievementManager.h"
#include "game/progress/Events.h"
#include "game/progress/screens/achievements/AchievementPopup.h"
#include "game/services/AdsFlagManager.h"
#include "game/services/Events.h"
#include "game/services/GameSharing.h"
#include "game/services/MenuBannerManager.h"
#include "game/services/TapjoyManager.h"
#include "game/services/screens/MenuGooglePlayGamePopup.h"
#include "game/ui/BadgeSprite.h"
#include "game/ui/FontUtils.h"
#include "game/ui/Kit.h"
#include "game/ui/Routes.h"

namespace dov {
namespace {

/// A text on a menu button. `room` limits its width; 0 means no limit.
struct Words {
    const char* key;
    const char* text;
    float size;
    Vec2 at;
    float room = 0;
};

// The entry's own `at` is a place on the panel, while the `at` of its words is a place on the
// button.
struct Entry {
    kit::Skin skin;
    Size size;
    Vec2 at;
    Words title;
    Words description;
};

// Two narrow buttons line up with a wide one: centred at 296, the wide one spans 64 to 528, and
// the narrow ones at 176 and 415 span 64 to 288 and 303 to 527.
constexpr Size wide{464, 104};
constexpr Size narrow{224, 104};
constexpr Words rankingDescription{
    "menu_popup_ranking_desc", "みんなで競って一位を目指すわん", 20, {260, 17.5f}};

// Has the same place and size as `ranking`, because `makeEntries` shows just one of the two,
// depending on the platform.
constexpr Entry gameServices{{"images/menu_btn_googleplaygame.png", {0, 0, 117, 97}, {104, 11, 2, 2}},
                             wide,
                             {296, 623},
                             {"menu_popup_ranking_android", "GooglePlay ゲーム", 32, {267, 63}},
                             rankingDescription};
constexpr Entry ranking{{"images/menu_btn_ranking.png", {0, 0, 119, 95}, {106, 11, 2, 2}},
                        wide,
                        {296, 623},
                        {"menu_popup_ranking", "ランキング", 35, {260, 60}},
                        rankingDescription};
constexpr Entry achievements{
    {"images/menu_btn_achievement.png", {0, 0, 114, 100}, {101, 11, 2, 2}},
    wide,
    {296, 495},
    {"menu_popup_achievement", "アチーブメント", 35, {260, 60}},
    {"menu_popup_achievement_desc", "目標を達成して報酬をGETわん", 20, {260, 17.5f}}};
constexpr Entry diaShop{{"images/menu_btn_diamond.png", {0, 0, 112, 93}, {99, 11, 2, 2}},
                        wide,
                        {296, 367},
                        {"menu_popup_diashop", "ダイヤショップ", 35, {260, 60}},
                        {"menu_popup_diashop_desc", "世の中これがあれば大体解決するわん", 20, {260, 17.5f}}};
constexpr Entry wardrobe{{"images/menu_btn_costume.png", {0, 0, 88, 85}, {75, 72, 2, 2}},
                         narrow,
                         {176, 239},
                         {"menu_popup_costume", "着替え", 35, {132, 65}, 125},
                         {"menu_popup_costume_desc", "衣装を変更わん", 20, {113, 18}}};
constexpr Entry setting{{"images/menu_btn_setting.png", {0, 0, 88, 85}, {75, 72, 2, 2}},
                        narrow,
                        {415, 239},
                        {"menu_popup_setting", "設定", 35, {132, 65}, 125},
                        {"menu_popup_setting_desc", "各種設定はここだわん", 20, {113, 18}, 200}};

// Returns null if the button can't be made, so callers that go on to use the button must check it.
MenuItemFile* addEntry(Node* panel, const Entry& entry, std::function<void()> tapped) {
    MenuItemFile* const button =
        kit::button(panel, {entry.skin, entry.size, {}}, "", entry.at, std::move(tapped));
    if (!button) return nullptr;
    button->setAllowContinuousTap(true);
    for (const Words& words : {entry.title, entry.description}) {
        Label* const label = kit::text(button, LocalizedString(words.key, words.text), words.at, words.size);
        if (words.room > 0) FontUtils::shrinkWidth(label, words.room);
    }
    return button;
}

}  // namespace

bool MenuPopup::init() {
    // The base must come first, as it creates `menuPanel`, to which the banners and entries are
    // added.
    if (!MenuBasePopup::init()) return false;
    makeBanners();
    makeEntries();
    return true;
}

void MenuPopup::makeEntries() {
    addEntry(menuPanel, platform() == Platform::android ? gameServices : ranking, [this] { showRanking(); });
    MenuItemFile* const button =
        addEntry(menuPanel, achievements, [this] { AchievementPopup::create()->showAlert(contentLayer); });
    addEntry(menuPanel, diaShop, [this] { routes::showDiaShop(*contentLayer); });
    addEntry(menuPanel, wardrobe, [this] { CostumeMenuPopup::create()->showOn(contentLayer); });
    addEntry(menuPanel, setting, [this] {
        if (const ref<SettingPopup> popup = SettingPopup::create()) popup->showAlert(contentLayer);
    });
    const ref<BadgeSprite> badge = BadgeSprite::create(AchievementManager::getNewAchievementCount());
    // Leaving here also skips the listener below, which uses `achievementBadge` without a check.
    if (!button || !badge) return;
    achievementBadge = badge;
    // The button's width and height as a position put the badge on its upper right corner.
    badge->setPosition(button->size().width, button->size().height);
    button->addChild(badge);
    // Collecting a reward changes the number while the menu is still open, so the badge counts
    // again.
    on(events::achievementGetReward,
       [this] { achievementBadge->setNum(AchievementManager::getNewAchievementCount()); });
}

void MenuPopup::makeBanners() {
    // `side` is -1 for the banner left of the middle and 1 for the right one. `label` is kept as a
    // bare pointer until the tap, so pass a string literal.
    const auto add = [this](const std::string& file, float side, const char* label,
                            std::function<void()> open) {
        const auto tapped = [label, open = std::move(open)] {
            GATracker::trackEvent(GATracker::Category::banner, "menu_bottom", label, 1);
            open();
        };
        // Created without a position, because the position depends on the size of the loaded
        // picture.
        MenuItemFile* const banner = kit::pictureButton(menuPanel, file, {}, tapped);
        if (!banner) return banner;
        banner->setAllowContinuousTap(true);
        // Leaves 5 on each side of the middle: with a panel 592 wide, a banner 240 wide gets its
        // centre at 171 on the left or 421 on the right, so two of them are 10 apart.
        const float x = panelSize.width / 2 + side * (banner->size().width / 2 + 5);
        banner->setPosition(x, banner->size().height / 2 + 50);
        return banner;
    };
    offerWallBanner = add(MenuBannerManager::getTapjoyImagePath(), -1, "tapjoy",
                          [] { TapjoyManager::getInstance()->showOfferWall(); });
    if (offerWallBanner) {
        const auto refresh = [this] {
            offerWallBanner->setVisible(TapjoyManager::getInstance()->canShowAd());
        };
        on(events::tapjoyClosed, refresh);
        on(events::tapjoyDidLoad, refresh);
        // The events only tell of later changes, so the first state has to be set here.
        refresh();
    }
    if (AdsFlagManager::getInstance()->getMenuBannerFlag()) {
        add(MenuBannerManager::getImagePath(), 1, "house_ad",
            [] { openUrl(MenuBannerManager::getLinkURL()); });
    }
}

void MenuPopup::showRanking() {
    // Don't show the loading overlay here: signed-out players get a message box, and nothing would hide the
    // overlay.
    if (platform() != Platform::android) return GameSharing::showLeaderboards();
    if (const ref<MenuGooglePlayGamePopup> popup = MenuGooglePlayGamePopup::create())
        popup->showAlert(contentLayer);
}

void MenuPopup::didCloseAlert() { TapjoyManager::getInstance()->check(); }

}  // namespace dov
