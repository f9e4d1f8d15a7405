/*
 * Shows a name and a text, and reveals the text with a timer. `showText` hides the letters and
 * starts the timer, whose ticks show one letter after another until `showAllText` ends the reveal
 * and starts the blinking arrow. `touchEvent` cuts the reveal short or, once the text is complete,
 * hands control to the stored callback.
 */
#include "game/ui/talk/TextBox.h"

#include <algorithm>

#include "engine/scene/Timers.h"
#include "game/app/SoundManager.h"
#include "game/ui/Events.h"
#include "game/ui/Kit.h"

namespace dov {
namespace {

constexpr Rect boxCut{0, 0, 282, 116};
constexpr Rect boxCenter{144, 71, 2, 2};
constexpr Size boxSize{544, 320};
constexpr float textWidth = 450;
constexpr Vec2 nameAt{272, 280};
constexpr Vec2 textTop{272, 235};
constexpr Vec2 arrowAt{500, 44};

const char* const revealTimer = "TextShowingAnimation";
constexpr double letterSeconds = 0.05;
constexpr float blinkSeconds = 0.4f;

}  // namespace

bool TextBox::init(const std::string& background, const std::string& cursor) {
    if (!NineSlice::init(background, boxCut, boxCenter, boxSize)) return false;
    nameLabel = kit::text(this, "", nameAt, 30);
    textLabel = kit::text(this, "", textTop, 28);
    if (!nameLabel || !textLabel) return false;
    textLabel->setAnchor({0.5f, 1});
    textLabel->setBox({textWidth, 0});
    textLabel->setAlign(Align::left);
    arrow = kit::picture(this, cursor, arrowAt);
    hideArrow();
    return true;
}

void TextBox::showText(const std::string& name, const std::string& text, std::function<void()> next) {
    goOn = std::move(next);
    hideArrow();
    nameLabel->setText(name);
    textLabel->setText(text);
    const int lineBreaks = static_cast<int>(std::ranges::count(text, '\n'));
    // Each line adds a step: 40 letters wrapped into 3 lines without line breaks take 43 steps of
    // 0.05 seconds, and the last three ask for letters past the end.
    steps = textLabel->letterCount() - lineBreaks + textLabel->lineCount();
    // The whole text is laid out already, so the letters appear in their final places.
    for (int i = 0; i < textLabel->letterCount(); ++i) showLetter(i, false);
    nextLetter = 0;
    revealing = true;
    timers().every(revealTimer, letterSeconds, [this] { revealNextLetter(); });
}

void TextBox::showLetter(int index, bool visible) {
    if (Node* const letter = textLabel->letter(index)) letter->setVisible(visible);
}

void TextBox::revealNextLetter() {
    showLetter(nextLetter, true);
    if (++nextLetter >= steps) showAllText();
}

void TextBox::showAllText() {
    revealing = false;
    timers().cancel(revealTimer);
    for (int i = 0; i < textLabel->letterCount(); ++i) showLetter(i, true);
    showArrow();
}

void TextBox::touchEvent() {
    SoundManager::playSE("sounds/6_se_select.mp3");
    if (revealing) return showAllText();
    // The callback is taken out before it runs, because it may call `showText`, which stores the
    // next one; emptying `goOn` afterwards would lose that.
    if (const auto next = std::exchange(goOn, nullptr)) return next();
    events::huntTextBoxProc.send();
}

void TextBox::showArrow() {
    if (!arrow) return;
    // Without this, a second call would start another blink beside the first.
    arrow->stopAllActions();
    arrow->run(sequence(vanish(), delay(blinkSeconds), appear(), delay(blinkSeconds)).forever());
}

void TextBox::hideArrow() {
    if (!arrow) return;
    arrow->stopAllActions();
    arrow->setVisible(false);
}

void TextBox::clear() {
    hideArrow();
    nameLabel->setText("");
    textLabel->setText("");
}

}  // namespace dov
