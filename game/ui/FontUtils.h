#pragma once

namespace dov {

class BitmapLabel;
class Label;

/// Keeps texts inside the room that a screen gives them. Call it after the text is set; a size never grows.
class FontUtils {
  public:
    static void shrinkWidth(Label* label, float maxWidth);
    static void shrinkWidthAndHeight(Label* label, float maxWidth, float maxHeight);
    /// Bitmap fonts are scaled, back to 1 when the text fits.
    static void shrinkWidthForBitmapFont(BitmapLabel* label, float maxWidth);
};

}  // namespace dov
