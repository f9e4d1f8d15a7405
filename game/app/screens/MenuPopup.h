#pragma once

#include "game/app/screens/MenuBasePopup.h"

namespace dov {

class BadgeSprite;
class MenuItemFile;

/// The side doors of the game: leaderboards, achievements, dia shop, settings and wardrobe, and two banners
/// below them. What is opened from here stands on the menu and goes with it.
class MenuPopup : public Made<MenuPopup, MenuBasePopup> {
  public:
    bool init();

  protected:
    void didCloseAlert() override;

  private:
    void makeEntries();
    void makeBanners();
    void showRanking();

    BadgeSprite* achievementBadge = nullptr;
    MenuItemFile* offerWallBanner = nullptr;
};

}  // namespace dov
