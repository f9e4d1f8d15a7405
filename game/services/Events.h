#pragma once

#include "engine/event/Event.h"

/// Events of the phone's services.
namespace dov::events {

// Rewarded videos: the reward is earned, the video is closed, it could not be shown.
inline constinit Event<> rewardVideoFinished{"NotifRewardVideoFinished"};
inline constinit Event<> rewardVideoClosed{"NotifRewardVideoClosed"};
inline constinit Event<> rewardVideoError{"NotifRewardVideoError"};
/// For ad sources that report the end of a video in their own way. Nothing sends it today.
inline constinit Event<> rewardAdsCompleted{"NotificationRewardAdsCompleted"};

// Full-screen ads, with their placement: the ad is loaded, the player has closed it, there was none to show.
inline constinit Event<int> interstitialDidLoad{"NotifInterstitialDidLoad"};
inline constinit Event<int> interstitialDidDismiss{"NotifInterstitialDidDismiss"};
inline constinit Event<int> interstitialAdIsNotActive{"NotifInterstitialAdIsNotActive"};

/// A rewarded video did not load in time, failed, or ended without a reward. Its offer can be used again.
inline constinit Event<> interstitialDidTimeOut{"NotifInterstitialDidTimeOut"};

// The offer wall: it can be opened, the player has closed it.
inline constinit Event<> tapjoyDidLoad{"NotifTapjoyDidLoad"};
inline constinit Event<> tapjoyClosed{"NotifTapjoyClosed"};

/// The result of a sign-in to the game services: 0 when the player is signed in, -1 when it failed.
inline constinit Event<int> gameServices{"NotifGameServies"};

/// The phone's result for a post to a social network: one of the two values below, or any other if the player
/// cancelled.
inline constinit Event<int> snsShare{"NotifSNSShare"};
inline constexpr int snsPosted = -1;
inline constexpr int snsIoError = 9999;
/// A post was made and has been counted. To reward it, use kit::onFirstShare.
inline constinit Event<> snsShareSuccess{"NotifSNSShareSuccess"};
/// The flash after a screenshot has faded.
inline constinit Event<> savedScreenShot{"NotifSavedScreenShot"};

}  // namespace dov::events
