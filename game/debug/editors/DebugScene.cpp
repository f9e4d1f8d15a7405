/*
 * Lists four editors. A small helper turns a name and an opening function into a row, and the row
 * draws its name in a cell of its own instead of using the normal label.
 */
#include "game/debug/editors/DebugScene.h"

#include "game/debug/editors/FoodDebugScene.h"
#include "game/debug/editors/JunkItemDebugScene.h"
#include "game/debug/editors/RecipeDebugScene.h"
#include "game/debug/editors/UserDataDebugScene.h"

namespace dov {

bool DebugScene::init() {
    const auto editor = [](const char* name, std::function<void()> open) {
        // Captures only the pointer to the name, so callers must pass text that outlives the row,
        // as the string literals below do.
        const auto label = [name] {
            ref<Node> cell = Node::create();
            debug::text(*cell, name, {25, DebugCell::middle}, {25, debug::fromLeft});
            return cell;
        };
        return DebugRow{.action = std::move(open), .cell = label};
    };
    return DebugListScene::init({
        editor("FoodDebugList", debug::opens<FoodDebugScene>()),
        editor("RecipeDebugList", debug::opens<RecipeDebugScene>()),
        editor("UserDataDebugList", debug::opens<UserDataDebugScene>()),
        editor("JunkItemDebugList", debug::opens<JunkItemDebugScene>()),
    });
}

}  // namespace dov
