#pragma once

#include "engine/base/Ref.h"
#include "game/core/save/SavedValues.h"

namespace dov {

/// The player's values in the crossover campaign; create an object where you need it. Two are bit masks for
/// the costume tickets: those that were won, and those that were exchanged.
class UserDataExtra : public Made<UserDataExtra, Ref>, public SQLiteBase {
  public:
    UserDataExtra() : SQLiteBase("userdata") {}
    bool init() { return true; }

    // name, key, default, limits
    SAVED_VALUE(CollaboRewardTicketStatus, "collabo_reward_ticket_status", 0, 0, most)
    SAVED_VALUE(CollaboFlag, "collabo_flag", 0, 0, most)
    SAVED_VALUE(CurrentCollaboCookingArenaId, "current_collabo_cooking_arena_id", 0, 0, most)
    SAVED_VALUE(CurrentCollaboCookingArenaStageId, "current_collabo_cooking_arena_stage_id", 0, 0, most)
    SAVED_TIME(CurrentCollaboCookingArenaLimitTime, "current_collabo_cooking_arena_limit_time")
    SAVED_VALUE(RewardTicketUseStatus, "collabo_reward_ticket_use_status", 0, 0, most)

    bool acquireCollaboRewardTicket1() { return modifyBitFlag(true, ticket1); }
    bool acquireCollaboRewardTicket2() { return modifyBitFlag(true, ticket2); }
    bool hasCollaboRewardTicket1() const { return (getCollaboRewardTicketStatus() & ticket1) != 0; }
    bool hasCollaboRewardTicket2() const { return (getCollaboRewardTicketStatus() & ticket2) != 0; }
    bool useCollaboRewardTicket1() { return modifyBitFlagForTicketUse(true, ticket1); }
    bool useCollaboRewardTicket2() { return modifyBitFlagForTicketUse(true, ticket2); }
    bool didUseCollaboRewardTicket1() const { return (getRewardTicketUseStatus() & ticket1) != 0; }
    bool didUseCollaboRewardTicket2() const { return (getRewardTicketUseStatus() & ticket2) != 0; }

    // Both run in a transaction, so that a mask is not overwritten after a failed read.
    bool modifyBitFlag(bool isOn, int mask) {
        return transaction([&] {
            return setCollaboRewardTicketStatus(modified(getCollaboRewardTicketStatus(), isOn, mask));
        });
    }
    bool modifyBitFlagForTicketUse(bool isOn, int mask) {
        return transaction(
            [&] { return setRewardTicketUseStatus(modified(getRewardTicketUseStatus(), isOn, mask)); });
    }

  private:
    static constexpr int ticket1 = 2;
    static constexpr int ticket2 = 4;

    static int modified(int word, bool isOn, int mask) { return isOn ? word | mask : word & ~mask; }
};

}  // namespace dov
