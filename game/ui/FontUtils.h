#pragma once

namespace dov {

class BitmapLabel;
class Label;

/// Shrinks labels that are too large for their space. Call it after the text is set. A font size never grows
/// again.
class FontUtils {
  public:
    static void shrinkWidth(Label* label, float maxWidth);
    static void shrinkWidthAndHeight(Label* label, float maxWidth, float maxHeight);
    /// Scales a label that is too wide; others get the scale 1.
    static void shrinkWidthForBitmapFont(BitmapLabel* label, float maxWidth);
};

}  // namespace dov
