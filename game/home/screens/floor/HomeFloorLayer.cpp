/*
 * Lays out and throws item sprites on the home's ground. putHomeFloorItem rebuilds the layer from
 * two saved tables, while the throwing methods only add sprites, at landing places drawn at random
 * inside fixed areas. Dog finds and gifts go through throwInTurn, which starts them 0.1 s apart
 * with an action on the layer; fever items skip it and set off together. As that action belongs to
 * the layer, stopping the layer's actions cancels the throws that haven't started.
 */
#include "game/home/screens/floor/HomeFloorLayer.h"

#include <algorithm>

#include "engine/scene/Director.h"
#include "game/core/RandManager.h"
#include "game/dog/DogAutoBonusManager.h"
#include "game/home/HomeFloorItem.h"
#include "game/home/HomeItemCommiter.h"
#include "game/home/screens/floor/HomeItem.h"

namespace dov {
namespace {

constexpr Vec2 firstPlace{-93, -200};  // from the middle of the screen
constexpr Vec2 rowSpacing{37, -30};
constexpr Vec2 throwSpacing{30, -30};
constexpr int itemsInRow = 10;

// Where the first thrown item lands, or in a fever each one: x from the middle of the screen, y in the scene.
constexpr Rect fetchedArea{-50, 300, 150, 50};
constexpr Rect feverArea{-130, 250, 330, 100};
constexpr Rect giftArea{-150, 300, 150, 50};

// For fetchedArea, x lies between 50 left and 100 right of the middle (-50 + 150), and y between
// 300 and 350.
Vec2 anywhereIn(const Rect& area) {
    RandManager& random = *RandManager::getInstance();
    const float x = random.generate(area.x, area.right());
    return {director().visibleCenter().x + x, random.generate(area.y, area.top())};
}

// Offset of an item from the first place. With rowSpacing, index 23 is column 3 of row 2: {3 * 37,
// 2 * -30} = {111, -60}.
Vec2 inRows(int index, Vec2 spacing) {
    const int row = index / itemsInRow;
    return {spacing.x * static_cast<float>(index % itemsInRow), spacing.y * static_cast<float>(row)};
}

}  // namespace

void HomeFloorLayer::putHomeFloorItem() {
    stopAllActions();  // cancels pending throws
    // Goes through a copy, because removeFromParent changes the list of children during the loop.
    // Children that are not a HomeItem stay.
    for (const ref<Node>& child : std::vector(children())) {
        if (dynamic_cast<HomeItem*>(child.get())) child->removeFromParent();
    }
    HomeItemCommiter& pickedUp = *HomeItemCommiter::getInstance();
    // Pending pickups are settled, by commit or else by reset, before the saved tables are read
    // below.
    if (!pickedUp.commit()) pickedUp.reset();
    pickedUp.refreshWallet();  // for dia whose flight to the wallet was cancelled

    // Runs on across both tables, so the second one continues the rows where the first stopped.
    int count = 0;
    const auto layOut = [&](const FloorItems& table, HomeItem::HomeItemType type) {
        for (const auto& [id, num] : table.getHomeItems()) {
            for (int i = 0; i < num; ++i) {
                const ref<HomeItem> item = HomeItem::create(id, type);
                // Leaves only the innermost loop: the other copies of this id are skipped and the
                // next id follows. No gap is left, as count hasn't advanced.
                if (!item) break;
                item->setPosition(director().visibleCenter() + firstPlace + inRows(count++, rowSpacing));
                addChild(item);
            }
        }
    };
    layOut(*DogAutoBonusManager::getInstance(), HomeItem::DogAutoBonus);
    layOut(HomeFloorItem(), HomeItem::FloorItem);
}

void HomeFloorLayer::putDogPickedItems(HomeItemId item, Vec2 dogPlace) {
    const Vec2 first = anywhereIn(fetchedArea);
    std::vector<Throw> throws;
    // A negative number would turn into a huge size here; the loop below throws nothing for it.
    throws.reserve(std::max(0, item.num));
    for (int i = 0; i < item.num; ++i) throws.push_back({item.id, first + Vec2{throwSpacing.x * i, 0}});
    throwInTurn(dogPlace, throws);
}

void HomeFloorLayer::throwFoodForFever(HomeItemId item, const std::function<void()>& landed) {
    const Vec2 outside{director().visibleOrigin().x + director().visibleSize().width + 300,
                       director().visibleCenter().y};
    // Only the first item carries the callback, so `landed` runs at most once. It isn't called
    // when num is 0 or that item's sprite can't be created.
    for (int i = 0; i < item.num; ++i)
        throwItem(outside, {item.id, anywhereIn(feverArea)}, i == 0 ? landed : nullptr);
}

void HomeFloorLayer::throwGifts(Vec2 boxPlace, const std::map<int, int>& foods) {
    const Vec2 first = anywhereIn(giftArea);
    std::vector<Throw> throws;
    for (const auto& [food, count] : foods) {
        // The number of throws so far serves as the index, so different foods share the rows
        // without gaps. With 7 of one food and 5 of another, the last two start the second row.
        for (int i = 0; i < count; ++i)
            throws.push_back({food, first + inRows(static_cast<int>(throws.size()), throwSpacing)});
    }
    throwInTurn(boxPlace, throws);
}

void HomeFloorLayer::throwInTurn(Vec2 from, const std::vector<Throw>& throws) {
    constexpr float pause = 0.1f;
    std::vector<Act> steps;
    for (const Throw& next : throws) {
        // Copies `from` and `next`, since the step runs after this method has returned.
        steps.push_back(call([this, from, next] { throwItem(from, next); }));
        steps.push_back(delay(pause));
    }
    if (!steps.empty()) run(sequence(std::move(steps)));
}

void HomeFloorLayer::throwItem(Vec2 from, const Throw& what, const std::function<void()>& landed) {
    constexpr float seconds = 0.8f;
    const ref<HomeItem> item = HomeItem::create(what.itemId, HomeItem::FloorItem);
    if (!item) return;
    item->setPosition(from);
    addChild(item);
    const Act flight = together(jumpTo(seconds, what.to, 150, 1), rotateBy(seconds, 360));
    item->run(landed ? sequence(flight, call(landed)) : flight);
}

}  // namespace dov
