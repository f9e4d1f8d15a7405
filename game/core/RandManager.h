#pragma once

#include <random>

#include "engine/base/Instance.h"

namespace dov {

/// The only source of chance for the rolls of the game, seeded once when the game starts.
class RandManager : public Instance<RandManager> {
  public:
    /// A whole number between the two, both included: 0 and 1000 have 1001 outcomes.
    int generate(int low, int high);
    /// Any number from `low` up to `high`.
    float generate(float low, float high);

    const std::mt19937& getEngine() const { return engine; }
    void setEngine(const std::mt19937& e) { engine = e; }

  private:
    friend class Instance<RandManager>;
    void initData();

    std::mt19937 engine;
};

}  // namespace dov
