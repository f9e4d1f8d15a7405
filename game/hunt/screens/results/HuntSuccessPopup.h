#pragma once

#include "game/ui/GetPopupBase.h"

namespace dov {

class HuntTarget;
class Label;

/// The card of a catch, from a hunt or a trap: the animal with its name and weight, and its description or
/// its meat. Where it shows meat, the animal turns into it and the pieces fly into the storehouse. It pays
/// nothing; the catch is the player's already.
class HuntSuccessPopup : public Made<HuntSuccessPopup, GetPopupBase> {
  public:
    /// With a recipe it is the first catch of its kind, whose meat is shown only after the slaughter.
    enum PopupType {
        QuickHuntWithRecipe,
        QuickHunt,
        SlowHuntWithRecipe,
        SlowHunt,
        SlaughterMeat,
        TrapResult
    };

    /// `count` pieces of meat; the weight in hundredths of a kilogram.
    bool init(PopupType type, int targetId, int count, int weight, bool isBig);
    /// Unlike other cards it calls back as it begins to close, and sends no event.
    void showWithAnimation(std::function<void()> closed = {}) override;
    void close() override;

  protected:
    void didCloseAlert() override {}
    /// Replaces what the card says by the comment on the slaughter and the meat.
    void showMeatPage();
    /// Begins to turn the animal into its meat.
    void whiteOut();

    static constexpr Color lightBrown{171, 140, 114};
    /// All that the card says, on its panel.
    Node* content = nullptr;
    Sprite* titleLabel = nullptr;
    /// Null while the card shows no meat.
    NineSlice* meatFrame = nullptr;
    Label* meatLabel = nullptr;

  private:
    void addResultLine(int weight, bool isBig);
    void addDescription(Node* parent, Vec2 at);
    /// Centred on its position. It becomes the `meatFrame`.
    ref<Node> getMeatDetailLayer();
    static ref<Node> getSlaughterCommentLayer();
    void setupScrollView();
    void changeIntoMeat();
    void meatGetAnimation();
    void share() const;

    PopupType popupType = QuickHunt;
    const HuntTarget* target = nullptr;
    int meatCount = 0;
    Node* shadow = nullptr;
    std::function<void()> whenClosing;
};

}  // namespace dov
