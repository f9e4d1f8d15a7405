/*
 * Fits labels into a space by multiplying their size by the limit over the measured extent. Plain
 * labels get a smaller font size, while bitmap labels get a scale that is worked out anew at each
 * call. The text is logged before anything is measured.
 */
#include "game/ui/FontUtils.h"

#include <algorithm>

#include "engine/text/BitmapLabel.h"
#include "engine/text/Label.h"
#include "game/app/CrashlyticsUtils.h"

namespace dov {
namespace {

/// Logs the text for crash reports, to find texts that break a screen.
void leaveTrace(const std::string& operation, const std::string& text) {
    CrashlyticsUtils::setLog("In " + operation);
    CrashlyticsUtils::setLog(operation + ": " + text);
}

}  // namespace

void FontUtils::shrinkWidth(Label* label, float maxWidth) {
    leaveTrace("FontUtils::shrinkWidth", label->text());
    const float width = label->bounds().width;
    // A label 400 wide at size 30 with a limit of 300 gets the size 22.5.
    if (width > maxWidth) label->setFontSize(label->fontSize() * maxWidth / width);
}

void FontUtils::shrinkWidthAndHeight(Label* label, float maxWidth, float maxHeight) {
    leaveTrace("FontUtils::shrinkWidthAndHeight", label->text());
    const Size size = label->bounds().size();
    if (size.width <= maxWidth && size.height <= maxHeight) return;
    // At least one side is too large here, so the smaller ratio is below 1. For 200 by 100 in a
    // space of 100 by 80, the ratios are 0.5 and 0.8, and 0.5 is used.
    label->setFontSize(label->fontSize() * std::min(maxWidth / size.width, maxHeight / size.height));
}

void FontUtils::shrinkWidthForBitmapFont(BitmapLabel* label, float maxWidth) {
    leaveTrace("FontUtils::shrinkWidthForBitmapFont", label->text());
    const float width = label->size().width;
    // Replaces the label's earlier scale, so a scale set by the caller is lost.
    label->setScale(width > maxWidth ? maxWidth / width : 1);
}

}  // namespace dov
