/*
 * Shows a card with a title, a text and two buttons, and passes the choice to a callback. The
 * buttons and the back key all lead to answer, which reports at most one choice and removes the
 * panel.
 */
#include "desktop/QuestionPanel.h"

#include "engine/scene/Director.h"
#include "game/ui/Kit.h"

namespace dov {
namespace {

constexpr Color shade{40, 24, 8, 235};
constexpr Color paper{255, 246, 222};
constexpr Color yesColor{40, 130, 190};
constexpr Color noColor{140, 130, 115};
constexpr Size cardSize{560, 380};
constexpr Vec2 titlePlace{280, 315};
constexpr Vec2 bodyPlace{280, 205};
constexpr Size buttonSize{230, 80};
// The buttons fill the card's width evenly: 35 + 230, a gap of 30, then 230 + 35, which makes 560.
constexpr Vec2 noCorner{35, 35};
constexpr Vec2 yesCorner{295, 35};

}  // namespace

void QuestionPanel::show(const Texts& texts, Answer answered) {
    director().overlay().addChild(create(texts, std::move(answered)));
}

bool QuestionPanel::init(const Texts& texts, Answer answered) {
    if (!ColorLayer::init(shade)) return false;
    callback = std::move(answered);
    const ref<ColorLayer> card = ColorLayer::create(paper, cardSize);
    card->setPosition(director().visibleCenter() - cardSize.center());
    addChild(card);
    kit::title(card, texts.title, titlePlace, 40);
    kit::body(card, texts.body, bodyPlace);
    addButton(*card, "やめる", false);
    addButton(*card, texts.yes, true);
    onKey([this](Key key) {
        if (key == Key::back) answer(false);
    });
    return true;
}

void QuestionPanel::addButton(Node& card, const std::string& caption, bool isYes) {
    const ref<ColorLayer> button = ColorLayer::create(isYes ? yesColor : noColor, buttonSize);
    button->setPosition(isYes ? yesCorner : noCorner);
    card.addChild(button);
    kit::text(button, caption, buttonSize.center(), 30, colors::white);
    // Converts the touch to the button's own coordinates, so the test holds wherever the card
    // lies. The button stores this function, so a plain pointer is captured; a ref would make the
    // button keep itself alive.
    const auto isOnButton = [area = button.get()](const Touch& touch) {
        return Rect({0, 0}, buttonSize).contains(touch.in(*area));
    };
    button->touch().began = isOnButton;
    button->touch().ended = [this, isOnButton, isYes](const Touch& touch) {
        // The touch must also end on the button, so sliding off before letting go chooses nothing.
        if (isOnButton(touch)) answer(isYes);
    };
}

void QuestionPanel::answer(bool isYes) {
    // callback is emptied before the call, so another answer during it isn't reported.
    if (const Answer answered = std::exchange(callback, {})) answered(isYes);
    removeFromParent();
}

}  // namespace dov
