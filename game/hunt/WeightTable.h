#pragma once

#include <array>

namespace dov {

class MasterColumns;

/// How heavy an animal turns out, in hundredths of a kilogram: five bands, one above the other, each with its
/// share of the catches. Hunts and traps have tables of their own.
class WeightTable {
  public:
    struct Band {
        int min = 0;
        int max = 0;
        int freq = 0;
        int foodNum = 0;  // what a trap gives for such an animal

        int drawWeight() const;
    };

    void read(MasterColumns& columns);
    const Band& drawBand() const;

  private:
    std::array<Band, 5> bands;
};

}  // namespace dov
