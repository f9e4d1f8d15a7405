#pragma once

#include "game/ui/AnswerWait.h"
#include "game/ui/PopupBaseLayer.h"

namespace dov {

class EditBox;
class MyMenuItem;

/// Asks for a new nickname and sends it. The game only limits its length; the pairing service checks the
/// rest.
class HunterGuildNameChangePopup final : public Made<HunterGuildNameChangePopup, PopupBaseLayer> {
  public:
    bool init();

  private:
    void changeName();
    void showSuccess();
    void showError(int code);

    EditBox* field = nullptr;
    MyMenuItem* changeButton = nullptr;
    AnswerWait answer;
};

}  // namespace dov
