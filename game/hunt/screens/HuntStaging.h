#pragma once

#include <functional>

#include "engine/io/PropertyList.h"
#include "engine/scene/Layer.h"

namespace dov {

class HuntTarget;
class HuntTextBalloon;
class SACBase;
class Sprite;

/// Shows a hunt: the place, chef and dog, the bushes, and the animal, farmer or visitor that appears.
/// HuntScene decides what happens.
class HuntStaging final : public Made<HuntStaging, Layer> {
  public:
    using Done = std::function<void()>;

    bool init(int mapId);
    SACBase& chef() const { return *chefFigure; }
    SACBase& dog() const { return *dogFigure; }

    // The search for an animal
    /// Chef and dog vanish, and the bushes begin to rustle.
    void hideParty();
    /// Chef and dog look out of their hiding place.
    void showSmallCharas();
    void showGasaGasaForResult(Done done);
    void hideBalloon();
    /// Chef and dog return to their first positions.
    void moveCharasToFront(Done done);

    // The animal or visitor that appears
    /// Calls `done` when the animal has been visible for a moment.
    void showHuntTarget(const HuntTarget& animal, bool isKingSize, Done done);
    void showKingSizeBadge();
    /// The animal flees, and chef and dog run after it.
    void showHuntMiniGameAnim(Done done);
    /// The farmer or visitor walks in from the right, and chef and dog come out to meet him.
    void walkIn(const ref<SACBase>& figure, Done done);
    /// The figure turns to leave, stops and comes back.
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
