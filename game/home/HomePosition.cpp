/*
 * Reads the layout file of one home and answers lookups in it by building name. init() has to run
 * first, since the getters read from the property tree that it loads.
 */
#include "game/home/HomePosition.h"

#include <algorithm>

#include "engine/base/Format.h"
#include "game/core/UserData.h"
#include "game/core/tables/Layout.h"

namespace dov {

bool HomePosition::init(int homeId) {
    // Home 3, for example, reads json/home_position_3.json.
    places = layout::read(format("json/home_position_%d.json", homeId));
    return true;
}

// Before the first goal is confirmed the stored id can be below 1; home 1 is used then.
int HomePosition::currentHomeId() { return std::max(1, UserData::getInstance()->getLastUnlockedId()); }

Vec2 HomePosition::getPositionData(const std::string& member) const { return layout::point(places[member]); }

Vec2 HomePosition::getPositionData(const std::string& member, const std::string& subMember) const {
    return layout::point(places[member][subMember]);
}

int HomePosition::getLeafId() const { return static_cast<int>(places["fluttering"].number()); }

int HomePosition::getMoleId() const { return static_cast<int>(places["mole"].number()); }

int HomePosition::getIllustId(const std::string& building) const {
    return static_cast<int>(places[building]["id"].number());
}

}  // namespace dov
