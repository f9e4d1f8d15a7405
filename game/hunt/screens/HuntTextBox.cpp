/*
 * Asks a question with two buttons and hands the choice to the caller. showSelection removes the
 * arrow and an earlier pair of buttons, keeps the callback in `answer`, and lets the new row rise
 * while each button fades in. A tap removes the row before it reports `left` or `right`.
 */
#include "game/hunt/screens/HuntTextBox.h"

#include "game/ui/FontUtils.h"
#include "game/ui/Kit.h"

namespace dov {
namespace {

constexpr Size buttonSize{234, 88};
constexpr float buttonGap = 20;
constexpr float buttonRise = 30;
constexpr float appearSeconds = 0.1f;
constexpr Color labelColor{253, 247, 225};
constexpr Color plainOutline{126, 75, 27};
constexpr int longLabel = 8;  // in characters
constexpr float roomForLabel = 230;

}  // namespace

void HuntTextBox::showSelection(const std::string& leftLabel, const std::string& rightLabel, Style style,
                                Answer answered) {
    hideArrow();
    hideMenu();
    answer = std::move(answered);
    buttons = kit::add(this, Menu::create(), {size().width / 2, 0});
    addButton(leftLabel, left, style);
    addButton(rightLabel, right, style);
    buttons->alignInRow(buttonGap);
    buttons->run(moveBy(appearSeconds, {0, buttonRise}).ease(ease::backOut));
}

void HuntTextBox::addButton(const std::string& label, BTN_SELECTION selection, Style style) {
    const bool isGreen = style == Style::green;
    const kit::Skin skin =
        kit::skins::button(isGreen ? "images/common_btn_green.png" : "images/hunt_event_btn_bg.png");
    const ref<MenuItemFile> button = kit::makeButton({skin, buttonSize}, "", [this, selection](MenuItem&) {
        hideMenu();
        // `answer` is emptied before the call, not after it, so the callback may ask the next
        // question through showSelection without losing the new answer.
        std::exchange(answer, nullptr)(selection);
    });
    if (label.ends_with("png")) {
        kit::pictureInMiddle(button, label);
    } else {
        const Color outline = isGreen ? kit::greenOutline : plainOutline;
        Label* const caption =
            kit::caption(button, label, buttonSize.center(),
                         {.size = 30, .outline = outline, .width = 3, .color = labelColor});
        // Eight characters or more get a smaller line height, a nudge upwards and a width of at
        // most 230, which keeps them within the button's 234.
        if (caption->letterCount() >= longLabel) {
            caption->setLineHeight(36);
            caption->setPosition(caption->position() + Vec2{0, 2});
            FontUtils::shrinkWidth(caption, roomForLabel);
        }
    }
    button->cascadeOpacityToAll();
    button->setOpacity(0);
    button->run(fadeIn(appearSeconds));
    buttons->add(button);
}

void HuntTextBox::hideMenu() {
    if (buttons) std::exchange(buttons, nullptr)->removeFromParent();
}

}  // namespace dov
