#pragma once

#include "engine/widget/ScrollView.h"
#include "engine/widget/TableView.h"
#include "game/app/screens/MenuBasePopup.h"

namespace dov {

/// The list of settings: two switches, the backup, and links to help, terms and other pages.
class SettingPopup : public Made<SettingPopup, MenuBasePopup>, private TableSource {
  public:
    bool init();

  private:
    int cellCount(TableView& table) override;
    Size cellSize(TableView& table, int index) override;
    ref<TableCell> cellAt(TableView& table, int index) override;
    void cellTouched(TableView& table, TableCell& cell) override;
};

}  // namespace dov
