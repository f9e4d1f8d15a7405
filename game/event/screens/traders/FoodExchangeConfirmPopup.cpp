/*
 * Shows the foods about to be given in a centred row, with their counts and total, and asks for a
 * yes or no. The list and the trader are kept from `init` because the gift is made only when the
 * player confirms.
 */
#include "game/event/screens/traders/FoodExchangeConfirmPopup.h"

#include "game/app/LocalizedString.h"
#include "game/event/screens/traders/TradeKit.h"
#include "game/ui/FoodPicture.h"

namespace dov {
namespace {

constexpr Size panelSize{540, 514};
constexpr Vec2 titleAt{270, 472};
constexpr Vec2 floorAt{271, 327};
constexpr Vec2 rowMiddle{263, 338};
constexpr Vec2 foodStep{132, 0};
constexpr Vec2 plateOnFood{98, 17};
constexpr Vec2 countOnPlate{18, 11};
constexpr Vec2 questionAt{271, 200};
constexpr Vec2 cancelAt{150, 84};
constexpr Vec2 okAt{389, 84};

}  // namespace

bool FoodExchangeConfirmPopup::init(FoodExchangeManagerBase::FoodList foods,
                                    FoodExchangeManagerBase& receiver, Answer answered) {
    if (!YesNoPopup::init(panelSize, std::move(answered),
                          kit::skins::likeAlert("images/barter_setting_confirm_bg.png")))
        return false;
    giveList = std::move(foods);
    // Held as a plain pointer, so the trader's manager must outlive this popup.
    trader = &receiver;

    kit::title(panel, LocalizedString("food_exchange_confirm_popup_title", "確認"), titleAt, 32);
    kit::picture(panel, tradeKit::floorFile, floorAt);
    // Starts half a row to the left of the middle. Two foods stand at x = 197 and 329, three at
    // 131, 263 and 395. The list must not be empty, as `size() - 1` is unsigned and would wrap
    // around.
    Vec2 at = rowMiddle - foodStep * (static_cast<float>(giveList.size() - 1) / 2);
    for (const auto& [foodId, count] : giveList) {
        Node* const food = kit::food(panel, foodId, at);
        Node* const plate = kit::picture(food, "images/barter_setting_confirm_num_bg.png", plateOnFood);
        kit::text(plate, std::to_string(count), countOnPlate, 16, colors::white);
        at = at + foodStep;
    }
    // Takes the number of different foods, then the sum of their counts: 10 of one and 5 of
    // another give 2 and 15.
    const std::string question =
        LocalizedString("food_exchange_confirm_popup_desc", "上記%dつの食材でいいですか？\n(合計: %d個)");
    kit::body(panel, format(question, giveList.size(), FoodExchangeManagerBase::totalCount(giveList)),
              questionAt, 32);

    addNo(LocalizedString("food_exchange_confirm_popup_cancel", "キャンセル"), cancelAt,
          kit::green(224, 30).closing());
    addYes("OK", okAt);
    return true;
}

}  // namespace dov
