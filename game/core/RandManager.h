#pragma once

#include <functional>
#include <random>

#include "engine/base/Instance.h"

namespace dov {

/// The random number generator for all game rules, seeded at its first use.
class RandManager : public Instance<RandManager> {
  public:
    /// An integer from `low` to `high`, both included.
    int generate(int low, int high);
    float generate(float low, float high);

    /// Picks a random entry by weight, which is a member or a function of the entry. Null if the list is
    /// empty. The random number starts at 0, so the first entry's chance is its weight plus one.
    template <class List, class Weight>
    auto draw(List& list, Weight weight) -> decltype(list.data()) {
        int sum = 0;
        for (auto& entry : list) sum += std::invoke(weight, entry);
        int left = generate(0, sum);
        for (auto& entry : list) {
            left -= std::invoke(weight, entry);
            if (left <= 0) return &entry;
        }
        return nullptr;
    }

    const std::mt19937& getEngine() const { return engine; }
    void setEngine(const std::mt19937& e) { engine = e; }

  private:
    friend class Instance<RandManager>;
    void initData();

    std::mt19937 engine;
};

}  // namespace dov
