#pragma once

#include "engine/base/Instance.h"
#include "game/core/save/SavedValues.h"

namespace dov {

class MasterColumns;

/// The player's values: currencies, rank, progress and flags. Earn and spend coins and dia with functions
/// such as `increaseCoin`, which also send events for the status header. The plain setters send none.
///
/// Spending more coins than the player has fails. The functions for dia, tickets and redcows don't check the
/// balance, so check it first. Put payment and goods into one `transaction`.
class UserData : public Instance<UserData>, public SQLiteBase {
  public:
    static constexpr int maxHuntPoint = 3;
    static constexpr int maxRedcow = 99;

    UserData() : SQLiteBase("userdata") {}
    /// Gives a new save its starting values.
    void initData();
    bool resetData();
    /// Replaces the whole save with a new player's.
    static bool resetDatabase();

    // name, key, default, limits
    SAVED_VALUE(Coin, "coin", 0, 0, most)
    SAVED_VALUE(CoinTotal, "coin_total", 0, 0, most)
    SAVED_VALUE(Diamond, "dia", 0, least, most)
    SAVED_VALUE(DiamondIAP, "dia_iap", 0, 0, most)
    SAVED_VALUE(Rank, "rank", 1, 1, most)
    SAVED_VALUE(Exp, "exp", 0, 0, most)
    SAVED_VALUE(ExpForLevelStop, "exp_for_level_stop", 0, 0, most)
    SAVED_VALUE(ExpForLevelStopTmp, "exp_for_level_stop_tmp", 0, 0, most)
    SAVED_VALUE(Ticket, "ticket", 0, 0, most)
    SAVED_VALUE(ExpTmp, "exp_tmp", 0, 0, most)
    SAVED_VALUE(MainMissionId, "main_mission_id", 0, 0, most)
    SAVED_VALUE(ExtraMissionId, "extra_mission_id", 0, 0, most)
    SAVED_VALUE(SpotMission1Id, "spot_mission_1_id", 0, 0, most)
    SAVED_VALUE(SpotMission2Id, "spot_mission_2_id", 0, 0, most)
    SAVED_VALUE(SpotMission3Id, "spot_mission_3_id", 0, 0, most)
    SAVED_VALUE(SpotMission4Id, "spot_mission_4_id", 0, 0, most)
    SAVED_VALUE(SpotMission5Id, "spot_mission_5_id", 0, 0, most)
    SAVED_VALUE(SpotMission6Id, "spot_mission_6_id", 0, 0, most)
    SAVED_VALUE(CookingSlot1Level, "cooking_slot_1_level", 0, 0, most)
    SAVED_VALUE(CookingSlot2Level, "cooking_slot_2_level", 0, 0, most)
    SAVED_VALUE(CookingSlot3Level, "cooking_slot_3_level", 0, 0, most)
    SAVED_VALUE(CookingSlot4Level, "cooking_slot_4_level", 0, 0, most)
    SAVED_VALUE(ServeSlotLevel, "serve_slot_level", 0, 0, most)
    SAVED_VALUE(CurrentFieldId, "current_field_id", 0, 0, most)
    SAVED_VALUE(HuntPoint, "hunt_point", 0, 0, maxHuntPoint)
    SAVED_VALUE(StorehouseSlotLevel, "storehouse_slot_level", 0, 0, most)
    SAVED_VALUE(CurrentTrapId, "current_trap", 0, 0, most)
    SAVED_VALUE(IsInitialized, "is_initialized", 0, 0, 1)
    SAVED_VALUE(CurrentHomeId, "current_home_id", 0, 0, most)
    SAVED_VALUE(HuntVegetableCount, "hunt_vegetable_count", 0, 0, most)
    SAVED_VALUE(BackupStatus, "backup_status", 0, 0, 3)
    SAVED_VALUE(LastUnlockedId, "last_unlocked_id", 0, 0, most)
    SAVED_VALUE(MainMissionStatus, "main_mission_status", 0, 0, 1)
    SAVED_VALUE(TutorialStatus, "tutorialStatus", 0, 0, most)
    SAVED_VALUE(LastSeenTipsRank, "last_seen_tips_rank", 0, 0, most)
    SAVED_VALUE(UFOItemFlag, "ufo_item_flag", 0, 0, most)
    SAVED_VALUE(IllegalFlag, "illegal_flag", 0, 0, 6)
    SAVED_VALUE(Redcow, "redcow", 0, 0, maxRedcow)
    SAVED_VALUE(RedcowFirstBonusFlag, "redcow_first_bonus", 0, 0, 1)
    SAVED_VALUE(HuntVegetableCountForRedcow, "hunt_vegetable_count_for_redcow", 0, 0, most)
    SAVED_VALUE(RestLevel, "rest_level", 0, 0, most)
    SAVED_VALUE(DidRegisterForGuild, "did_register_for_guild", 0, 0, 1)
    SAVED_VALUE(HasCardboard, "has_cardboard", 0, 0, 1)
    SAVED_VALUE(ExtraMissionStatus, "extra_mission_status", 0, 0, 1)
    SAVED_VALUE(DogSpecialItemFlag, "dog_special_item_flag", 0, 0, most)
    SAVED_VALUE(CurrentCookingArenaId, "current_cooking_arena_id", 0, 0, most)
    SAVED_VALUE(CurrentCookingArenaStageId, "current_cooking_arena_stage_id", 0, 0, most)
    SAVED_TIME(CurrentCookingArenaLimitTime, "current_cooking_arena_limit_time")
    SAVED_VALUE(LoginBonusCount, "login_bonus_count", 0, 0, most)
    SAVED_VALUE(SatisfyingCookingFirstFlag, "satisfying_cooking_first_flag", 0, 0, 1)
    SAVED_VALUE(WorldModeFlag, "world_mode_flag", 0, 0, 1)
    SAVED_VALUE(CurrentCostumeIdForChef, "current_costume_id_chef", 0, 0, most)
    SAVED_VALUE(CurrentCostumeIdForDog, "current_costume_id_dog", 0, 0, most)
    SAVED_VALUE(BeginnerPackFlag, "beginner_pack_flag", 0, 0, most)
    SAVED_VALUE(DiaValidationFlag, "dia_validation_flag", 0, 0, 1)
    SAVED_VALUE(FirstBackupDiaGetFlag, "first_backup_dia_get_flag", 0, 0, 1)
    SAVED_VALUE(CostumeRefundFlag, "costume_refund_flag", 0, 0, 1)
    SAVED_VALUE(DidClearAllExtraOrder, "did_clear_extra_order", 0, 0, 1)
    SAVED_VALUE(DidUnlockFinalGoalReward, "did_unlock_final_goal_reward", 0, 0, 1)
    SAVED_VALUE(DidRegisterPassword, "did_register_password", 0, 0, 1)

    /// The id of the small order in a slot from 1 to 6.
    int getSpotMissionId(int slot) const;
    bool setSpotMissionId(int slot, int id);

    // Coins. `optionNum` is the number of icons that fly into the purse; `addToTotal` also adds the coins to
    // the leaderboard's total.
    bool increaseCoin(int amount, int optionNum, bool addToTotal);
    bool useCoin(int amount);
    bool useCoinOnlyAnimationCoin(int amount);
    bool changeCoinNum(int value) { return setCoin(value); }

    // Dia. The balance includes bought dia, which are also counted separately and are spent first.
    int increaseDia(int amount, bool announce);
    int increaseDiaNoRefresh(int amount) { return addDiamond(amount); }
    bool useDiamond(int amount);
    bool useDiamondIAP(int amount) { return changeDiamondIAPBy(-int64_t{amount}); }
    bool increaseDiaIAP(int amount) { return changeDiamondIAPBy(amount); }
    bool changeDiaNum(int value) { return setDiamond(value); }
    /// Detects impossible balances: below 0, or over 100000 without bought dia. The player then keeps the
    /// bought dia and 5 others, and the title screen says so.
    bool validateDiaNum();

    bool useTicket(int count) { return changeTicketBy(-int64_t{count}); }
    bool increaseTicket(int count) { return changeTicketBy(count); }
    bool changeTicketNum(int value) { return setTicket(value); }

    bool useRedcow() { return changeRedcowBy(-1); }
    bool changeRedcowNum(int value) { return setRedcow(value); }
    int increaseRedcow(int count, bool announce);
    bool canGetRedcowFirstBonus() const { return getRedcowFirstBonusFlag() == 0; }
    bool setRedcowFirstBonusFlagOff() { return setRedcowFirstBonusFlag(1); }
    int increaseVegeCountForRedcow() { return addHuntVegetableCountForRedcow(1); }

    /// Stores the farthest place that was hunted in. The shop's coin packs depend on it.
    void updateHomeId(int id);

    // Whether the player still has to receive the new main or extra order.
    bool needReceiveOrderForMainMission() const { return getMainMissionStatus() == 1; }
    bool setMainMissionStatusOn() { return setMainMissionStatus(1); }
    bool receivedOrderForMainMission() { return setMainMissionStatus(0); }
    bool needReceiveOrderForExtraMission() const { return getExtraMissionStatus() == 1; }
    bool setExtraMissionStatusOn() { return setExtraMissionStatus(1); }
    bool receivedOrderForExtraMission() { return setExtraMissionStatus(0); }

    bool isWorldModeOn() const { return getWorldModeFlag() == 1; }
    bool changeWorldModeFlag(bool isOn) { return setWorldModeFlag(isOn ? 1 : 0); }

    // Rank and experience. Earned experience stays in the "…Tmp" values until the header's gauge has shown
    // it.
    struct RankTable {
        int rank = 0;
        int needExp = 0;  // total experience, counted from rank 1
        int rewardDia = 0;
        void read(MasterColumns& columns);
    };
    /// The ids of the goods that a rank unlocks in the shop, and the dog's message.
    struct RankupData {
        int rank = 0;
        std::string message;
        std::vector<int> newFoods;
        std::vector<int> newRecipes;
        std::vector<int> newHuntItems;
        std::vector<int> newCookingItems;
        std::vector<int> newTraps;
        void read(MasterColumns& columns);
    };
    /// Zeros or empty lists if the table has no row for the rank.
    static const RankTable& getRankTable(int rank);
    static const RankupData& getRankupData(int rank);
    /// The total experience for a rank. Ranks after the last one need as much as the last.
    static int getNeedExp(int rank);
    int getExpInGage() const { return getExp() - getNeedExp(getRank()); }
    int getNeedExpInGage() const { return getNeedExp(getRank() + 1) - getNeedExp(getRank()); }
    /// The chef's title, by the number of different dishes made.
    std::string getRankName() const;

    /// At the last rank experience is lost until the final goal's reward is taken; then it counts for
    /// tickets. False only when it could not be stored.
    bool increaseExp(int amount);
    bool changeExp(int value) { return setExp(value); }
    bool changeExpForLevelStop(int value) { return setExpForLevelStop(value); }
    /// Returns what the new rank brings; at the last rank nothing happens, and the result is empty.
    const RankupData& rankUp();
    bool rankDown();

    // Hunt points. They refill one at a time, starting when the first one is used.
    bool useHuntPoint();
    /// Set `isByTime` for points that refilled over time: this starts the next refill. Gifts don't.
    bool increaseHuntPoint(int count, bool isByTime);
    /// Adds the hunt points that are due.
    void checkAndAcquireHuntPoint();
    /// The seconds that a point needs to refill, and by how many the player's resting place shortens this.
    int getHuntPointNeedSec() const;
    int getCurrentRestReduceSec() const;
    /// Seconds until the next point is refilled.
    int getHuntPointLeftTime() const;
};

}  // namespace dov
