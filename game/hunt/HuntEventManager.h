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

/// Decides the outcome of a hunt at random and pays the rewards. `place` is a MapData id.
///
/// A returned HuntRewardData has already been paid and is only for display. Null means that the save failed
/// and nothing was paid.
class HuntEventManager : public Instance<HuntEventManager> {
  public:
    enum HuntEventType {
        hunting,
        vegetable1,
        vegetable2,
        vegetable3,
        bigHunting,
        rareEvent,
        wholeField,  // never chosen at random; a chase with it keeps all items of its stage
    };
    enum HuntMemberType { solo, pairHost, pairGuest };
    struct PickedItems {
        int foodId = 0;
        int foodNum = 0;
        int dia = 0;
    };

    /// Starts a hunt: spends a hunt point and decides the outcome. Returns `nullopt` if the player has no
    /// hunt point or the save fails.
    std::optional<HuntEventType> goHunt(int place);
    /// Decides the outcome without spending a hunt point. The choice limits how long the player waits for the
    /// rare visitor's recipe and for meat.
    HuntEventType getHuntEventRandomly(int place);
    HuntEventType getHuntEventRandomlyForPairHunt(int place);
    /// The chance of meat in percent, as shown to the player.
    float getHuntEventPer(int place);

    // The animal and the events of a place.
    HuntTarget* getHuntTarget(int place);
    HuntingEvent* getHuntingEvent(int place);
    BigHuntingEvent* getBigHuntingEvent(int place);
    /// One of the place's three vegetable events; null if `type` is none of them.
    VegetableEvent* getVegetableEvent(int place, HuntEventType type);
    std::vector<Foods*> getVegetableEventFoods(int place);
    RareHuntEvent* getRareEvent(int place);
    const Recipe* getRareEventRecipe(int place);
    /// Whether the player has the recipe of the place's rare visitor.
    bool didGetRareEventItem(int place);
    int getRareEventTextDataId(int place);
    /// Whether the place is one of those abroad (the "world mode").
    static bool isWorldArea(int place) { return place > 15; }

    /// Pays an ordinary or a big catch, after a chase or without one.
    ref<HuntRewardData> getRewardHunting(int place, HuntEventType type, bool didWinChase,
                                         HuntMemberType member = solo);
    /// Pays the catch and the items that the dog picked up in the chase, in one transaction.
    ref<HuntRewardData> getRewardChase(int place, HuntEventType type, bool didWinChase, HuntMemberType member,
                                       const PickedItems& picked);
    static ref<HuntRewardData> getRewardVegetable(const VegetableEvent& event);
    /// Pays the rare visitor's gift: a recipe the first time, and food after that.
    ref<HuntRewardData> getRewardRareEvent(int place);

    /// Decides whether the farmer comes back with a redcow, a drink that restores a hunt point: not after the
    /// first gift of food, always after the second, then at random. False if the player can't hold another
    /// one.
    static bool checkCanShowRedcowEvent(int place);
    /// Pays the redcow if checkCanShowRedcowEvent returns true.
    static bool getRewardRedcow(int place);

    /// Pays the items that were picked up in a chase and keeps a message about them for later.
    bool setAndAcquirePickedItemData(int foodNum, int foodId, int dia);
    /// Shows the message about picked-up items, if there is one, and then calls `goOn`.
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
