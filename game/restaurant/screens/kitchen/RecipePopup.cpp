/*
 * Lists the recipes of the stove's genre in a paged grid, whose cells open the details of a dish.
 * init sets genre and pages, and closeAlert needs both to save the page. The popup stays open
 * behind the details until one of the two start events arrives or the player closes it.
 */
#include "game/restaurant/screens/kitchen/RecipePopup.h"

#include <algorithm>

#include "game/app/LocalizedString.h"
#include "game/restaurant/CookingItemManager.h"
#include "game/restaurant/Events.h"
#include "game/restaurant/RecipeManager.h"
#include "game/restaurant/Stove.h"
#include "game/restaurant/screens/kitchen/RecipeSprite.h"
#include "game/ui/Kit.h"
#include "game/ui/paging/PagedGrid.h"

namespace dov {
namespace {

constexpr Size panelSize{592, 798};
constexpr Vec2 panelRise{0, 17};
constexpr Vec2 titleAt{300, 757};
constexpr Vec2 subtitleAt{296, 694};
constexpr Vec2 pagesAt{10, 40};
constexpr Size pageSize{572, 698};
constexpr Vec2 firstCell{163, 475};
// The second row is lower, hence the negative y. Columns fall at 163 and 409 and rows at 475 and
// 161, which leaves 18 between cells 228 wide.
constexpr Vec2 cellStep{246, -314};
constexpr float arrowsY = 369;
constexpr Vec2 dotsAt{296, 30};
constexpr float closeY = -60;

}  // namespace

bool RecipePopup::init(Stove& stove) {
    if (!PopupBaseLayer::init()) return false;
    genre = stove.getCookingGenre();
    NineSlice* const panel =
        kit::panel(contentLayer, panelSize, kit::skins::likeMenu("images/cooking_select_bg.png"));
    panel->setPosition(visibleCenter + panelRise);
    // Without cookware for the genre the panel simply has no title.
    if (const CookingItem* cookware =
            CookingItemManager::getInstance()->getCookingItem(static_cast<int>(genre)))
        kit::title(panel, cookware->getCookingName(), titleAt, 36);
    kit::body(panel, LocalizedString("recipe_popup_title", "どの料理をつくるわん？"), subtitleAt, 24);
    kit::closeButton(panel, [this] { closeAlert(); }, closeY);

    std::vector<const Recipe*> recipes = RecipeManager::getInstance()->getRecipeWithGenre(genre);
    std::ranges::sort(recipes, std::greater(), &Recipe::getRecipeId);
    pages = kit::grid(panel, pagesAt,
                      {.page = pageSize, .slots = GridLayout::rows(firstCell, cellStep, 2, 2), .lazy = true});
    // Cells may be made lazily, after init has returned, so the list is captured by copy. The
    // stove is captured by reference and must outlive the popup.
    pages->fill(static_cast<int>(recipes.size()), [recipes, &stove](int index) {
        return RecipeSprite::create(*recipes[index]->getFood(), stove);
    });
    pages->addArrows(panel, {0, arrowsY}, {panelSize.width, arrowsY});
    pages->addDots(panel, dotsAt);
    pages->moveToPage(RecipeManager::getRecipePage(genre) + 1, false);

    on(events::startCooking, [this] { closeAlert(); });
    on(events::startCookingByShortcut, [this] { closeAlert(); });
    return true;
}

void RecipePopup::closeAlert() {
    // The close button and both events lead here; once closing has begun, further calls do nothing
    // and the page is not saved again.
    if (isClosing()) return;
    RecipeManager::saveRecipePage(genre, pages->getCurrentPage());
    PopupBaseLayer::closeAlert();
}

}  // namespace dov
