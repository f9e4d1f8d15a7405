/*
 * Builds the popup once from a dish and the free stove it would go on; the add methods read dish
 * and panel, so init sets both before calling them. There are two ways to start. If the dish can
 * be cooked, the button only sends events::startCooking, and the popup closes on hearing it.
 * Otherwise showShortcutCutin asks for dia, has the dish started on the stove directly and closes
 * after payment. The popup keeps plain pointers to dish and stove, which must outlive it.
 */
#include "game/restaurant/screens/kitchen/RecipeDetailPopup.h"

#include "engine/widget/Drawing.h"
#include "game/app/LocalizedString.h"
#include "game/core/FoodManager.h"
#include "game/restaurant/CookingItemManager.h"
#include "game/restaurant/Events.h"
#include "game/restaurant/Stove.h"
#include "game/restaurant/screens/CookingHowToGetFoodsCutin.h"
#include "game/shop/screens/DiaUseConfirmPopup.h"
#include "game/ui/FoodPicture.h"
#include "game/ui/PriceTag.h"

namespace dov {
namespace {

constexpr int dimOpacity = 163;  // as dark as two of the usual dim layers
constexpr kit::Skin panelSkin{"images/cooking_select_detail_bg.png", {0, 0, 91, 91}, {44, 44, 2, 2}};
constexpr Size panelSize{512, 732};
constexpr Vec2 panelRise{0, 17};
constexpr Vec2 nameAt{256, 676};
constexpr Vec2 floorAt{256, 491};
constexpr float dishYOnFloor = 130;
constexpr Vec2 stockAt{392, 470};
// The text has an outline, because wide dishes reach behind it.
constexpr kit::TextLook stockLook{.size = 18, .outline = {255, 247, 230}, .outlineWidth = 3};
constexpr Vec2 stockRuleAt{391, 455};
constexpr Vec2 priceAt{107, 401};
constexpr Vec2 clockAt{261, 400};
constexpr Vec2 timeAt{352, 400};
constexpr Vec2 baseTimeAt{351, 374};
constexpr Color baseTimeColor{179, 156, 140};
constexpr Color savingColor{247, 123, 41};

constexpr Vec2 boxAt{256, 236};
// Positions in the box with the ingredients
constexpr Vec2 needAt{138, 172};
constexpr Vec2 howToAt{337, 174};
constexpr Vec2 ingredientSlots[] = {{68, 110}, {247, 110}, {68, 44}, {247, 44}};

constexpr Vec2 cancelAt{149, 80};
constexpr Vec2 startAt{363, 80};
constexpr auto cancelLook =
    kit::green(204, 30).withFile("images/cooking_select_detail_btn_bg_green.png").repeating();
constexpr auto startLook = kit::blue(204, 30).withSkin(
    {"images/cooking_select_detail_btn_bg_blue.png", {0, 0, 111, 90}, {49, 0, 2, 90}});
constexpr auto startNowLook =
    cancelLook.withCaption({22}).withIcon("images/common_alert_btn_icon_diamond.png", {45, 45}, {16, 10}, 22);

}  // namespace

std::string RecipeDetailPopup::getCookingTimeStr(int seconds) {
    constexpr int minute = 60;
    constexpr int hour = 3600;
    // Rounds up to the next full minute: 3601 becomes 3660 and reads 1時間1分, while 7199 becomes
    // 7200 and reads 2時間. Exactly one hour needs no rounding.
    if (seconds > hour) seconds = (seconds + minute - 1) / minute * minute;
    std::string text;
    // Parts that are zero are left out, so 3600 gives only the hour, 125 gives 2分05秒 and 0 gives
    // an empty text.
    if (seconds >= hour)
        text += format(LocalizedString("recipe_detail_popup_hour", "%d時間"), seconds / hour);
    if (seconds % hour >= minute)
        text += format(LocalizedString("recipe_detail_popup_min", "%d分"), seconds % hour / minute);
    if (seconds % minute > 0)
        text += format(LocalizedString("recipe_detail_popup_sec", "%02d秒"), seconds % minute);
    return text;
}

bool RecipeDetailPopup::init(Foods& shown, Stove& freeStove) {
    if (!PopupBaseLayer::init()) return false;
    dish = &shown;
    stove = &freeStove;
    dimLayer->setOpacity(dimOpacity);
    panel = kit::panel(contentLayer, panelSize, panelSkin);
    panel->setPosition(visibleCenter + panelRise);

    Sprite* const floor = kit::picture(panel, "images/cooking_select_detail_bg_floor.png", floorAt);
    // The dish is a child of the floor, which is added before the texts, so that they are drawn
    // over a wide dish.
    kit::food(floor, dish->getId(), {floor->size().width / 2, dishYOnFloor}, kit::FoodSize::large,
              250.f / 300);
    kit::text(panel, dish->getNameMultiLine(), nameAt, {.size = 28, .lineHeight = 28, .maxWidth = 460});
    const int price = dish->getCoinServe();
    // Five digits need more room, so the gap drops from 46 at a price of 9999 to 31 at 10000.
    kit::price(panel, Currency::coin, price, priceAt, {.gap = price > 9999 ? 31.f : 46.f, .maxWidth = 100});
    kit::text(panel, format(LocalizedString("recipe_detail_popup_own_num", "所持数: %d"), dish->getOwnNum()),
              stockAt, stockLook);
    kit::picture(panel, "images/cooking_select_detail_line.png", stockRuleAt);
    addCookingTime();
    addIngredients();
    addButtons();
    // The start button does not close the popup itself; this listener does, in answer to the
    // event.
    on(events::startCooking, [this] { closeAlert(); });
    return true;
}

void RecipeDetailPopup::addCookingTime() {
    kit::picture(panel, "images/cooking_select_detail_icon_clock.png", clockAt);
    const Label* const time =
        kit::text(panel, getCookingTimeStr(dish->getCookingTime()), timeAt, {.maxWidth = 136});
    const CookingItem* const cookware = CookingItemManager::getInstance()->getCookingItem(dish->getGenreId());
    // A genre without cookware counts as no saving, and then the struck base time and the
    // percentage are left out.
    const int saving = cookware ? cookware->getShorPer(cookware->getLevel()) : 0;
    if (saving < 1) return;

    const Rect struck =
        kit::text(panel, getCookingTimeStr(dish->getCookingTimeBase()), baseTimeAt, 16, baseTimeColor)
            ->bounds();
    // The drawing sits at the panel's origin, so the line can use panel coordinates. It runs 10
    // past the text on each side.
    kit::add(panel, Drawing::create(), {})
        ->line({struck.x - 10, baseTimeAt.y}, {struck.right() + 10, baseTimeAt.y}, 1, baseTimeColor);
    // Placed from the measured right edge of the time, because that moves with the length of the
    // text. A saving of 10 reads (-10%).
    kit::text(panel, format("(-%d%%)", saving), {time->bounds().right() + 3, timeAt.y},
              {.size = 16, .color = savingColor, .anchor = kit::leftMiddle});
}

void RecipeDetailPopup::addIngredients() {
    Sprite* const box = kit::picture(panel, "images/cooking_select_detail_bg_items.png", boxAt);
    kit::text(box, LocalizedString("recipe_detail_popup_need", "必要な食材"), needAt, 25);
    kit::button(box,
                kit::plain("images/cooking_select_detail_btn_howtoget.png", 23, colors::white).repeating(),
                LocalizedString("recipe_detail_popup_how_to", "入手方法?"), howToAt,
                [this] { CookingHowToGetFoodsCutin::create(dish->getStuffs())->show(); });

    const std::vector<Foods::Stuff>& stuffs = dish->getStuffs();
    // Stops at the shorter of the two lists, so a fifth ingredient would get no slot.
    for (size_t i = 0; i < stuffs.size() && i < std::size(ingredientSlots); ++i) {
        const auto [foodId, needed] = stuffs[i];
        const int owned = FoodManager::getInstance()->getFood(foodId)->getOwnNum();
        const Rect icon = kit::food(box, foodId, ingredientSlots[i], kit::FoodSize::tiny)->bounds();
        // Having exactly enough is no shortage: 3/3 gets the normal picture, 2/3 the other one.
        Sprite* const badge =
            kit::picture(box,
                         owned < needed ? "images/cooking_select_detail_bg_require_shortage.png"
                                        : "images/cooking_select_detail_bg_require.png",
                         {icon.right() + 10, ingredientSlots[i].y});
        badge->setAnchor(kit::leftMiddle);
        kit::text(badge, format("%d/%d", owned, needed), badge->size().center(),
                  {.size = 20, .color = colors::white, .maxWidth = badge->size().width - 10});
    }
}

void RecipeDetailPopup::addButtons() {
    kit::button(panel, cancelLook, LocalizedString("recipe_detail_popup_cancel", "キャンセル"), cancelAt,
                [this] { closeAlert(); });
    // Decided once, while the popup is built; later changes of stock do not swap the button.
    if (dish->getCanCook()) {
        kit::button(panel, startLook, LocalizedString("recipe_detail_popup_start", "調理開始！"), startAt,
                    [this] { events::startCooking.send(dish); });
    } else {
        kit::button(panel, startNowLook, LocalizedString("recipe_detail_popup_start_dia", "すぐに\n調理開始"),
                    startAt, [this] { showShortcutCutin(); });
    }
}

void RecipeDetailPopup::showShortcutCutin() {
    const DiaUseConfirmPopup::Question question{
        dish->getDiamondForComplete(),
        LocalizedString("recipe_detail_popup_confirm_title", "すぐに調理開始"),
        LocalizedString("recipe_detail_popup_confirm_body", "ですぐに調理を開始するワン？"),
        "dish_compl",
        "dish_compl",
        LocalizedString("recipe_detail_popup_confirm_caution", "※ 持っている分の食材も消費されます")};
    // Captures the two pointers and not the popup, so starting the dish does not depend on the
    // popup still being there. The result of startCooking is passed back to the confirm popup.
    const auto start = [stove = stove, dish = dish] { return stove->startCooking(*dish); };
    const auto answered = [this](bool isPaid) {
        // Without payment the details stay open, so the player can choose again.
        if (!isPaid) return;
        // RecipePopup closes on this event. This popup listens only for the ordinary start, so it
        // has to close itself in the next step.
        events::startCookingByShortcut.send({dish->getId()});
        closeAlert();
    };
    DiaUseConfirmPopup::create(question, start, whileAlive(this, answered))->show();
}

}  // namespace dov
