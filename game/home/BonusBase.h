#pragma once

#include <string>
#include <vector>

namespace dov {

/// Base of the managers that give away something by chance: a list of weighted gifts for each rank of the
/// player.
class BonusBase {
  public:
    struct BonusData {
        int itemId = 0;  // of a kind that the deriving manager knows
        int num = 0;
        int weight = 0;
    };
    struct Bonus {
        int rank = 0;
        std::vector<BonusData> bonusDataList;
    };

    /// Reads a list such as "501:2:10,0:1:2": item, number, weight. An entry of any other length is skipped.
    static Bonus createBonus(int rank, const std::string& text);
    /// All 0 when there is nothing to draw from.
    static BonusData getBonusDataRandomly(const Bonus& bonus);
    /// From the list of that very rank.
    BonusData getBonusDataRandomly(int rank) const;
    const std::vector<Bonus>& getBonuses() const { return bonuses; }

  protected:
    BonusBase() = default;
    ~BonusBase() = default;
    void load(const std::string& table);

  private:
    std::vector<Bonus> bonuses;
};

}  // namespace dov
