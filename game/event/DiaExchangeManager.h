#pragma once

#include "engine/base/Instance.h"
#include "game/event/TraderVisit.h"

namespace dov {

/// The dia trader, a visitor of the home who gives a few dia for many coins or for tickets.
class DiaExchangeManager final : public Instance<DiaExchangeManager>, public TraderVisit {
  public:
    enum Type { coin = 0, ticket = 1 };
    static constexpr int diaPerTrade = 25;

    DiaExchangeManager() : TraderVisit("dia_exchange", 25) {}

    static int getPrice(Type type) { return type == ticket ? 15 : 200000; }
    static int getOwnNum(Type type);
    bool canExchange(Type type) const { return getOwnNum(type) >= getPrice(type); }
    /// Makes the trade and ends the visit. Returns false, and changes nothing, if that isn't possible.
    bool exchange(Type type);

    bool canExchangeByCoin() const { return canExchange(coin); }
    bool canExchangeByTicket() const { return canExchange(ticket); }
    bool exchangeByCoin() { return exchange(coin); }
    bool exchangeByTicket() { return exchange(ticket); }
};

}  // namespace dov
