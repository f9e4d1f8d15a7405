#include "game/shop/DiaPayment.h"

#include <utility>

#include "game/app/GATracker.h"
#include "game/core/UserData.h"
#include "game/core/save/Transaction.h"

namespace dov {
namespace {

int unredeemed = 0;  // what is left of the running payment

/// While this object exists, redeemPaidDia can claim parts of the price.
class OpenPayment {
  public:
    explicit OpenPayment(int price) : outer(std::exchange(unredeemed, price)) {}
    ~OpenPayment() { unredeemed = outer; }

  private:
    const int outer;
};

}  // namespace

bool payWithDia(int price, const std::string& action, const std::string& label,
                const std::function<bool()>& work) {
    return transaction([&] {
        const OpenPayment payment(price);
        UserData& player = *UserData::getInstance();
        if (player.getDiamond() < price || !player.useDiamond(price) || !work()) return false;
        afterCommit([=] { GATracker::trackEvent(GATracker::Category::diaConsume, action, label, price); });
        return true;
    });
}

bool redeemPaidDia(int price) {
    if (unredeemed < price) return false;
    unredeemed -= price;
    return true;
}

}  // namespace dov
