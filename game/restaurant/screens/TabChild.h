#pragma once

#include "engine/scene/Layer.h"

namespace dov {

class TabBaseScene;

/// What the restaurant shows: the page of a tab, or a page that is reached from one.
enum TabTag { TabCooking = 1, TabStorehouse, TabNote, TabMission, TabHome, TabMissionDetail, TabNoteList };

/// The base of the restaurant's pages. A page builds itself in `init` and keeps nothing from one visit to the
/// next. Its popups open with `show()`; it reaches the footer only through events.
class TabChild : public Made<TabChild, Layer> {
  public:
    TabChild();

  protected:
    /// Leaves for home. A page that stays ends with `backKeyPending = false`.
    virtual void backKey();
    /// Fades over to another page, unless a fade is running already.
    void changeLayer(ref<TabChild> page, TabTag tag);
    /// Above the footer and below the status header, for a page's large popups.
    Layer* getOverlayLayer() const;
    /// Null while the page is not shown.
    TabBaseScene* getTabBaseScene() const;

    const Size visibleSize;
    const Vec2 visibleOrigin;
    const Vec2 visibleCenter;
    bool backKeyPending = false;
};

/// The first pages of the tabs that other areas fill; each body stands with its page.
namespace routes {
ref<TabChild> missionPage();
ref<TabChild> notePage();
}  // namespace routes

}  // namespace dov
