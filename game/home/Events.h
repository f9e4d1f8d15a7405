#pragma once

#include "engine/event/Event.h"

namespace dov::events {

// Dia from the floor fly to the wallet: the first event shows the wallet, the second one updates its count.
inline constinit Event<> walletShow{"NotifWalletShow"};
inline constinit Event<> walletRefresh{"NotifWalletRefresh"};

struct NewJunkItem {
    int itemId = 0;
};
/// The player got the first treasure of a kind. Its dia bonus has already been paid.
inline constinit Event<NewJunkItem> junkItemNewOneGet{"NotifJunkItemNewOneGet"};
/// The animation of a picked-up item has ended.
inline constinit Event<> homeItemFlicked{"NotifHomeItemFlicked"};

// The steps of the mole's bonus: it begins, the present is dug up, the mole leaves.
inline constinit Event<> moleBonusStart{"NotifMoleBonusStart"};
inline constinit Event<> moleBonusEffect{"NotifMoleBonusEffect"};
inline constinit Event<> moleBonusFinish{"NotifMoleBonusFinish"};
/// The pause before the next visit of the sparrow, which offers a reward, is over. Sent at most once per run
/// of the game.
inline constinit Event<> birdBonusBecomeActive{"NotifBirdBonusBecomeActive"};
inline constinit Event<> homeUfoTapped{"NotifHomeUfoTapped"};

// The guild's gifts: first their box arrives, then the player opens it.
inline constinit Event<> showCardboard{"NotifShowCardboard"};
inline constinit Event<> getHunterGuildBonusItems{"NotifGetHunterGuildBonusItems"};

/// The debug menu requests a visitor or an effect.
struct DebugMenuItem {
    enum { ufo, bird, mole, airship, unlockEffect, cardboard, foodTrader, guildAssistant, airplane };
    int item = ufo;
};
inline constinit Event<DebugMenuItem> homeDebugMenuTapped{"NotifHomeDebugMenuTapped"};

}  // namespace dov::events
