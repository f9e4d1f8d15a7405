/*
 * Turns each record into a list row whose cell is a share card, made by a lambda from the record's
 * id. The kind given to init picks both the manager that supplies the records and the card class.
 */
#include "game/debug/benches/ShareImageDebugScene.h"

#include <algorithm>

#include "game/core/FoodManager.h"
#include "game/hunt/HuntTargetManager.h"
#include "game/services/screens/FarmerShareImg.h"
#include "game/services/screens/FoodShareImg.h"

namespace dov {

namespace {

constexpr float cardRowHeight = 400;

/// Shows a record's card, scaled to fit both the screen's width and the row's height.
template <class Card, class Record>
DebugRow cardRow(const Record* record) {
    // Captures the id alone, so the lambda doesn't hold on to the record.
    const auto makeCard = [id = record->getId()] {
        ref<Node> card = Card::create(id);
        if (!card) return card;
        card->setAnchor({0, 0});
        // The smaller ratio wins, so neither side overflows: on a screen 640 wide, a card of 800 x
        // 1000 gets min(0.8, 0.4) = 0.4 and becomes 320 x 400.
        card->setScale(std::min(director().visibleSize().width / card->size().width,
                                cardRowHeight / card->size().height));
        return card;
    };
    return {.cell = makeCard};
}

}  // namespace

bool ShareImageDebugScene::init(Kind kind) {
    return DebugListScene::init(
        kind == dishes ? rowsOf(FoodManager::getInstance()->getAllDishes(), cardRow<FoodShareImg, Foods>)
                       : rowsOf(HuntTargetManager::getInstance()->getAllResources(),
                                cardRow<FarmerShareImg, HuntTarget>),
        {.rowHeight = cardRowHeight});
}

}  // namespace dov
