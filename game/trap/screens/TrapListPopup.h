#pragma once

#include <string>

#include "game/ui/PopupBaseLayer.h"

namespace dov {

struct ListRows;

/// Base of the trap scene's two lists: a heading, a line of explanation, the rows and a close button.
class TrapListPopup : public Made<TrapListPopup, PopupBaseLayer> {
  public:
    bool init(const char* panelFile, const std::string& title, const std::string& explanation, ListRows rows);
};

}  // namespace dov
