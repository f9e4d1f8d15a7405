#include "engine/scene/Layer.h"
#include "engine/text/Label.h"
#include "tests/bench/Frames.h"

namespace dov {
namespace {

/// Lines of 40 characters that change in each frame, so that all of them are laid out again.
class Page : public Made<Page, Layer> {
  public:
    bool init(int letters) {
        for (int line = 0; line < letters / 40; ++line) {
            lines.push_back(Label::create("", "fonts/rounded-x-mplus-1c-heavy.ttf", 15));
            lines.back()->setPosition(4, static_cast<float>(4 + line * 16));
            addChild(lines.back());
        }
        scheduleUpdate();
        return Layer::init();
    }
    void update(float) override {
        ++frame;
        for (const ref<Label>& line : lines)
            line->setText("森の猟師は犬と歩き、畑の野菜と川の魚で村の宿に夕食を作ります。" +
                          std::to_string(frame + 100000000));
    }

  private:
    std::vector<ref<Label>> lines;
    int frame = 0;
};

BENCH("letters-2000", bench::frame([] { return Scene::with<Page>(2000); }), bench::love("letters", 2000))

}  // namespace
}  // namespace dov
