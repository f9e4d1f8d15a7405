/*
 * Builds a test bench for CustomLabel. The text field and the sliders only store their values,
 * which rebuild turns into a new label when the update button is tapped. The alignment buttons act
 * on the current label at once.
 */
#include "game/debug/benches/DebugLabelScene.h"

#include <cmath>

#include "engine/widget/EditBox.h"
#include "engine/widget/Slider.h"
#include "game/app/LangManager.h"
#include "game/ui/CustomLabel.h"
#include "game/ui/Kit.h"

namespace dov {

bool DebugLabelScene::init() {
    if (!DebugScreen::init()) return false;
    // Positions follow from the field: a slider sits 50 below its caption, so captions 100 apart
    // leave room for both.
    const float fieldY = addField(addBackButton()->position().y);
    addSlider("行間隔", fieldY - 50, lineSpacing);
    addSlider("文字間隔", fieldY - 150, letterSpacing);

    const Node* above = addFlatButton({"更新", [this] { rebuild(); }}, visibleCenter + Vec2{0, 200});
    const auto across = [this](Align align) {
        return [this, align] {
            // There is no label until the first rebuild. The alignment isn't stored, so a rebuilt
            // label doesn't take it over.
            if (label) label->setHorizontalAlignment(align);
        };
    };
    const auto down = [this](VAlign align) {
        return [this, align] {
            if (label) label->setVerticalAlignment(align);
        };
    };
    const Button buttonRows[2][3] = {
        {{"左寄せ", across(Align::left)},
         {"中央せ", across(Align::center)},
         {"右寄せ", across(Align::right)}},
        {{"上寄せ", down(VAlign::top)},
         {"上下中央せ", down(VAlign::center)},
         {"下寄せ", down(VAlign::bottom)}},
    };
    for (const auto& row : buttonRows) {
        // Starts a row below the last button placed, which for the second row is the end of the
        // first.
        Vec2 at{visibleOrigin.x, above->position().y - above->size().height - 20};
        for (const Button& button : row) {
            // Puts the three buttons at a quarter, half and three quarters of the width.
            at.x += visibleSize.width / 4;
            above = addFlatButton(button, at);
        }
    }
    return true;
}

float DebugLabelScene::addField(float belowY) {
    constexpr Size size{400, 40};
    const EditBox::Look look{LangManager::getFontName(), 20, colors::white, "文字を入力してください"};
    EditBox* const field =
        kit::add(this, EditBox::create(size, nullptr, look), {visibleCenter.x, belowY - size.height});
    // A typed backslash followed by n becomes a line break.
    field->onEnded([this, field] { text = replaceString(field->text(), "\\n", "\n"); });
    return field->position().y;
}

void DebugLabelScene::addSlider(const std::string& name, float captionY, float& spacing) {
    constexpr float neutral = 50;
    Label* const caption = kit::text(this, name + "：0px", {visibleCenter.x, captionY}, 20, colors::white);
    // Holds a reference to a field of the scene, so the slider must not outlive the scene.
    const auto moved = [name, caption, &spacing](float percent) {
        // Percent 0 to 100 becomes -25 to 25 px in steps of a half: 73 gives 11.5.
        spacing = (std::round(percent) - neutral) * 0.5f;
        caption->setText(name + format("：%.1fpx", spacing));
    };
    const ref<Slider> slider = Slider::create("extensions/sliderTrack.png", "extensions/sliderProgress.png",
                                              "extensions/sliderThumb.png", moved);
    if (kit::add(this, slider, {visibleCenter.x, captionY - 50})) slider->setPercent(neutral);
}

void DebugLabelScene::rebuild() {
    if (label) label->removeFromParent();
    label = kit::add(
        this, CustomLabel::createWithTTF(text, LangManager::getFontName(), 30, letterSpacing, lineSpacing),
        visibleCenter);
    if (label)
        label->setDimensions(static_cast<int>(visibleSize.width), static_cast<int>(visibleSize.height));
}

std::string DebugLabelScene::replaceString(std::string text, const std::string& from, const std::string& to) {
    // The search goes on behind the inserted text, so a replacement that contains the pattern
    // isn't replaced again. The pattern must not be empty, or the loop wouldn't end.
    for (size_t at = text.find(from); at != std::string::npos; at = text.find(from, at + to.size()))
        text.replace(at, from.size(), to);
    return text;
}

}  // namespace dov
