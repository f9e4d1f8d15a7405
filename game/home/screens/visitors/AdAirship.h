/*
 * A sprite that shows an interstitial when tapped, provided that it is enabled and AdManager has
 * one for its placement. canShowAdAirship asks about the same placement that the tap shows, so
 * setAdType changes both.
 */
#pragma once

#include "game/home/screens/HomeObject.h"
#include "game/services/AdManager.h"
#include "game/ui/TouchableSprite.h"

namespace dov {

/// An airship that crosses the sky. A tap on it shows an ad.
class AdAirship : public Made<AdAirship, TouchableSprite>, public HomeObject {
  public:
    bool init() { return Sprite::init("images/home_airship.png"); }
    bool canShowAdAirship() const { return AdManager::getInstance()->canShowInterstitial(adType); }
    InterstitialType getAdType() const { return adType; }
    void setAdType(InterstitialType placement) { adType = placement; }

    void onTouchEnded(const Touch& touch) override {
        TouchableSprite::onTouchEnded(touch);
        // Availability is asked again at the tap, whatever it was when the airship appeared.
        if (isTapped && getIsEnable() && canShowAdAirship())
            AdManager::getInstance()->showInterstitial(adType);
    }

  private:
    // Used until setAdType is called.
    InterstitialType adType = InterstitialType::HomeMole;
};

}  // namespace dov
