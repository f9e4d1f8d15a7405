/*
 * Shows one player value with its controls: a stepper, or pairs of step buttons if the value has
 * steps. Both lead to change, which limits the number, writes it through the value's own function
 * and reads it back for the text.
 */
#include "game/debug/editors/UserDataDebugCell.h"

#include <algorithm>
#include <climits>

#include "game/core/UserData.h"
#include "game/ui/FontUtils.h"
#include "game/ui/Kit.h"

namespace dov {

bool UserDataDebugCell::init(const UserDataDebugScene::UserDataType& shown) {
    constexpr float labelX = 25;
    constexpr float halfStepper = 80;
    value = shown;
    ownNum = addText(ownedText(current()), width() - 200, 195);
    ownNum->setName("ownNum");
    // The left edge of the controls; the name's box ends 5 units before it.
    float controlsX = width() / 2 - halfStepper;
    if (value.steps.empty()) {
        addStepper(width() / 2, 1.3f, value.range, current(), [this](int wanted) { change(wanted); });
    } else {
        controlsX = addStepButtons();
    }
    Label* const name = addText(value.label, labelX);
    name->setBox({controlsX - labelX - 5, 0});
    name->setAlign(Align::left);
    FontUtils::shrinkWidthAndHeight(name, name->size().width, 2 * middle);
    return true;
}

float UserDataDebugCell::addStepButtons() {
    constexpr float gap = 20;
    // A narrow screen has no room for buttons of full size beside the value.
    const float scale = width() < 800 ? 0.7f : 1;
    const auto addButton = [&](int step, Vec2 at) {
        // Adds in 64 bits, because a value near INT_MAX plus a step would overflow an int; change
        // then clamps the sum.
        const auto tapped = [this, step] { change(int64_t{current()} + step); };
        // A negative number prints its own sign, so only a positive step needs one added.
        const std::string words = format(step > 0 ? "+%d" : "%d", step);
        MenuItem* const button =
            kit::addItem(this, debug::textItem(words, tapped, 25 * scale, colors::black), at);
        button->setAnchor(debug::fromRight);
        return button->size().width;
    };
    // Buttons are placed by their right edge. On a width of 1000 the first ends at 380; if it is
    // 40 wide, it begins at 340 and the next one ends at 380 + 40 + 20 = 440.
    float x = width() / 2 - 120;
    float begin = x;
    for (const int step : value.steps) {
        const float buttonWidth = addButton(step, {x, 70});
        addButton(-step, {x, 30});
        begin = std::min(begin, x - buttonWidth);
        x += buttonWidth + gap * scale;
    }
    return begin;
}

int UserDataDebugCell::current() const { return value.read(*UserData::getInstance()); }

// Keeps the result within 0 and INT_MAX: at 50, the button for -100 asks for -50 and writes 0.
void UserDataDebugCell::change(int64_t wanted) {
    value.write(*UserData::getInstance(), static_cast<int>(std::clamp<int64_t>(wanted, 0, INT_MAX)));
    ownNum->setText(ownedText(current()));
    // The new number may have more digits, so it is fitted again to the width that init gave it.
    FontUtils::shrinkWidth(ownNum, 195);
}

}  // namespace dov
