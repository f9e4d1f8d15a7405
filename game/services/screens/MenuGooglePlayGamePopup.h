#pragma once

#include "game/ui/PopupBaseLayer.h"

namespace dov {

class Label;

/// Opens the game services' leaderboard and achievements, and signs the player in and out.
class MenuGooglePlayGamePopup final : public Made<MenuGooglePlayGamePopup, PopupBaseLayer> {
  public:
    bool init();

  private:
    void refresh();
    void signOut();
    void signInEnded(int status);
    void notLogIn();

    Label* accountCaption = nullptr;
    /// Whether the third button signs the player out instead of in.
    bool offersSignOut = false;
};

}  // namespace dov
