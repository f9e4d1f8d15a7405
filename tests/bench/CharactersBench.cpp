/*
 * Measures the game's own share of a frame with 200 animated figures. Crowd fills a grid once, and
 * the walking animations then give each frame its work.
 */
#include "engine/base/Format.h"
#include "engine/scene/Layer.h"
#include "game/ui/characters/SACBase.h"
#include "tests/bench/Frames.h"

namespace dov {
namespace {

/// Characters of the stories, chefs and dogs with their shadows, all walking.
class Crowd : public Made<Crowd, Layer> {
  public:
    bool init(int count) {
        constexpr int inRow = 20;
        constexpr int characters = 11;
        for (int i = 0; i < count; ++i) {
            // The kinds repeat every 13 figures: 0 and 1 take the common files, 2 to 12 the
            // numbered ones from 1 to 11. Figure 15 has who = 2 and so gets character_main_1.
            const int who = i % (characters + 2);
            const ref<SACBase> figure =
                who == 0
                    ? SACBase::create("animation/sac/Character_common.sam", "json/swf/character_1001.json")
                : who == 1 ? SACBase::create("animation/sac/Dog_common.sam", "json/swf/character_1002.json")
                           : SACBase::create(format("animation/sac/character_main_%d.sam", who - 1),
                                             format("json/swf/character_%d.json", who - 1));
            if (!figure) return false;
            figure->setScale(0.4f);
            // 200 figures make ten rows, from 60 to 735 in height.
            const int row = i / inRow;
            figure->setPosition(static_cast<float>(30 + i % inRow * 30), static_cast<float>(60 + row * 75));
            figure->setFlippedX(i % 2 == 0);
            figure->playSection("walk", true);
            addChild(figure);
        }
        return Layer::init();
    }
};

BENCH("characters-200", bench::ownShare([] { return Scene::with<Crowd>(200); }), 4.0)

}  // namespace
}  // namespace dov
