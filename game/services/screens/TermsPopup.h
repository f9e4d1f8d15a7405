#pragma once

#include "game/ui/PopupBaseLayer.h"

namespace dov {

/// Asks for agreement to the terms before the first game. The terms and the privacy policy can be read from
/// here.
class TermsPopup : public Made<TermsPopup, PopupBaseLayer> {
  public:
    using Answer = std::function<void(bool agreed)>;
    bool init(Answer answered);

  protected:
    void backKey() override { answer(false); }

  private:
    void answer(bool agreed);
    Answer answerCallback;
};

}  // namespace dov
