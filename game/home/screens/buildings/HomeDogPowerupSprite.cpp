/*
 * Sets up the doghouse's picture and name plate from the home's position table, and opens
 * DogPowerupShop on a tap.
 */
#include "game/home/screens/buildings/HomeDogPowerupSprite.h"

#include "game/app/LocalizedString.h"
#include "game/dog/screens/DogPowerupShop.h"
#include "game/home/HomePosition.h"

namespace dov {

bool HomeDogPowerupSprite::init(const HomePosition& places) {
    return HomeBuilding::init("images/illust_bg_home_doghouse_%d.png", places.getDoghouseIlluseId(),
                              {LocalizedString("home_dog_powerup_sprite_label", "強化"), 21,
                               places.getDogPowerupNamePositionData()});
}

// Opens the shop without a call to leaveHome, in line with leadsAway() returning false.
void HomeDogPowerupSprite::enter() { DogPowerupShop::create()->show(); }

}  // namespace dov
