#pragma once

#include "game/ui/AnswerWait.h"
#include "game/ui/PopupBaseLayer.h"

namespace dov {

class MyMenuItem;

/// The guild's main popup: buttons for the player's page, the friends and the box of gifts, which is sent to
/// the home. Opening it registers the player with the pairing service, or refreshes the friends.
class HunterGuildTopPopup final : public Made<HunterGuildTopPopup, PopupBaseLayer> {
  public:
    bool init();

  private:
    void addEntries(Node* panel);
    void addBonusButton(Node* panel);
    void askService();
    void explain();
    void refreshBonusButton();
    void showMyPage();
    void showFriendList();
    void getBonus();
    bool isOnline() const;

    void didShownAlert() override;
    void didCloseAlert() override;

    MyMenuItem* bonusButton = nullptr;
    weak<PopupBaseLayer> friendsPopup;
    AnswerWait answer;
    bool isBonusTaken = false;
};

}  // namespace dov
