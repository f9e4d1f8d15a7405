#pragma once

#include <vector>

#include "engine/widget/MenuItem.h"

namespace dov {

/// An item that steps through its choices with each tap.
class ToggleItem : public Made<ToggleItem, MenuItem> {
  public:
    bool init(std::vector<ref<MenuItem>> choices, Callback changed);
    int index() const { return chosen; }
    void setIndex(int choice);
    void selected() override;
    void unselected() override;
    void activate() override;

  private:
    std::vector<ref<MenuItem>> all;
    int chosen = 0;
};

}  // namespace dov
