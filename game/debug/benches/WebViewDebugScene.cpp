/*
 * Loads the help page into a web view as wide as the visible screen and 100 units shorter, on a
 * white screen with a black back button.
 */
#include "game/debug/benches/WebViewDebugScene.h"

#include "engine/web/WebView.h"
#include "game/services/WebPages.h"
#include "game/ui/Kit.h"

namespace dov {

bool WebViewDebugScene::init() {
    if (!DebugScreen::init(colors::white)) return false;
    addBackButton(colors::black);
    const Size view{visibleSize.width, visibleSize.height - 100};
    const Vec2 corner = visibleCenter - Vec2{0, 100} - view.center();
    kit::add(this, WebView::create(view), corner, 1)->load(getURL(WebPage::Help));
    return true;
}

}  // namespace dov
