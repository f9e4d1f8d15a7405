#pragma once

#include <string>
#include <utility>
#include <vector>

#include "engine/base/Instance.h"
#include "engine/event/Event.h"

namespace dov {

/// Calls the phone's ad network. AdManager decides when an ad is due; the results are the events in Events.h.
class AdmobMediation : public Instance<AdmobMediation> {
  public:
    /// The network's ad id, and the number of the placement or banner.
    using Ad = std::pair<std::string, int>;

    void initInterstitial(const std::string& unitId, int placement);
    void initBanner(const std::string& unitId, int banner);
    void loadInterstitial(int placement);
    bool canShowInterstitial(int placement);
    void showInterstitial(int placement);

    void loadRewardVideo();
    bool canShowRewardVideo();
    void showRewardVideo();

    /// Whether events::rewardAdsCompleted has arrived since the last interstitial was shown.
    bool getDidCompleteRewardVideo() const { return didCompleteRewardVideo; }
    void setDidCompleteRewardVideo(bool did) { didCompleteRewardVideo = did; }

    /// The first ad with this number; its id is empty when there is none.
    Ad getInterstitialAdData(int placement) const;
    Ad getBannerAdData(int banner) const;

  private:
    friend class Instance<AdmobMediation>;
    void initData();

    std::vector<Ad> interstitials;
    std::vector<Ad> banners;
    bool didCompleteRewardVideo = false;
    Listeners listeners;
};

}  // namespace dov
