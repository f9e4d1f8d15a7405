/*
 * Passes requests to a Java class and remembers the ad ids it was given. Loading and showing
 * return no result here: the phone's answers arrive later as events. When a show call fails, a
 * failure event is posted instead, so a caller that waits for the end gets one.
 */
#include "game/services/AdmobMediation.h"

#include <algorithm>

#include "engine/java/Java.h"
#include "engine/scene/Director.h"
#include "game/services/Events.h"

namespace dov {
namespace {

constexpr java::Class phone{"jp/velmora/pravutils/AdmobManager"};

AdmobMediation::Ad firstWith(const std::vector<AdmobMediation::Ad>& ads, int number) {
    const auto found =
        std::find_if(ads.begin(), ads.end(), [&](const auto& ad) { return ad.second == number; });
    // No match gives an empty id and the number 0; of two entries with the same number, the
    // earlier wins.
    return found == ads.end() ? AdmobMediation::Ad() : *found;
}

}  // namespace

void AdmobMediation::initData() {
    listeners.on(events::rewardAdsCompleted, [this] { didCompleteRewardVideo = true; });
}

void AdmobMediation::initInterstitial(const std::string& unitId, int placement) {
    interstitials.emplace_back(unitId, placement);
    phone.call("addInterstitial", unitId, placement);
}

void AdmobMediation::initBanner(const std::string& unitId, int banner) {
    banners.emplace_back(unitId, banner);
    phone.call("addBanner", unitId, banner);
}

void AdmobMediation::loadInterstitial(int placement) { phone.call("loadInterstitial", placement); }

bool AdmobMediation::canShowInterstitial(int placement) {
    return phone.ask<bool>("canShowInterstitial", placement);
}

void AdmobMediation::showInterstitial(int placement) {
    // Reset before the call, so that a completion during this ad isn't wiped out.
    didCompleteRewardVideo = false;
    // The music stays off until an event arrives, so one is sent even when the call failed.
    if (!phone.call("showInterstitial", placement))
        director().post([placement] { events::interstitialAdIsNotActive.send(placement); });
}

void AdmobMediation::loadRewardVideo() { phone.call("loadRewardVideoNative"); }

bool AdmobMediation::canShowRewardVideo() { return phone.ask<bool>("canShowRewardVideoNative"); }

void AdmobMediation::showRewardVideo() {
    // AdManager holds the back key and the music until an event arrives, so a failed call needs
    // one too.
    if (!phone.call("showRewardVideoNative")) director().post([] { events::rewardVideoError.send(); });
}

AdmobMediation::Ad AdmobMediation::getInterstitialAdData(int placement) const {
    return firstWith(interstitials, placement);
}

AdmobMediation::Ad AdmobMediation::getBannerAdData(int banner) const { return firstWith(banners, banner); }

}  // namespace dov
