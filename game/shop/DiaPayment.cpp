#include "game/shop/DiaPayment.h"

#include "game/app/GATracker.h"
#include "game/core/UserData.h"
#include "game/core/save/Transaction.h"

namespace dov {

bool payWithDia(int price, const std::string& action, const std::string& label,
                const std::function<bool()>& deed) {
    return transaction([&] {
        UserData& player = *UserData::getInstance();
        if (player.getDiamond() < price || !player.useDiamond(price) || !deed()) return false;
        afterCommit([=] { GATracker::trackEvent(GATracker::Category::diaConsume, action, label, price); });
        return true;
    });
}

}  // namespace dov
