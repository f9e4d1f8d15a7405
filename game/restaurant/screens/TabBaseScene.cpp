/*
 * Holds the restaurant's frame: a layer with the current page, the footer above it, and an overlay
 * layer above both. Footer taps go through `setTabWithTag`, which swaps the page at once, while
 * pages ask for `changeLayer`, which swaps it between a fade-out and a fade-in. Both put the page
 * in place with `setCurrentLayer`, and both use `currentTag` and `switching` to drop repeated
 * requests and those that come during the fade-out. Footer and storehouse icon also react to
 * events, so pages needn't know them.
 */
#include "game/restaurant/screens/TabBaseScene.h"

#include "engine/event/InputRouter.h"
#include "engine/scene/Director.h"
#include "engine/scene/Timers.h"
#include "game/app/LocalizedString.h"
#include "game/app/SoundManager.h"
#include "game/mission/screens/MissionBadgeSprite.h"
#include "game/restaurant/Events.h"
#include "game/restaurant/screens/CookingBadgeSprite.h"
#include "game/restaurant/screens/kitchen/CookingScene.h"
#include "game/restaurant/screens/storehouse/StorehouseScene.h"
#include "game/ui/Kit.h"
#include "game/ui/ModalLayer.h"
#include "game/ui/Routes.h"
#include "game/ui/SceneChange.h"

namespace dov {
namespace {

enum Depth { pages = 1, footer = 2, overlay = 3 };

constexpr kit::Skin footerSkin{"images/restaurant_footer_bg.png", {0, 0, 36, 28}, {17, 24, 2, 2}};
constexpr Size footerSize{852, 60};
// Offsets from the middle of the screen's lower edge
constexpr Vec2 homeButtonAt{-249, 48};
constexpr Vec2 tabsAt{70, 50};

constexpr float tabGap = 5;

constexpr float pageFadeSeconds = 0.3f;
constexpr float leavingSeconds = 0.75f;
constexpr double doorbellSeconds = 1.5;
// The same name is used to start and to cancel the timer, so the places that use it must agree.
const char* const musicTimer = "kChangeBGMRestaurantSchedule";

void addBadge(Node* tab, const ref<Node>& badge) {
    constexpr float inset = 15;
    // A tab of 100 by 80 gets its badge at (85, 65), near the upper right corner.
    kit::add(tab, badge, {tab->size().width - inset, tab->size().height - inset});
}

ref<TabChild> makePage(TabTag tag) {
    switch (tag) {
        case TabCooking:
            return CookingScene::create();
        case TabStorehouse:
            return StorehouseScene::create();
        case TabNote:
            return routes::notePage();
        case TabMission:
            return routes::missionPage();
        default:
            // No page is made for the other tags; `setCurrentLayer` ignores null and leaves the
            // shown page alone.
            return nullptr;
    }
}

}  // namespace

ref<Scene> routes::restaurant(Tab tab) { return TabBaseScene::createSceneWithTag(static_cast<TabTag>(tab)); }

bool TabBaseScene::init(TabTag first) {
    if (!BaseScene::init()) return false;
    kit::picture(this, "images/restaurant_bg.png", visibleCenter);
    addFooter();
    showStatusHeader(false);
    pageLayer = kit::add(this, Layer::create(), {}, pages);
    overlayLayer = kit::add(this, Layer::create(), {}, overlay);
    // Set directly, because `setTabWithTag` would ignore a first tag that equals the initial
    // `currentTag`.
    currentTag = first;
    setCurrentLayer(makePage(first));

    on(events::tabMenuEnableToggle, [this](const events::TabMenu& menu) { enableTabButtons(menu.enabled); });
    on(events::tabMenuBounceStorehouse, [this] { bounceStorehouse(); });
    on(events::willEnterNoteSoundTest, [this] { timers().cancel(musicTimer); });
    return true;
}

void TabBaseScene::addFooter() {
    Node* const bar = kit::add(this, Node::create(), {visibleCenter.x, visibleOrigin.y}, footer);
    kit::nineSlice(bar, footerSkin, footerSize, {0, footerSize.height / 2});
    // The home button can be tapped again, because a tap during a fade is ignored.
    footerButtons.push_back(kit::button(
        bar, kit::plain("images/restaurant_footer_btn_back.png").closing().repeating(),
        LocalizedString("tab_base_scene_back", "ホーム"), homeButtonAt, [this] { setTabWithTag(TabHome); }));

    Menu& tabs = *kit::add(bar, Menu::create(), tabsAt);
    addBadge(addTab(tabs, "images/restaurant_footer_btn_mission.png", TabMission),
             MissionBadgeSprite::create());
    addBadge(addTab(tabs, "images/restaurant_footer_btn_cooking.png", TabCooking),
             CookingBadgeSprite::create(CookingGenre::all));
    storehouseTab = addTab(tabs, "images/restaurant_footer_btn_storehouse.png", TabStorehouse);
    addTab(tabs, "images/restaurant_footer_btn_note.png", TabNote);
    tabs.alignInRow(tabGap);
}

MenuItem* TabBaseScene::addTab(Menu& tabs, const char* file, TabTag tag) {
    const auto tapped = [this, tag](MenuItem&) { setTabWithTag(tag); };
    // The new button is both stored, so that `enableTabButtons` reaches it, and returned for a
    // badge or a bounce.
    return footerButtons.emplace_back(
        kit::add(&tabs, kit::makeButton(kit::plain(file).repeating(), "", tapped), {}));
}

void TabBaseScene::setTabWithTag(TabTag tag) {
    // Once home was chosen, `currentTag` stays TabHome and further footer taps do nothing.
    if (tag == currentTag || currentTag == TabHome || switching) return;
    currentTag = tag;
    if (tag != TabHome) return setCurrentLayer(makePage(tag));
    events::tabBackbuttonTapped.send();
    leaveForHome();
}

void TabBaseScene::leaveForHome() { fadeTo(routes::home(), leavingSeconds); }

void TabBaseScene::changeLayer(ref<TabChild> page, TabTag tag) {
    if (tag == currentTag || switching) return;
    currentTag = tag;
    switching = true;
    // The page that is fading out must not receive taps, not even from a finger that is already down.
    InputRouter::get().cancelTouches();
    // The shield shares the depth of the pages, so it stays below the footer. Footer taps still
    // arrive during the fade-out, but `setTabWithTag` drops them while `switching` is set.
    Node* const shield = kit::add(this, ModalLayer::create(), {}, pages);
    // Runs when the old page has faded out. The function holds a reference to the new page, which
    // keeps it alive until then. `switching` ends here and not after the fade-in, so the new page
    // can be left while it is still appearing.
    const auto swap = [this, page = std::move(page), shield] {
        shield->removeFromParent();
        switching = false;
        setCurrentLayer(page);
    };
    pageLayer->cascadeOpacityToAll();
    // A fade-in from the previous change may still be running and would work against the new
    // fade-out.
    pageLayer->stopAllActions();
    pageLayer->run(sequence(fadeOut(pageFadeSeconds), call(swap), fadeIn(pageFadeSeconds)));
}

void TabBaseScene::setCurrentLayer(const ref<TabChild>& page) {
    if (!page) return;
    pageLayer->removeAllChildren();
    pageLayer->addChild(page);
    // The nodes of the new page weren't there when `changeLayer` made this call, and without it
    // the fade-in could miss them.
    pageLayer->cascadeOpacityToAll();
}

void TabBaseScene::enableTabButtons(bool enabled) {
    for (MenuItem* button : footerButtons) button->setEnabled(enabled);
}

void TabBaseScene::bounceStorehouse() {
    SoundManager::playSEStorehouse(false);
    // Ends a bounce that is still running; the new one finishes at scale 1 wherever the old one
    // stopped.
    storehouseTab->stopAllActions();
    storehouseTab->run(sequence(scaleTo(0.1f, 1.3f), scaleTo(0.25f, 1).ease(ease::backOut)));
}

void TabBaseScene::onEnter() {
    BaseScene::onEnter();
    SoundManager::pauseBGM();
    // The entrance sound plays alone, and the restaurant's music follows after 1.5 seconds.
    SoundManager::playSEEntrance(false);
    timers().once(musicTimer, doorbellSeconds, [] { SoundManager::playBGMRestaurant(false); });
}

void TabBaseScene::onExitTransitionDidStart() {
    BaseScene::onExitTransitionDidStart();
    // Someone who leaves within that time must not hear the restaurant's music start in the next
    // scene.
    timers().cancel(musicTimer);
}

}  // namespace dov
