#pragma once

#include <functional>
#include <optional>
#include <string>
#include <vector>

#include "engine/base/Instance.h"
#include "game/core/tables/Catalogue.h"
#include "game/hunt/HuntEvents.h"
#include "game/hunt/HuntRewardData.h"

namespace dov {

class HuntItem;
class HuntTarget;
class MapData;
class Recipe;

/// Decides what a hunt ends in, and pays for it. Places go by their ids.
///
/// What pays returns a record for those who show it, or null when it could not be stored and the player has
/// nothing.
class HuntEventManager : public Instance<HuntEventManager> {
  public:
    enum HuntEventType {
        hunting,
        vegetable1,
        vegetable2,
        vegetable3,
        bigHunting,
        rareEvent,
        wholeField,  // nothing ends in this; a chase for it keeps all that lies on its field
    };
    enum HuntMemberType { solo, pairHost, pairGuest };
    /// What the dog has picked up in a chase.
    struct PickedItems {
        int foodId = 0;
        int foodNum = 0;
        int dia = 0;
    };

    /// Sets out: takes a hunt point and decides how the hunt will end. Nothing when there is no point left,
    /// or it could not be stored.
    std::optional<HuntEventType> goHunt(int place);
    /// The decision alone. It counts: after two hunts without meat comes one with meat, and who hunts often
    /// with the same tool meets the visitor.
    HuntEventType getHuntEventRandomly(int place);
    HuntEventType getHuntEventRandomlyForPairHunt(int place);
    /// The chance of meat in per cent, as the player is told.
    float getHuntEventPer(int place);

    // What there is at a place.
    HuntTarget* getHuntTarget(int place);
    HuntingEvent* getHuntingEvent(int place);
    BigHuntingEvent* getBigHuntingEvent(int place);
    /// One of the three; null for a hunt that ends in something else.
    VegetableEvent* getVegetableEvent(int place, HuntEventType type);
    std::vector<Foods*> getVegetableEventFoods(int place);
    RareHuntEvent* getRareEvent(int place);
    const Recipe* getRareEventRecipe(int place);
    /// Whether the player has the visitor's recipe.
    bool didGetRareEventItem(int place);
    int getRareEventTextDataId(int place);
    /// Whether it lies abroad.
    static bool isWorldArea(int place) { return place > 15; }

    /// An ordinary or a big catch, after a chase that was won or at once.
    ref<HuntRewardData> getRewardHunting(int place, HuntEventType type, bool didWinChase,
                                         HuntMemberType member = solo);
    /// The same together with what the dog picked up on the way: both are paid, or neither.
    ref<HuntRewardData> getRewardChase(int place, HuntEventType type, bool didWinChase, HuntMemberType member,
                                       const PickedItems& picked);
    static ref<HuntRewardData> getRewardVegetable(const VegetableEvent& event);
    /// The recipe the first time, then food.
    ref<HuntRewardData> getRewardRareEvent(int place);

    /// Whether the farmer comes back with a redcow. It counts: the second time he surely does.
    static bool checkCanShowRedcowEvent(int place);
    /// Asks that and pays the redcow. False when there is none.
    static bool getRewardRedcow(int place);

    /// What lay on the way of a chase is the player's; the message about it waits until the chase is over.
    bool setAndAcquirePickedItemData(int foodNum, int foodId, int dia);
    /// Shows that message, if there is one, and goes on when the player has read it.
    void showPickedItemGetAlert(const std::function<void()>& goOn);

  private:
    friend class Instance<HuntEventManager>;
    HuntEventManager();

    static HuntEventType drawEvent(const MapData& place, const HuntItem& tool, bool isVisitorKnown);

    Catalogue<HuntingEvent> huntingEvents;
    Catalogue<BigHuntingEvent> bigHuntingEvents;
    Catalogue<VegetableEvent> vegetableEvents;
    Catalogue<RareHuntEvent> rareEvents;
    std::string pickedItems;
};

}  // namespace dov
