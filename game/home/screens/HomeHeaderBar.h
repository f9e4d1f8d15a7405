#pragma once

#include <functional>

#include "engine/scene/Layer.h"
#include "engine/scene/Node.h"

namespace dov {

class BadgeSprite;
class MenuItemFile;

/// The bar at the top of the home while the player's status is hidden. It has buttons for the menu and the
/// next goal, for example, and a handle that shows the status again.
class HomeHeaderBar : public Made<HomeHeaderBar, Layer> {
  public:
    bool init(std::function<void()> expand);

    void refreshBadge();
    /// Shows the next goal, once the tutorial has explained the goals.
    void refreshUnlockIcon();
    /// Enables or disables the bar's buttons, except the handle.
    void setIsEnabled(bool on);

  private:
    MenuItemFile* addButton(Node* layer, const char* picture, Vec2 fromTop, std::function<void()> tapped);
    void addGoal();
    void addCrossover();
    void openGoal();

    bool isEnabled = true;
    BadgeSprite* menuBadge = nullptr;
    Node* goalLayer = nullptr;
    MenuItemFile* crossoverButton = nullptr;
};

}  // namespace dov
