#pragma once

#include <functional>

#include "engine/scene/Layer.h"
#include "engine/scene/Node.h"

namespace dov {

class BadgeSprite;
class MenuItemFile;

/// What the home shows at its top instead of the player's standing: the menu, the next goal of the restaurant
/// and the handle that brings the standing back.
class HomeHeaderBar : public Made<HomeHeaderBar, Layer> {
  public:
    bool init(std::function<void()> expand);

    void refreshBadge();
    /// The goal appears with the opening story and the second goal.
    void refreshUnlockIcon();
    /// The handle works in any case.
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
