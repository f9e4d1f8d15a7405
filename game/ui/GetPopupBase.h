#pragma once

#include <string>

#include "game/ui/PopupBaseLayer.h"

namespace dov {

class Character;
class Dog;
class NineSlice;
class Sprite;

/// The base of the large reward cards, which open step by step: chef and dog cheer over a large panel on a
/// warm background. A subclass sets the picture of `picture`, fills `panel` and adds its ribbon; it can hide
/// chef or dog. Children of the card itself with a z of 2 or more are in front of everything else. The card
/// ignores the back key.
class GetPopupBase : public Made<GetPopupBase, PopupBaseLayer> {
  public:
    bool init();

    /// The callback runs when the card has closed. Some subclasses call it when the card begins to close.
    virtual void showWithAnimation(std::function<void()> closed = {});
    virtual void close();

    static constexpr Color groundColor{255, 222, 126};
    static constexpr int groundOpacity = 216;
    /// A box for rewards, with a picture as the caption on its upper edge.
    static NineSlice* addRewardBox(Node* parent, const std::string& captionFile, Size size, Vec2 at);

  protected:
    /// The first two forward to the card's own animations, so `show` and the rest of a popup's interface work
    /// for cards.
    void showAnimation(std::function<void()> closed) final { showWithAnimation(std::move(closed)); }
    void closeAlert() final { close(); }
    void didCloseAlert() override;
    void backKey() final {}

    /// Adds the heading on the panel's upper edge as `titlePlate`: a ribbon with a picture of its words.
    /// Returns that picture.
    Sprite* addRibbon(const char* ribbonFile, const std::string& wordsFile);

    /// The middle of the free space above the panel.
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
