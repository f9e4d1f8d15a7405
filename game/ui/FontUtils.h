#pragma once

namespace dov {

class BitmapLabel;
class Label;

/// Shrinks labels that are too large for their space. Call it after the text is set; a size never grows.
class FontUtils {
  public:
    static void shrinkWidth(Label* label, float maxWidth);
    static void shrinkWidthAndHeight(Label* label, float maxWidth, float maxHeight);
    /// Bitmap fonts are scaled, back to 1 when the text fits.
    static void shrinkWidthForBitmapFont(BitmapLabel* label, float maxWidth);
};

}  // namespace dov
