#pragma once

#include <string>

#include "engine/base/Geometry.h"
#include "engine/base/Ref.h"
#include "engine/io/PropertyList.h"

namespace dov {

/// The layout of one home: the positions of its buildings, and which pictures, leaves and mole it uses. The
/// home changes with every restaurant goal, so a home's id is the id of the last goal that was confirmed.
class HomePosition : public Made<HomePosition, Ref> {
  public:
    bool init(int homeId);
    static int currentHomeId();

    Vec2 getPositionData(const std::string& member) const;
    Vec2 getPositionData(const std::string& member, const std::string& subMember) const;

    // The restaurant's position is relative to the background picture, the gauge's to the restaurant.
    Vec2 getRestaurantPositionData() const { return getPositionData("restaurant"); }
    Vec2 getRestaurantGagePositionData() const { return getPositionData("restaurant", "gauge"); }

    // The other buildings' positions are relative to the scene, their names' to the building.
    Vec2 getTrapPositionData() const { return getPositionData("trap"); }
    Vec2 getTrapNamePositionData() const { return getPositionData("trap", "name"); }
    int getTrapIllustId() const { return getIllustId("trap"); }
    Vec2 getArenaPositionData() const { return getPositionData("hunttest"); }
    Vec2 getArenaNamePositionData() const { return getPositionData("hunttest", "name"); }
    int getArenaIlluseId() const { return getIllustId("hunttest"); }
    Vec2 getCookingArenaPositionData() const { return getPositionData("cookingtest"); }
    Vec2 getCookingArenaNamePositionData() const { return getPositionData("cookingtest", "name"); }
    int getCookingArenaIlluseId() const { return getIllustId("cookingtest"); }
    Vec2 getDogPowerupPositionData() const { return getPositionData("doghouse"); }
    Vec2 getDogPowerupNamePositionData() const { return getPositionData("doghouse", "name"); }
    int getDoghouseIlluseId() const { return getIllustId("doghouse"); }
    Vec2 getHunterGuildPositionData() const { return getPositionData("hunterguild"); }
    Vec2 getHunterGuildNamePositionData() const { return getPositionData("hunterguild", "name"); }
    int getHunterGuildIllustId() const { return getIllustId("hunterguild"); }

    int getLeafId() const;
    int getMoleId() const;

  private:
    int getIllustId(const std::string& building) const;

    Property places;
};

}  // namespace dov
