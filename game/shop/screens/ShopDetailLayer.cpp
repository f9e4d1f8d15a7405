/*
 * Builds the popup for one shelf and fills its pages with cells. Both ways of opening it end in
 * initWithShopType, which takes the slots of a page and so fixes how many cells it holds.
 * setShopSprites fetches the goods and runs again at each shopRefresh event.
 */
#include "game/shop/screens/ShopDetailLayer.h"

#include "game/shop/Events.h"
#include "game/shop/ShopManager.h"
#include "game/shop/screens/ShopFamilies.h"
#include "game/shop/screens/cells/ShopSprite.h"
#include "game/ui/ExplainOnce.h"
#include "game/ui/Kit.h"
#include "game/ui/paging/PagedGrid.h"

namespace dov {
namespace {

constexpr kit::Skin panelSkin{"images/shop_popup_bg.png", {0, 0, 273, 126}, {139, 79, 2, 2}};
constexpr Size panelSize{580, 798};
constexpr float panelY = 586;
constexpr Vec2 titleAt{290, 757};
constexpr Vec2 subtitleAt{291, 694};
constexpr Size pageSize{560, 620};
constexpr Vec2 pagesAt{10, 55};
// With slotStep this gives columns at 156 and 404 and rows at 460 and 153.
constexpr Vec2 firstSlot{156, 460};
constexpr Vec2 slotStep{248, -307};
constexpr Vec2 previousAt{6, 371};
constexpr Vec2 nextAt{574, 371};
constexpr Vec2 dotsAt{290, 25};
constexpr float closeY = -60;

// A shelf without an entry here opens without a lesson.
constexpr std::pair<ShopType, TutorialManager::TutorialStatus> lessons[] = {
    {ShopTypeHunt, TutorialManager::huntItemLevels},
    {ShopTypeTrap, TutorialManager::trapLevels},
    {ShopTypeCooking, TutorialManager::cookwareLevels},
    {ShopTypeCostume, TutorialManager::costumeShop},
};

}  // namespace

bool ShopDetailLayer::init(ShopType shelf) {
    return initWithShopType(shelf, GridLayout::rows(firstSlot, slotStep, 2, 2));
}

bool ShopDetailLayer::initWithShopType(ShopType shelf, std::vector<Vec2> slots) {
    if (!PopupBaseLayer::init()) return false;
    // Must be set before setShopSprites, getShelfWords and didShownAlert use it.
    type = shelf;
    ShopManager::setNewItemFlag(type, false);

    Node* const panel = kit::nineSlice(contentLayer, panelSkin, panelSize, {visibleCenter.x, panelY});
    const ShelfWords words = getShelfWords(type);
    kit::title(panel, words.pageTitle, titleAt, 34);
    kit::text(panel, words.pageDesc, subtitleAt, {.size = 24, .maxWidth = pageSize.width - 50});
    pages = kit::grid(panel, pagesAt, {pageSize, std::move(slots)});
    setShopSprites();
    pages->addArrows(panel, previousAt, nextAt);
    pages->addDots(panel, dotsAt);
    kit::closeButton(panel, [this] { closeAlert(); }, closeY);
    on(events::shopRefresh, [this] { setShopSprites(); });
    return true;
}

void ShopDetailLayer::setShopSprites() {
    ShopManager& shop = *ShopManager::getInstance();
    // The manager is shared and keeps a current shelf, so the shelf is selected before each
    // request for goods.
    shop.setShopType(type);
    const std::vector<const ShopContent*> goods = shop.getAllResources();
    // The lambda copies the vector of pointers, so it doesn't depend on this function's local. The
    // goods themselves aren't copied.
    pages->fill(static_cast<int>(goods.size()), [goods](int index) { return getShopSprite(*goods[index]); });
}

void ShopDetailLayer::didShownAlert() {
    for (const auto& [shelf, lesson] : lessons)
        if (shelf == type) explainOnce(lesson, contentLayer);
}

}  // namespace dov
