/*
 * Finds the tip that is due by comparing the ranks in a table with the player's rank and the rank
 * of the last tip seen. Showing a tip stores its rank, which is what moves the search on.
 */
#include "game/app/TipsManager.h"

#include <algorithm>

#include "game/app/LangManager.h"
#include "game/app/Messages.h"
#include "game/core/UserData.h"
#include "game/core/tables/MasterTable.h"

namespace dov {
namespace {

struct Tip {
    int rank = 0;
    std::string title;
    std::string message;
    void read(MasterColumns& columns) {
        columns("rank", rank)(LangManager::getLocalizedKey("title").c_str(), title)(
            LangManager::getLocalizedKey("message").c_str(), message);
    }
};

// The first match in table order wins: with 3 last seen and a player of rank 7, tips for 5 and 7
// are both due. If 7 stood first, storing it would skip 5, so rows must be in ascending rank.
const Tip* nextTip() {
    const UserData& player = *UserData::getInstance();
    const std::vector<Tip>& tips = masterTable<Tip>("tips_rank_data.json");
    const auto due = std::ranges::find_if(tips, [&](const Tip& tip) {
        return player.getLastSeenTipsRank() < tip.rank && tip.rank <= player.getRank();
    });
    return due == tips.end() ? nullptr : &*due;
}

}  // namespace

bool TipsManager::shouldShowTips() { return nextTip() != nullptr; }

void TipsManager::showTips(std::function<void()> closed) {
    const Tip* const tip = nextTip();
    if (!tip) return closed();
    UserData::getInstance()->setLastSeenTipsRank(tip->rank);
    tellPlayer(tip->title, tip->message, std::move(closed));
}

}  // namespace dov
