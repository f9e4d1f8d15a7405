#pragma once

#include "game/app/screens/MenuBasePopup.h"

namespace dov {

class BadgeSprite;
class MenuItemFile;

/// The game's menu: leaderboards, achievements, dia shop, settings and wardrobe, and up to two banners below
/// them. Popups that it opens are on top of it and close with it.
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
