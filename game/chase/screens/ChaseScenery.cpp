/*
 * Builds the ground, the road and four rows of trees, and scrolls road and trees with each step. A
 * fixed set of pictures serves the whole chase: build remembers them in roadTiles and trees, and
 * scroll moves each one and sends it ahead once it is past the left edge. The tree order is worked
 * out again after each scroll, since a tree that jumps ahead also lands higher.
 */
#include "game/chase/screens/ChaseScenery.h"

#include <algorithm>
#include <cmath>

#include "engine/base/Format.h"
#include "engine/scene/Director.h"
#include "game/chase/StageManager.h"
#include "game/ui/Kit.h"

namespace dov {
namespace {

constexpr int roadTileCount = 5;
constexpr int treesPerRow = 10;
// Wrapping sends a tree ahead by 10 * 180 = 1800, so a row stays evenly spaced only if the
// layout's item_interval is 180 too.
constexpr float treeSpacing = 180;

/// Converts a horizontal distance to an offset along the slanted road.
constexpr Vec2 uphill(float width) { return {width, width / 2}; }

/// Moves a piece of the scenery. Once it has passed `edge`, it reappears ahead by `round`.
Act slideAndWrap(Node* piece, float seconds, Vec2 distance, float edge, float round) {
    // The jump is added to the position reached, so an overshoot isn't lost. With road tiles 600
    // wide, one that stops at x = -650 moves by 3000 to 2350, and 1500 up, which keeps it on the
    // slope.
    return sequence(moveBy(seconds, distance), call([=] {
                        if (piece->position().x <= edge)
                            piece->setPosition(piece->position() + uphill(round));
                    }));
}

}  // namespace

std::string ChaseScenery::pictureOf(int stageType, const char* what) {
    return format("images/hunt_game_%d_%s.png", stageType, what);
}

void ChaseScenery::build(Node& field, Node& treeLayer, int stageType) {
    kit::picture(&field, pictureOf(stageType, "bg"), director().visibleCenter());
    auto places = StageManager::getStageObjectPosition(stageType);
    const Vec2 roadStart{0, std::trunc(places["road"].y)};
    for (int i = 0; i < roadTileCount; ++i) {
        Sprite* const tile = kit::picture(&field, pictureOf(stageType, "road"), {});
        tile->setAnchor({0, 0});
        tile->setPosition(roadStart + uphill(static_cast<float>(i) * tile->size().width));
        roadTiles.push_back(tile);
    }
    const float interval = std::trunc(places["item_interval"].x);
    for (const char* row : {"item1", "item2", "item4", "item3"}) {
        for (int i = 0; i < treesPerRow; ++i) {
            const Vec2 at = roadStart + places[row] + uphill(static_cast<float>(i) * interval);
            trees.push_back(kit::picture(&treeLayer, pictureOf(stageType, "item"), at));
        }
    }
    setTreeZIntex();
}

void ChaseScenery::scroll(float seconds, Vec2 distance) {
    for (Node* const tile : roadTiles) {
        const float width = tile->size().width;
        tile->run(slideAndWrap(tile, seconds, distance, -width, roadTileCount * width));
    }
    for (Node* const tree : trees) {
        const Act slide =
            slideAndWrap(tree, seconds, distance, -tree->size().width / 2, treesPerRow * treeSpacing);
        // Only the last tree carries the call, so the order is worked out once a step and not once
        // a tree.
        tree->run(tree == trees.back() ? sequence(slide, call([this] { setTreeZIntex(); })) : slide);
    }
}

/// Draws lower trees in front of higher ones.
void ChaseScenery::setTreeZIntex() {
    // The value falls as y rises: with a height of 1100, a tree at y = 0 gets 1100 and one at y =
    // 100 gets 1000. The lower bound of 1 keeps the divisor positive for trees far below the
    // screen.
    const float height = director().visibleSize().height;
    for (Node* const tree : trees)
        tree->setZ(static_cast<int>(height * 1000 / std::max(tree->position().y + 1000, 1.0f)));
}

}  // namespace dov
