#pragma once

#include "game/ui/PopupBaseLayer.h"

namespace dov {

class Character;
class Dog;
class NineSlice;
class Sprite;

/// The form of great news: chef and dog cheer over a large panel, on a warm ground, and it opens step by
/// step. A subclass gives `picture` its picture, fills `panel` and puts its heading into `titlePlate`; it may
/// hide whom it doesn't need. Only the OK button closes it, never the back key.
class GetPopupBase : public Made<GetPopupBase, PopupBaseLayer> {
  public:
    bool init();

    /// The callback follows when the card is gone.
    virtual void showWithAnimation(std::function<void()> closed = {});
    virtual void close();

  protected:
    /// So `show` and everything else that is there for popups does for cards, too.
    void showAnimation(std::function<void()> closed) final { showWithAnimation(std::move(closed)); }
    void closeAlert() final { close(); }
    void didCloseAlert() override;
    void backKey() final {}

    /// The middle of the free room above the panel.
    Vec2 stagePoint;
    NineSlice* panel = nullptr;
    Character* chef = nullptr;
    Dog* dog = nullptr;
    /// Stands on its lower edge. No picture yet.
    Sprite* picture = nullptr;
    Node* titlePlate = nullptr;
    Node* okButton = nullptr;

  private:
    void addStars();
    std::function<void()> whenGone;
};

}  // namespace dov
