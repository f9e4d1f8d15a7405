#pragma once

#include <string>
#include <vector>

#include "game/ui/DogAlertBase.h"

namespace dov {

/// Lists foods or recipes, one in each row, and how to get them. A subclass sets the title and the rows.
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
