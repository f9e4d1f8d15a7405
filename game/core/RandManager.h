#pragma once

#include <functional>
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

    /// One entry of a list by its weight, which is a member or a function of the entry. Rolling 0 counts,
    /// too, so the first entry has one chance more than it weighs. Null when the list is empty.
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
