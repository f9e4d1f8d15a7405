/*
 * Builds the panel that presents a new recipe: title, dish, name, message and OK button. The
 * public init supplies the usual texts and layout, while a subclass passes its own to the
 * protected one. The heading parts hang from the panel's upper edge, and the message box and
 * button are placed from the lower edge, so panels of different heights share one routine.
 */
#include "game/restaurant/screens/rewards/RecipeGetPopup.h"

#include "game/app/LocalizedString.h"
#include "game/app/SoundManager.h"
#include "game/core/Foods.h"
#include "game/restaurant/RecipeManager.h"
#include "game/ui/FoodPicture.h"

namespace dov {
namespace {

constexpr kit::Skin panelSkin{"images/common_bonuspopup_getrecipe_bg.png", {0, 0, 205, 125}, {105, 78, 2, 2}};
constexpr float width = 512;
// Offsets from the middle of the panel's upper edge
constexpr Vec2 titleAt{0, -42};
constexpr Vec2 nameAt{0, -132};
constexpr Vec2 dishAt{0, -257};
constexpr Vec2 floorAt{0, -304};

constexpr float dishScale = 250.f / 300;
constexpr float boxWidth = 406;

}  // namespace

bool RecipeGetPopup::init(int recipeId, const std::string& title) {
    return init(
        recipeId, title.empty() ? LocalizedString("recipe_get_popup_title", "レシピをGET！") : title,
        LocalizedString("recipe_get_popup_desc", "新しいレシピをGETわん！\nレストランで早速料理わん！"),
        {.height = 690, .boxHeight = 130, .boxY = 222, .okY = 84});
}

bool RecipeGetPopup::init(int recipeId, const std::string& title, const std::string& message,
                          const Layout& layout) {
    const Recipe* const recipe = RecipeManager::getInstance()->getRecipe(recipeId);
    // Checked before the sound, so a refused recipe makes no noise.
    if (!recipe || !PopupBaseLayer::init()) return false;
    SoundManager::playSE("sounds/16_se_bonus.mp3");

    panel = kit::panel(contentLayer, {width, layout.height}, panelSkin);
    // For the usual height of 690 this is (256, 690), which puts the title at (256, 648) and the
    // dish at (256, 433).
    const Vec2 top{width / 2, layout.height};
    kit::title(panel, title, top + titleAt, 32);
    kit::picture(panel, "images/common_bonuspopup_getrecipe_floor.png", top + floorAt);
    // A recipe without a dish still gets its popup, just without the picture.
    if (const Foods* dish = recipe->getFood())
        kit::food(panel, dish->getId(), top + dishAt, kit::FoodSize::large, dishScale);
    kit::text(panel, recipe->getName(), top + nameAt, {.size = 28, .maxWidth = 460});

    Node* const box = kit::nineSlice(panel, kit::skins::box("images/common_bonuspopup_getrecipe_bg_item.png"),
                                     {boxWidth, layout.boxHeight}, {width / 2, layout.boxY});
    kit::body(box, message, box->size().center());
    kit::okButton(panel, {width / 2, layout.okY}, [this] { closeAlert(); }, kit::green(422, 32));
    return true;
}

}  // namespace dov
