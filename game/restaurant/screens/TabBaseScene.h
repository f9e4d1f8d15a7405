#pragma once

#include "game/restaurant/screens/TabChild.h"
#include "game/ui/BaseScene.h"

namespace dov {

class Menu;
class MenuItem;

/// The restaurant: one page at a time, above a footer with the home button and the tabs for orders, cooking,
/// storehouse and collection book. A page is created again each time its tab is opened.
class TabBaseScene final : public Made<TabBaseScene, BaseScene> {
  public:
    static ref<Scene> createSceneWithTag(TabTag first) { return Scene::with<TabBaseScene>(first); }
    bool init(TabTag first = TabCooking);

    /// Shows a tab's page at once, or leaves for home.
    void setTabWithTag(TabTag tag);
    /// Fades over to a page. Like `setTabWithTag` it does nothing for the tag that is shown, or during a
    /// fade.
    void changeLayer(ref<TabChild> page, TabTag tag);
    bool isSwitching() const { return switching; }
    Layer* getOverlayLayer() const { return overlayLayer; }
    static void leaveForHome();

    void onEnter() override;
    void onExitTransitionDidStart() override;

  private:
    void addFooter();
    MenuItem* addTab(Menu& tabs, const char* file, TabTag tag);
    void setCurrentLayer(const ref<TabChild>& page);
    void enableTabButtons(bool enabled);
    void bounceStorehouse();

    Layer* pageLayer = nullptr;
    Layer* overlayLayer = nullptr;
    std::vector<MenuItem*> footerButtons;
    MenuItem* storehouseTab = nullptr;
    TabTag currentTag = TabCooking;
    bool switching = false;
};

}  // namespace dov
