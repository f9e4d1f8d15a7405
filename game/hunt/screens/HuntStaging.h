#pragma once

#include <functional>

#include "engine/io/PropertyList.h"
#include "engine/scene/Layer.h"

namespace dov {

class HuntTarget;
class HuntTextBalloon;
class SACBase;
class Sprite;

/// The picture of a hunt and all that moves in it: the place, chef and dog, the bushes, and whoever comes out
/// of them. It decides nothing: HuntScene says what happens, and hears when it is over.
class HuntStaging final : public Made<HuntStaging, Layer> {
  public:
    using Done = std::function<void()>;

    bool init(int mapId);
    SACBase& chef() const { return *chefFigure; }
    SACBase& dog() const { return *dogFigure; }

    // The search
    /// Chef and dog vanish, and the bushes begin to rustle.
    void hideParty();
    /// They look out of their hiding place.
    void showSmallCharas();
    void showGasaGasaForResult(Done done);
    void hideBalloon();
    /// They come back to where they stood.
    void moveCharasToFront(Done done);

    // What it finds
    /// The call follows when the animal has been seen for a moment.
    void showHuntTarget(const HuntTarget& animal, bool isKingSize, Done done);
    void showKingSizeBadge();
    /// The animal flees and the two dash after it.
    void showHuntMiniGameAnim(Done done);
    /// Somebody comes in from the right, and chef and dog come out to meet him.
    void walkIn(const ref<SACBase>& figure, Done done);
    /// He turns to go, thinks better of it and comes back.
    static void turnBack(SACBase& figure, Done done);

  private:
    void showGasaGasa(Vec2 at);
    Sprite* addBush(Node* parent, Vec2 at) const;
    Act rustle() const;
    void showVoice(const std::string& words, Vec2 at);

    int placeId = 0;
    int bushNumber = 0;
    Property positions;
    Sprite* background = nullptr;
    SACBase* chefFigure = nullptr;
    SACBase* dogFigure = nullptr;
    Node* smallCharas = nullptr;
    HuntTextBalloon* balloon = nullptr;
    SACBase* target = nullptr;
    Node* voice = nullptr;
    Node* kingBadge = nullptr;
};

}  // namespace dov
