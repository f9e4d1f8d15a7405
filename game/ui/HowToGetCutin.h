#pragma once

#include <string>
#include <vector>

#include "game/ui/DogAlertBase.h"

namespace dov {

/// Lists the ways to get foods or recipes, a row each. The screens that show one set its title and its rows.
class HowToGetCutin : public Made<HowToGetCutin, DogAlertBase> {
  public:
    enum Status { none, missingRecipe, ownedRecipe };
    struct CellData {
        ref<Node> icon;
        std::string name;
        std::string text;
        int status = none;
    };
    bool init();
    void setCellData(const std::vector<CellData>& rows);

  private:
    void addRow(const CellData& row, float top);
};

}  // namespace dov
