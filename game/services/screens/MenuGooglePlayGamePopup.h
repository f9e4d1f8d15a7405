#pragma once

#include "game/ui/PopupBaseLayer.h"

namespace dov {

class Label;

/// The way to the game services' leaderboard and achievements, and to signing in and out.
class MenuGooglePlayGamePopup final : public Made<MenuGooglePlayGamePopup, PopupBaseLayer> {
  public:
    bool init();

  private:
    void refresh();
    void signOut();
    void signInEnded(int status);
    void notLogIn();

    Label* accountCaption = nullptr;
    /// What the third button says, which is what it does.
    bool offersSignOut = false;
};

}  // namespace dov
