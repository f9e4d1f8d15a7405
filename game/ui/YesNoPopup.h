#pragma once

#include <functional>
#include <string>

#include "game/ui/Kit.h"
#include "game/ui/PopupBaseLayer.h"

namespace dov {

/// The base of yes/no questions with more content than AlertView can show. A subclass fills `panel` and adds
/// the two buttons. Only the first answer counts: the popup begins to close, then calls back. The back key is
/// the no button.
class YesNoPopup : public Made<YesNoPopup, PopupBaseLayer> {
  public:
    using Answer = std::function<void(bool yes)>;

    bool init(Size size, Answer answered = {}, const kit::Skin& skin = kit::skins::alert);
    void setAnswer(Answer answered) { callback = std::move(answered); }

  protected:
    /// The default positions fit a panel that is 540 wide.
    MenuItemFile* addNo(const std::string& words, Vec2 at = {150, 84},
                        const kit::ButtonLook& look = kit::green(224, 30));
    MenuItemFile* addYes(const std::string& words, Vec2 at = {388, 84},
                         const kit::ButtonLook& look = kit::blue(224, 30));
    /// Runs when the yes button is tapped, to check a form or to pay. On false the popup stays open and the
    /// button works again. To wait for something, return false and call `answer` later.
    virtual bool confirm() { return true; }
    void answer(bool yes);
    void backKey() override { answer(false); }

    NineSlice* panel = nullptr;

  private:
    Answer callback;
    bool isAnswered = false;
};

}  // namespace dov
