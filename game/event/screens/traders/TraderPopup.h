#pragma once

#include "game/ui/YesNoPopup.h"

namespace dov {

class TraderVisit;

/// The form of a trader's first popup: who it is, what the deal is and how long the visit lasts, with the
/// choice to refuse or to go on. The popups that follow stand on its content layer.
///
/// Its callback gets true when it has ended the visit. It stays open, and a trade possible, when the time
/// runs out.
class TraderPopup : public Made<TraderPopup, YesNoPopup> {
  protected:
    struct Look {
        std::string title;
        const char* picture;
        const char* namePlate;
        std::string deal;
        std::string timeCaption;
    };

    bool init(TraderVisit& trader, const Look& look, Answer answered);
    /// The player wants to trade.
    virtual void choose() = 0;
    void reject();

  private:
    void updateLeftTime();

    TraderVisit* visit = nullptr;
    Label* leftTime = nullptr;
};

}  // namespace dov
