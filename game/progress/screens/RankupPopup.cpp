/*
 * Presents a new rank with its message, its rewards and, if there are any, a strip of new goods.
 * The strip is built first, because its result decides between the two layouts for everything
 * else. Its icons don't know the popup: they send their tags as events, and the popup looks up the
 * icon to place a tooltip above it. The rewards are only displayed here. Closing runs the callback
 * from showRankup, whose event lets the experience gauge go on.
 */
#include "game/progress/screens/RankupPopup.h"

#include "game/app/Events.h"
#include "game/app/LocalizedString.h"
#include "game/app/SoundManager.h"
#include "game/core/FoodManager.h"
#include "game/core/UserData.h"
#include "game/hunt/HuntItemManager.h"
#include "game/progress/Events.h"
#include "game/progress/screens/RankupIconSprite.h"
#include "game/restaurant/RecipeManager.h"
#include "game/services/ShareTextManager.h"
#include "game/trap/TrapManager.h"
#include "game/ui/BackKeyBlocker.h"
#include "game/ui/FoodPicture.h"
#include "game/ui/Kit.h"
#include "game/ui/Routes.h"
#include "game/ui/Share.h"
#include "game/ui/paging/PagedGrid.h"

namespace dov {
namespace {

using Icon = RankupIconSprite;

/// The layout with and without the strip of new goods.
struct Places {
    Vec2 message;
    Vec2 box;
    Size boxSize;
    float huntPointFont;
    Vec2 share;
};
// With goods, the reward box shrinks and moves left to x 336, and the share button stands to its
// right at 566. Without them both are centred at 426.
constexpr Places withGoods{{426, 576}, {336, 230}, {280, 122}, 20, {566, 220}};
constexpr Places withoutGoods{{426, 546}, {426, 363}, {362, 156}, 24, {426, 220}};
constexpr Vec2 shareHeadingAt{566, 270};
constexpr Vec2 diaOffset{10, 10};  // from the middle of the box
constexpr float diaIconGap = 5;
constexpr float huntPointMargin = 13;

constexpr Vec2 stripAt{191, 310};
constexpr Size pageSize{470, 200};
constexpr Vec2 firstIconAt{78, 100};
// About a third of the page width of 470, so the three icons stand near the middle of their
// thirds, at x 78, 234.6 and 391.2.
constexpr Vec2 iconStep{156.6f, 0};
constexpr int iconsOnPage = 3;
constexpr Vec2 previousArrowAt{151, 410};
constexpr Vec2 nextArrowAt{701, 410};

constexpr kit::Skin tooltipSkin{"images/common_bonuspopup_tooltip.png", {0, 0, 151, 53}, {133, 16, 2, 2}};
constexpr Size tooltipSize{244, 126};
constexpr Vec2 tooltipTextAt{122, 73};
constexpr kit::TextLook tooltipLook{.size = 20,
                                    .color = colors::white,
                                    .align = Align::left,
                                    .valign = VAlign::center,
                                    .box = {214, 96},
                                    .spacing = -0.7f};
constexpr int tooltipZ = 1000;

// What the strip needs to know about an item. The flag stays false for kinds that have no world
// mode of their own.
struct Goods {
    std::string picture;
    bool isWorldMode = false;
};

/// The asset compiler checks that all ids of a rank exist, so the lookups can't return null.
Goods describe(Icon::ICON_TYPE type, int id) {
    switch (type) {
        case Icon::ICON_FOOD:
            return {kit::foodFile(id), FoodManager::getInstance()->getFood(id)->getIsWorldMode()};
        case Icon::ICON_RECIPE: {
            // The picture is that of the dish the recipe makes, but the world mode flag is the
            // recipe's own.
            const Recipe& recipe = *RecipeManager::getInstance()->getRecipe(id);
            return {kit::foodFile(recipe.getFood()->getId()), recipe.getIsWorldMode()};
        }
        case Icon::ICON_HUNT_ITEM:
            return {format("images/illust_hunt_s_%d.png", id),
                    HuntItemManager::getInstance()->getHuntItem(id)->getIsWorldMode()};
        case Icon::ICON_COOKING_ITEM:
            // Leaves the flag at false, so world mode plays no part in whether these items are
            // shown.
            return {format("images/illust_cooking_s_%d.png", id)};
        case Icon::ICON_TRAP:
            return {format("images/illust_trap_s_%d.png", id),
                    TrapManager::getInstance()->getTrap(id)->getIsWorldMode()};
    }
    // Reached only with a value outside the enumeration.
    return {};
}

std::string getTooltipText(Icon::ICON_TYPE type) {
    // Indexed by the icon type, so the order must match ICON_TYPE.
    const std::string shops[] = {LocalizedString("rankup_popup_tooltip_food", "食材ショップ"),
                                 LocalizedString("rankup_popup_tooltip_recipe", "レシピショップ"),
                                 LocalizedString("rankup_popup_tooltip_huntitem", "ハントアイテムショップ"),
                                 LocalizedString("rankup_popup_tooltip_cooking", "調理器具ショップ"),
                                 LocalizedString("rankup_popup_tooltip_trap", "わなショップ")};
    return shops[type] + LocalizedString("rankup_popup_tooltip_end", "で買えるようになったよ");
}

}  // namespace

void routes::showRankup(Node& layer) {
    // Reads the rank from the save, so the rank must have been raised before this is called. The
    // event goes out on closing, not on showing.
    RankupPopup::create(UserData::getInstance()->getRank())->showOn(&layer, [] {
        events::hideRankupStatus.send();
    });
}

bool RankupPopup::init(int newRank) {
    if (!GetPopupBase::init()) return false;
    rank = newRank;
    addChild(BackKeyBlocker::create());
    picture->setPicture("images/common_bonuspopup_levelup_icon_star.png");
    kit::bitmapText(picture, std::to_string(rank), picture->size().center(), "fonts/levelupNumber.fnt");
    addRibbon("images/common_bonuspopup_levelup_title_bg.png",
              "images/common_bonuspopup_levelup_title_label.png");

    const bool hasGoods = addNewGoods();
    const Places& places = hasGoods ? withGoods : withoutGoods;
    kit::text(panel, UserData::getRankupData(rank).message, places.message, 28);
    addRewards(hasGoods);
    if (hasGoods) kit::text(panel, "-Share-", shareHeadingAt, 25);
    kit::shareButton(panel, places.share, [this] { share(SNSType::Share); });

    on(events::showTooltip, [this](const events::TooltipIcon& icon) { showTooltip(icon.tag); });
    on(events::hideTooltip, [this](const events::TooltipIcon&) { hideTooltip(); });
    return true;
}

bool RankupPopup::addNewGoods() {
    const UserData::RankupData& news = UserData::getRankupData(rank);
    // The order of the shelves is the order of the icons in the strip. The id lists are
    // referenced, not copied.
    const std::pair<Icon::ICON_TYPE, const std::vector<int>&> shelves[] = {
        {Icon::ICON_FOOD, news.newFoods},
        {Icon::ICON_RECIPE, news.newRecipes},
        {Icon::ICON_HUNT_ITEM, news.newHuntItems},
        {Icon::ICON_COOKING_ITEM, news.newCookingItems},
        {Icon::ICON_TRAP, news.newTraps}};
    bool hasGoods = false;
    std::vector<std::pair<std::string, Icon::ICON_TYPE>> icons;
    for (const auto& [type, ids] : shelves) {
        for (const int id : ids) {
            // A 0 ends the list: of 4, 0, 9 only 4 is looked at.
            if (id == 0) break;
            hasGoods = true;
            const Goods goods = describe(type, id);
            if (goods.isWorldMode && !UserData::getInstance()->isWorldModeOn()) break;
            icons.emplace_back(goods.picture, type);
        }
    }
    pageView = kit::grid(panel, stripAt, {pageSize, GridLayout::rows(firstIconAt, iconStep, iconsOnPage, 1)});
    // The function holds its own copy of the icons, so it doesn't depend on this method's local
    // list.
    pageView->fill(static_cast<int>(icons.size()), [icons](int index) {
        ref<Icon> icon = Icon::create(icons[index].first, icons[index].second);
        // The index counts across all pages, so each tag is unique in the strip and showTooltip
        // can find the icon by it.
        if (icon) icon->setTag(index);
        return icon;
    });
    pageView->addArrows(panel, previousArrowAt, nextArrowAt, "images/common_bonuspopup_btn_");
    return hasGoods;
}

void RankupPopup::addRewards(bool isBelowGoods) {
    const Places& places = isBelowGoods ? withGoods : withoutGoods;
    NineSlice* const box =
        addRewardBox(panel, "images/common_bonuspopup_levelup_items_label.png", places.boxSize, places.box);
    const Vec2 middle = places.boxSize.center();
    // Created before the diamond, which is placed by the left edge of this text: the gap stays at
    // 5 however many digits the number has.
    const Label* const dia =
        kit::text(box, std::to_string(UserData::getRankTable(rank).rewardDia), middle + diaOffset, 35);
    kit::picture(box, "images/common_icon_diamond.png", {dia->bounds().x - diaIconGap, dia->position().y})
        ->setAnchor(kit::rightMiddle);
    kit::text(box, LocalizedString("rankup_popup_huntpoint", "ハントポイント全回復"),
              {middle.x, huntPointMargin}, {.size = places.huntPointFont, .anchor = {0.5f, 0}});
}

// Pauses the music until close() resumes it, so a popup shown this way has to be ended through
// close().
void RankupPopup::showWithAnimation(std::function<void()> closed) {
    whenClosing = std::move(closed);
    GetPopupBase::showWithAnimation();
    SoundManager::pauseBGM();
    SoundManager::playSERankup(false);
}

void RankupPopup::close() {
    // A repeated call while the popup is closing ends here. Otherwise the callback would run again
    // and restart the gauge a second time.
    if (isClosing()) return;
    SoundManager::resumeBGM();
    GetPopupBase::close();
    if (whenClosing) whenClosing();
}

void RankupPopup::share(SNSType type) const {
    // Uses the rank given to init, so the text fits the popup on the screen.
    SNSManager::getInstance()->postScreenShot(type, ShareTextManager::getInstance()->getRankupText(rank),
                                              "rank_up");
}

void RankupPopup::showTooltip(int iconTag) {
    // One tooltip at a time: while it is shown, touching another icon changes nothing.
    if (tooltip || isClosing()) return;
    const Icon* const icon = pageView->container()->childByTag<Icon>(iconTag);
    if (!icon) return;
    // The icon's own position is relative to its page, but the tooltip is a child of the popup, so
    // the spot is taken in world coordinates.
    const Vec2 aboveIcon = icon->worldPoint({icon->size().width / 2, icon->size().height});
    tooltip = kit::nineSlice(this, tooltipSkin, tooltipSize, aboveIcon);
    // Anchored at the middle of its lower edge, so the tooltip stands on top of the icon.
    tooltip->setAnchor({0.5f, 0});
    tooltip->setZ(tooltipZ);
    kit::text(tooltip.get(), getTooltipText(icon->getIconType()), tooltipTextAt, tooltipLook);
}

void RankupPopup::hideTooltip() {
    if (tooltip) tooltip->removeFromParent();
    // Clearing the pointer lets showTooltip create the next one. Without a tooltip the method does
    // nothing, so extra hide events do no harm.
    tooltip = nullptr;
}

}  // namespace dov
