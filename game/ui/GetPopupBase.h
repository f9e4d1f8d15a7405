#pragma once

#include <string>

#include "game/ui/PopupBaseLayer.h"

namespace dov {

class Character;
class Dog;
class NineSlice;
class Sprite;

/// The base of the large reward cards: chef and dog cheer over a large panel, on a warm ground, and it opens
/// step by step. A subclass gives `picture` its picture, fills `panel` and adds its ribbon; it may hide chef
/// or dog. What it adds to the card itself, at z 2 or above, lies in front of all that and fades with it.
/// Only the OK button closes it, never the back key.
class GetPopupBase : public Made<GetPopupBase, PopupBaseLayer> {
  public:
    bool init();

    /// The callback follows when the card is gone.
    virtual void showWithAnimation(std::function<void()> closed = {});
    virtual void close();

    static constexpr Color groundColor{255, 222, 126};
    static constexpr int groundOpacity = 216;
    /// The box that rewards stand in, with a picture as the caption on its upper edge.
    static NineSlice* addRewardBox(Node* parent, const std::string& captionFile, Size size, Vec2 at);

  protected:
    /// These forward to the card's own animations, so `show` and the rest of a popup's interface work for
    /// cards.
    void showAnimation(std::function<void()> closed) final { showWithAnimation(std::move(closed)); }
    void closeAlert() final { close(); }
    void didCloseAlert() override;
    void backKey() final {}

    /// The heading on the panel's upper edge, which becomes `titlePlate`: a ribbon with a picture of its
    /// words.
    /// Returns that picture.
    Sprite* addRibbon(const char* ribbonFile, const std::string& wordsFile);

    /// The middle of the free room above the panel.
    Vec2 stagePoint;
    NineSlice* panel = nullptr;
    Character* chef = nullptr;
    Dog* dog = nullptr;
    /// Anchored at its lower edge; empty until a subclass sets its picture.
    Sprite* picture = nullptr;
    Node* stars = nullptr;
    Node* titlePlate = nullptr;
    Node* okButton = nullptr;

  private:
    void addStars();
    std::function<void()> whenGone;
};

}  // namespace dov
