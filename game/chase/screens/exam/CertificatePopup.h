#pragma once

#include <string>

#include "game/ui/PopupBaseLayer.h"

namespace dov {

/// Base of the popups for a passed hunter or chef exam: the certificate and confetti. A subclass adds the
/// reward or, after later passes, an invitation to share.
class CertificatePopup : public Made<CertificatePopup, PopupBaseLayer> {
  protected:
    struct Look {
        std::string pictures;  // file name prefix; "bg.png", "icon_badge.png" and so on are appended
        std::string title;
        std::string heading;  // this and the next two texts are written on the certificate
        std::string subtitle;
        std::string statement;
    };
    bool init(const Look& look);

    /// Adds a box for the reward, with the small share button beside it.
    Node* addRewardBox();
    /// Like addRewardBox, with tickets and dia in the box.
    void addRewards(int tickets, int dia);
    /// Adds `words` with the large share button below them.
    void addBoast(const std::string& words);

    virtual void share() const = 0;
    virtual void okTapped() { closeAlert(); }

  private:
    std::string pictures;
    Node* panel = nullptr;
};

}  // namespace dov
