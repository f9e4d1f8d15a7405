#pragma once

#include <array>

namespace dov {

class MasterColumns;

/// Picks a random weight for an ordinary animal, in hundredths of a kilogram: first one of five bands by
/// frequency, then a weight in it. Hunts and traps have separate tables.
class WeightTable {
  public:
    struct Band {
        int min = 0;
        int max = 0;
        int freq = 0;
        int foodNum = 0;  // food from a trap for an animal of this band

        int drawWeight() const;
    };

    void read(MasterColumns& columns);
    const Band& drawBand() const;

  private:
    std::array<Band, 5> bands;
};

}  // namespace dov
