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

/// The player waited for a rewarded video in vain. Offers that ask for one make their buttons ready again.
inline constinit Event<> interstitialDidTimeOut{"NotifInterstitialDidTimeOut"};

// The offer wall: it can be opened, the player has closed it.
inline constinit Event<> tapjoyDidLoad{"NotifTapjoyDidLoad"};
inline constinit Event<> tapjoyClosed{"NotifTapjoyClosed"};

/// How a sign-in to the game services ended: 0 when the player is signed in, -1 when it failed.
inline constinit Event<int> gameServices{"NotifGameServies"};

/// How a post to a social network ended, as the phone tells it. Any result but these two means that the
/// player gave it up.
inline constinit Event<int> snsShare{"NotifSNSShare"};
inline constexpr int snsPosted = -1;
inline constexpr int snsIoError = 9999;
/// A post was made and has been counted. To reward it, use kit::onFirstShare.
inline constinit Event<> snsShareSuccess{"NotifSNSShareSuccess"};
/// The flash that follows a picture of the screen has faded.
inline constinit Event<> savedScreenShot{"NotifSavedScreenShot"};

}  // namespace dov::events
