/*
 * Shows a seven-day calendar and hands out the present of the day. init looks up the current
 * bonus, draws the calendar and keeps today's icon, which didShownAlert later stamps. The button
 * leads to getBonus, which acquires the bonus and lays a message over the calendar; when that
 * message is done, or if there is none, the popup closes. The table `week` decides both the icon
 * in a cell and the kind of message, so the two agree.
 */
#include "game/home/screens/LoginBonusPopup.h"

#include "engine/base/Format.h"
#include "game/app/LocalizedString.h"
#include "game/app/SoundManager.h"
#include "game/core/FoodManager.h"
#include "game/event/screens/VegetableGetPopup.h"
#include "game/home/LoginBonusManager.h"
#include "game/shop/screens/DiaGetPopup.h"
#include "game/shop/screens/RedcowGetPopup.h"
#include "game/ui/Kit.h"
#include "game/ui/effects/ConfettiLayer.h"
#include "game/ui/effects/Stamp.h"

namespace dov {
namespace {

constexpr kit::Skin calendarPanel{"images/home_loginbonus_bg.png", {0, 0, 226, 141}, {111, 94, 2, 2}};
constexpr kit::Skin calendarSheet{"images/home_loginbonus_bg_item.png", {0, 0, 145, 152}, {13, 13, 2, 2}};
constexpr kit::Skin calendarCell{"images/home_loginbonus_cell.png", {0, 0, 26, 114}, {9, 0, 2, 114}};
constexpr Vec2 firstCell{72, 206};
constexpr Vec2 cellSpacing{121, -128};
constexpr int cellsInRow = 4;
constexpr Vec2 iconInCell{55, 59};
constexpr Vec2 dateInCell{19, 113};
constexpr char stampPicture[] = "images/home_loginbonus_icon_get.png";

/// The present that calendar and message show for each day, even if the table has more for that day.
enum class Present { food, dia, redcow, coin, ticket };
// The index is the day minus one: day 1 is food, day 7 the ticket. The length of this table also
// sets how many cells are drawn, and each day needs its own date picture.
constexpr Present week[] = {Present::food, Present::dia,    Present::redcow, Present::coin,
                            Present::dia,  Present::redcow, Present::ticket};
constexpr int daysInWeek = std::size(week);

// The pictures stand in the order of the Present enumerators, whose value is the index, so a new
// or moved enumerator needs the same change here. Cell 2 is day 3, a redcow with value 2, and gets
// the third picture.
const char* getIconFilename(int cell) {
    constexpr const char* icons[] = {
        "images/home_loginbonus_icon_apple.png", "images/home_loginbonus_icon_diamond.png",
        "images/home_loginbonus_icon_redcow.png", "images/home_loginbonus_icon_coin.png",
        "images/home_loginbonus_icon_ticket.png"};
    return icons[static_cast<int>(week[cell])];
}

/// Null for a day that is not in the calendar.
ref<PopupBaseLayer> messageFor(const LoginBonusManager::LoginBonus& bonus) {
    // Keeps the index into `week` below within 0 to 6.
    if (bonus.day < 1 || bonus.day > daysInWeek) return nullptr;
    const std::string title = LocalizedString("login_bonus_popup_get_bonus_title", "ログインボーナス");
    const auto body = [](const std::string& name, int count) {
        return format(LocalizedString("login_bonus_popup_get_bonus_body_base", "%sを%d個GET!"), name, count);
    };
    switch (week[bonus.day - 1]) {
        case Present::food: {
            const Foods* const food = FoodManager::getInstance()->getFood(bonus.rewardFoodId);
            // An unknown food id gives no message, and getBonus then just closes the popup.
            if (!food) return nullptr;
            return VegetableGetPopup::create(food->getId(), title,
                                             body(food->getName(), bonus.rewardFoodNum));
        }
        case Present::dia:
            return DiaGetPopup::create(
                title,
                body(LocalizedString("login_bonus_popup_get_bonus_body_dia", "ダイヤ"), bonus.rewardDiaNum));
        case Present::redcow:
            return RedcowGetPopup::create(
                title, body(LocalizedString("login_bonus_popup_get_bonus_body_redcow", "レッドカウ"),
                            bonus.rewardRedcowNum));
        case Present::coin:
            return CoinGetPopup::create(
                title, body(LocalizedString("login_bonus_popup_get_bonus_body_coin", "コイン"),
                            bonus.rewardCoinNum));
        case Present::ticket:
            return TicketGetPopup::create(
                title, body(LocalizedString("login_bonus_popup_get_bonus_body_ticket", "チケット"),
                            bonus.rewardTicketNum));
    }
    // Each case returns, so only a value without a case gets here.
    return nullptr;
}

}  // namespace

bool LoginBonusPopup::init() {
    const LoginBonusManager::LoginBonus* const bonus = LoginBonusManager::getLoginBonusData();
    // The bonus is tested first, so without one the base init doesn't run and nothing is drawn or
    // played.
    if (!bonus || !PopupBaseLayer::init()) return false;
    SoundManager::playSE("sounds/17_se_bonus.mp3");
    NineSlice* const panel = kit::panel(contentLayer, {592, 600}, calendarPanel);
    kit::picture(panel, "images/home_loginbonus_label_title.png", {297, 558});
    kit::picture(panel, "images/home_loginbonus_label_great.png", {99, 472});
    kit::body(panel, LocalizedString("login_bonus_popup_desc", "7日目まで報酬がもらえるわん！"), {351, 471},
              27);
    addCalendar(panel, bonus->day);
    kit::button(panel, kit::blue(512), "GET", {295, 84}, [this] { getBonus(); });
    ConfettiLayer::throwOn(*contentLayer, visibleCenter);
    return true;
}

// With today = 3, days 1 and 2 are stamped at once, day 3 only has its icon kept for the animated
// stamp, and days 4 to 7 stay bare.
void LoginBonusPopup::addCalendar(Node* panel, int today) {
    Node* const sheet = kit::nineSlice(panel, calendarSheet, {510, 284}, {297, 296});
    for (int i = 0; i < daysInWeek; ++i) {
        const int day = i + 1;
        const int row = i / cellsInRow;
        // Four cells fill a row, and the negative spacing puts the next row lower. For i = 5, row
        // and column are both 1, so the cell is at 72 + 121 = 193 and 206 - 128 = 78.
        const Vec2 place = firstCell + Vec2{cellSpacing.x * (i % cellsInRow), cellSpacing.y * row};
        Node* const cell = kit::nineSlice(sheet, calendarCell, {110, 114}, place);
        Node* const icon = kit::picture(cell, getIconFilename(i), iconInCell);
        kit::picture(cell, format("images/home_loginbonus_label_date%d.png", day), dateInCell);
        if (day < today) kit::picture(cell, stampPicture, iconInCell);
        if (day == today) todaysIcon = icon;
    }
}

// Relies on addCalendar having set todaysIcon. This stamp is placed relative to the icon, while
// those of earlier days are placed relative to their cell. It appears before the button is pressed
// and takes no present itself.
void LoginBonusPopup::didShownAlert() {
    if (Stamp* const stamp = kit::add(todaysIcon, Stamp::create(stampPicture), {42, 42}))
        stamp->startAnimation(0.3f);
}

void LoginBonusPopup::getBonus() {
    // The message is built from what acquiring returns, not from the data that init read.
    const LoginBonusManager::LoginBonus* const bonus = LoginBonusManager::acquireLoginBonus();
    const ref<PopupBaseLayer> message = bonus ? messageFor(*bonus) : nullptr;
    if (!message) return closeAlert();
    message->showOn(contentLayer, [this] { closeAlert(); });
}

}  // namespace dov
