/*
 * Holds the walk and the floating words that both figures use. Each works on the figure it is
 * given and keeps nothing between calls.
 */
#include "game/dog/screens/HomeFigure.h"

#include "game/core/RandManager.h"
#include "game/ui/Kit.h"
#include "game/ui/characters/SACBase.h"

namespace dov {

void homeFigure::stroll(SACBase& figure, const std::array<Vec2, 2>& spots, float seconds,
                        std::function<void()> arrived) {
    const int drawn = RandManager::getInstance()->generate(0, 100) % 2;
    // A distance below 1 counts as standing there. A figure on spot 0 that draws 0 goes to spot 1
    // - 0 = 1, so it never walks on the spot.
    const bool isThere = (spots[drawn] - figure.position()).length() < 1;
    const Vec2 spot = spots[isThere ? 1 - drawn : drawn];
    figure.setFlippedX(spot.x > figure.position().x);
    figure.playSection("walk", true);
    figure.run(sequence(moveTo(seconds, spot), call(std::move(arrived))));
}

void homeFigure::say(SACBase& figure, const std::string& picture) {
    Sprite* const words =
        kit::picture(&figure, picture, {figure.size().width / 2, figure.size().height - 40});
    words->setOpacity(0);
    words->run(sequence(together(fadeIn(0.1f), moveBy(0.4f, {0, 50}).ease(ease::sineOut)), delay(0.3f),
                        fadeOut(0.2f), removeSelf()));
}

}  // namespace dov
