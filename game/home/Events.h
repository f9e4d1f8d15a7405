#pragma once

#include "engine/event/Event.h"

/// What happens in the home.
namespace dov::events {

// Something from the floor goes into the purse: it is picked up, it is paid in.
inline constinit Event<> walletShow{"NotifWalletShow"};
inline constinit Event<> walletRefresh{"NotifWalletRefresh"};

struct NewJunkItem {
    int itemId = 0;
};
/// The first treasure of its kind. The dia for it are the player's already.
inline constinit Event<NewJunkItem> junkItemNewOneGet{"NotifJunkItemNewOneGet"};
/// A thing that was picked up has left the floor.
inline constinit Event<> homeItemFlicked{"NotifHomeItemFlicked"};

// The mole's show: it begins, the present is dug up, the mole leaves.
inline constinit Event<> moleBonusStart{"NotifMoleBonusStart"};
inline constinit Event<> moleBonusEffect{"NotifMoleBonusEffect"};
inline constinit Event<> moleBonusFinish{"NotifMoleBonusFinish"};
/// The sparrow's pause is over. Sent once in a run of the game at most.
inline constinit Event<> birdBonusBecomeActive{"NotifBirdBonusBecomeActive"};
inline constinit Event<> homeUfoTapped{"NotifHomeUfoTapped"};

// The guild's gifts: the player has collected them and their box comes in, the box is open.
inline constinit Event<> showCardboard{"NotifShowCardboard"};
inline constinit Event<> getHunterGuildBonusItems{"NotifGetHunterGuildBonusItems"};

/// The debug menu calls something into the home.
struct DebugMenuItem {
    enum { ufo, bird, mole, airship, unlockEffect, cardboard, foodTrader, guildAssistant, airplane };
    int item = ufo;
};
inline constinit Event<DebugMenuItem> homeDebugMenuTapped{"NotifHomeDebugMenuTapped"};

}  // namespace dov::events
