#pragma once

#include "game/ui/GetPopupBase.h"

namespace dov {

class HuntTarget;
class Label;

/// The card of a catch, from a hunt or a trap: the animal with its description, its meat or both. When the
/// card shows the meat, the animal's picture turns into meat that flies to the storehouse. The meat is
/// already in stock.
class HuntSuccessPopup : public Made<HuntSuccessPopup, GetPopupBase> {
  public:
    /// The types `WithRecipe` are for the first catch of an animal, whose meat is shown only after the
    /// slaughter.
    enum PopupType {
        QuickHuntWithRecipe,
        QuickHunt,
        SlowHuntWithRecipe,
        SlowHunt,
        SlaughterMeat,
        TrapResult
    };

    /// `count` is the number of pieces of meat. `weight` is in hundredths of a kilogram.
    bool init(PopupType type, int targetId, int count, int weight, bool isBig);
    /// Unlike most cards, this one calls `closed` when it begins to close, and sends no event.
    void showWithAnimation(std::function<void()> closed = {}) override;
    void close() override;

  protected:
    void didCloseAlert() override {}
    /// Replaces the card's content with the comment on the slaughter and the meat.
    void showMeatPage();
    /// Begins to turn the animal into its meat.
    void whiteOut();

    static constexpr Color lightBrown{171, 140, 114};
    Node* content = nullptr;
    Sprite* titleLabel = nullptr;
    /// Null while the card shows no meat.
    NineSlice* meatFrame = nullptr;
    Label* meatLabel = nullptr;

  private:
    void addResultLine(int weight, bool isBig);
    void addDescription(Node* parent, Vec2 at);
    /// Creates the `meatFrame`, centred on the layer's position.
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
