#pragma once

#include "game/ui/YesNoPopup.h"

namespace dov {

class TraderVisit;

/// Base of a trader's first popup: the trader, the deal and how long the visit lasts, with buttons to refuse
/// or to go on. The popups that follow are added to its content layer.
///
/// The callback gets true if the caller must make the trader leave. The player can still trade after the time
/// has run out, while the popup is open.
class TraderPopup : public Made<TraderPopup, YesNoPopup> {
  public:
    struct Look {
        std::string title;
        const char* picture;
        const char* namePlate;
        std::string deal;
        std::string timeCaption;
    };

  protected:
    bool init(TraderVisit& trader, const Look& look, Answer answered);
    /// Called when the player wants to trade.
    virtual void choose() = 0;

  private:
    void reject();
    void updateLeftTime();

    TraderVisit* visit = nullptr;
    Label* leftTime = nullptr;
};

}  // namespace dov
