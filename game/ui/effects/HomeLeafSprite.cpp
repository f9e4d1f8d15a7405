/*
 * Plays a flight that is read from a JSON file: the curves of the path run one after another while
 * the leaf spins, and the last step removes the leaf.
 */
#include "game/ui/effects/HomeLeafSprite.h"

#include "engine/base/Format.h"
#include "game/core/RandManager.h"
#include "game/core/tables/Layout.h"

namespace dov {

bool HomeLeafSprite::init(int kind) { return Sprite::init(format("images/home_fluttering_%d.png", kind)); }

void HomeLeafSprite::startAnimation() {
    constexpr int paths = 13;
    constexpr float curveSeconds = 1;
    RandManager& random = *RandManager::getInstance();
    // The remainder gives file numbers from 0 to 12.
    const Property path =
        layout::read(format("json/line/line_fluttering_%d.json", random.generate(0, 100) % paths));
    setPosition(layout::point(path["start_position"]));
    std::vector<Act> flight;
    for (const Property& curve : path["bezier_data"].list()) {
        flight.push_back(bezierTo(curveSeconds, layout::point(curve["control_point_1"]),
                                  layout::point(curve["control_point_2"]),
                                  layout::point(curve["end_position"])));
    }
    // Taken before `removeSelf` is appended, so that only curves count: four curves make a spin of
    // 4 seconds.
    const float length = curveSeconds * static_cast<float>(flight.size());
    flight.push_back(removeSelf());
    setRotation(static_cast<float>(random.generate(0, 180)));
    // Runs beside the flight as an action of its own, so the spin goes on across the joints
    // between curves.
    run(rotateBy(length, static_cast<float>(random.generate(180, 270))));
    run(sequence(std::move(flight)));
}

}  // namespace dov
