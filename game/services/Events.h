#pragma once

#include "engine/event/Event.h"

/// What the phone's services report.
namespace dov::events {

// Rewarded videos: the reward is earned, the video is closed, it could not be shown.
inline constinit Event<> rewardVideoFinished{"NotifRewardVideoFinished"};
inline constinit Event<> rewardVideoClosed{"NotifRewardVideoClosed"};
inline constinit Event<> rewardVideoError{"NotifRewardVideoError"};
/// From ad sources that report the end of a video in their own way.
inline constinit Event<> rewardAdsCompleted{"NotificationRewardAdsCompleted"};

// Interstitials, with their placement: it can be shown, the player closed it, there was none to show.
inline constinit Event<int> interstitialDidLoad{"NotifInterstitialDidLoad"};
inline constinit Event<int> interstitialDidDismiss{"NotifInterstitialDidDismiss"};
inline constinit Event<int> interstitialAdIsNotActive{"NotifInterstitialAdIsNotActive"};

/// How a post to a social network ended: -1 when it was made, 9999 when its files could not be read.
inline constinit Event<int> snsShare{"NotifSNSShare"};

}  // namespace dov::events
