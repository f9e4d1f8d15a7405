#pragma once

#include <string>
#include <vector>

namespace dov {

/// Base of managers that draw random rewards from a table, which has a list of weighted rewards for each
/// rank.
class BonusBase {
  public:
    struct BonusData {
        int itemId = 0;  // the derived manager defines the ids
        int num = 0;
        int weight = 0;
    };
    struct Bonus {
        int rank = 0;
        std::vector<BonusData> bonusDataList;
    };

    /// Reads a list such as "501:2:10,0:1:2": item, number, weight. An entry of any other length is skipped.
    static Bonus createBonus(int rank, const std::string& text);
    /// All 0 if the list is empty.
    static BonusData getBonusDataRandomly(const Bonus& bonus);
    /// Uses the list of exactly this rank.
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
