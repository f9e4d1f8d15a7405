/*
 * Checks that ad units are looked up by their placement, and that showing an ad without a phone to
 * ask still ends in a failure event. The events come with the next director step, not with the
 * show calls.
 */
#include "game/services/AdmobMediation.h"

#include <gtest/gtest.h>

#include "engine/java/Java.h"
#include "engine/scene/Director.h"
#include "game/services/Events.h"

namespace dov {
namespace {

TEST(AdmobMediation, RemembersTheUnitsInTheirOrder) {
    AdmobMediation ads;
    // Both units share placement 6, and the one registered first wins. Placement 2 has no unit and
    // yields a default Ad.
    ads.initInterstitial("first", 6);
    ads.initInterstitial("second", 6);
    ads.initBanner("banner", 6);
    EXPECT_EQ(ads.getInterstitialAdData(6), AdmobMediation::Ad("first", 6));
    EXPECT_EQ(ads.getBannerAdData(6).first, "banner");
    EXPECT_EQ(ads.getInterstitialAdData(2), AdmobMediation::Ad());
}

// Without a callback for the failure, the music would stay paused and the back key disabled.
TEST(AdmobMediation, ReportsFailureWhenThePhoneCannotBeReached) {
    AdmobMediation ads;
    std::vector<int> inactive;
    int errors = 0;
    const Listener one =
        events::interstitialAdIsNotActive.listen([&](int placement) { inactive.push_back(placement); });
    const Listener other = events::rewardVideoError.listen([&] { ++errors; });
    ads.showInterstitial(4);
    ads.showRewardVideo();
    EXPECT_TRUE(inactive.empty() && errors == 0) << "The callbacks must not run inside the calls";
    director().step();
    EXPECT_EQ(inactive, std::vector{4});
    EXPECT_EQ(errors, 1);
}

}  // namespace
}  // namespace dov
