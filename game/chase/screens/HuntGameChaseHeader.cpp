/*
 * Shows the remaining distance as the dog's place on a road picture, with the target waiting at
 * the right end. Both markers are children of the road, so their positions count from its left
 * edge.
 */
#include "game/chase/screens/HuntGameChaseHeader.h"

#include <algorithm>
#include <cmath>

#include "engine/base/Format.h"
#include "engine/scene/Director.h"
#include "game/ui/Kit.h"

namespace dov {
namespace {

constexpr Vec2 roadPlace{521, 972};

}  // namespace

bool HuntGameChaseHeader::init(int targetId, int greatestDistance) {
    if (!Layer::init()) return false;
    // At least 1, because `move` divides by it.
    maxDistance = std::max(greatestDistance, 1);
    road = kit::picture(this, "images/hunt_game_distance_road.png", roadPlace);
    const auto addMarker = [this](const std::string& file, float x) {
        Sprite* const marker = kit::picture(road, file, {x, road->size().height / 2});
        marker->setAnchor({0.5f, 0});
        return marker;
    };
    targetMarker = addMarker(format("images/illust_hunttarget_xs_%d.png", targetId), road->size().width);
    dogMarker = addMarker("images/hunt_game_distance_dog.png", 0);
    return true;
}

void HuntGameChaseHeader::move(int distance) {
    // With a greatest distance of 200 and 50 left, `closed` is 0.75, so on a road 400 wide the dog
    // goes to 300. A distance above the greatest would give a negative place, which the next line
    // raises to 0.
    const float closed = 1 - static_cast<float>(distance) / static_cast<float>(maxDistance);
    const float x = std::max(std::trunc(road->size().width * closed), 0.0f);
    dogMarker->run(moveTo(0.05f, {x, road->size().height / 2}));
}

void HuntGameChaseHeader::runaway() {
    const float edge = director().visibleOrigin().x + director().visibleSize().width;
    targetMarker->run(moveTo(1, {edge + targetMarker->size().width, targetMarker->position().y}));
}

}  // namespace dov
