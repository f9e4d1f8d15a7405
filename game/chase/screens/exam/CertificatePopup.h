#pragma once

#include <string>

#include "game/ui/PopupBaseLayer.h"

namespace dov {

/// The form of a passed exam, the hunter's and the chef's: the certificate under confetti. A subclass adds
/// what the first pass has paid, or else the invitation to boast, and says what is posted.
class CertificatePopup : public Made<CertificatePopup, PopupBaseLayer> {
  protected:
    struct Look {
        std::string pictures;  // how their names begin; they end in "bg.png", "icon_badge.png" and so on
        std::string title;
        std::string heading;  // of the certificate, like the next two
        std::string subtitle;
        std::string statement;
    };
    bool init(const Look& look);

    /// An empty box for the reward, with the small share button beside it.
    Node* addRewardBox();
    /// The same with tickets and dia in it.
    void addRewards(int tickets, int dia);
    /// The large share button under these words.
    void addBoast(const std::string& words);

    virtual void share() const = 0;
    virtual void okTapped() { closeAlert(); }

  private:
    std::string pictures;
    Node* panel = nullptr;
};

}  // namespace dov
