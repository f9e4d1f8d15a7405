#pragma once

#include "engine/scene/Layer.h"

namespace dov {

class TabBaseScene;

/// The restaurant's pages: one for each tab, and those that are reached from them. TabHome is no page, but
/// leaves the restaurant.
enum TabTag { TabCooking = 1, TabStorehouse, TabNote, TabMission, TabHome, TabMissionDetail, TabNoteList };

/// The base of the restaurant's pages. A page builds itself in `init` and keeps nothing from one visit to the
/// next. It reaches the footer only through events.
class TabChild : public Made<TabChild, Layer> {
  public:
    TabChild();

  protected:
    /// Returns to the home. Overrides that stay on the page must reset `backKeyPending`.
    virtual void backKey();
    /// Fades over to another page, unless a fade is running already.
    void changeLayer(ref<TabChild> page, TabTag tag);
    /// The layer for a page's large popups, above the footer and below the status header.
    Layer* getOverlayLayer() const;
    /// Null while the page is not shown.
    TabBaseScene* getTabBaseScene() const;

    const Size visibleSize;
    const Vec2 visibleOrigin;
    const Vec2 visibleCenter;
    bool backKeyPending = false;
};

/// These functions create the tab pages that belong to other areas, and are defined there.
namespace routes {
ref<TabChild> missionPage();
ref<TabChild> notePage();
}  // namespace routes

}  // namespace dov
