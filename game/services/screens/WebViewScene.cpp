/*
 * Shows a web page in a scene of its own, with a coloured bar and a close item above it. Without a
 * connection no web view is made; that case and a failed load both go through giveUp(), whose
 * message closes the scene. The close item, the back key and the message all end in close(), which
 * pops the scene once.
 */
#include "game/services/screens/WebViewScene.h"

#include "engine/scene/ColorLayer.h"
#include "engine/scene/Director.h"
#include "engine/web/WebView.h"
#include "engine/widget/SpriteItem.h"
#include "game/app/LangManager.h"
#include "game/app/LocalizedString.h"
#include "game/core/ConnectionUtils.h"
#include "game/ui/AlertView.h"
#include "game/ui/Kit.h"
#include "game/ui/Routes.h"

namespace dov {
namespace {

constexpr Color frameColor{116, 65, 21};
constexpr float barHeight = 64;
constexpr Vec2 closeFromTopLeft{76, -33};

}  // namespace

bool WebViewScene::init(const std::string& address) {
    if (!Layer::init()) return false;
    addChild(ColorLayer::create(frameColor));
    const Vec2 corner = director().visibleOrigin();
    const Size shown = director().visibleSize();
    const ref<Label> words = Label::create("CLOSE", LangManager::getFontName(), 30);
    // Measured from the top left of the visible area, with y pointing up: at origin {0, 0} and
    // height 960 the item sits at {76, 927}, about the middle of the 64 high bar.
    kit::addItem(this, SpriteItem::create(words, nullptr, [this](MenuItem&) { close(); }),
                 corner + Vec2{0, shown.height} + closeFromTopLeft);
    onKey([this](Key key) {
        if (key == Key::back) close();
    });

    if (!ConnectionUtils::checkConnection()) {
        giveUp(LocalizedString("webview_scene_error_body", "ネットワークの\n接続状況を確認してください"));
        // Still a success, because the scene has to exist to show the message and be popped by it.
        return true;
    }
    const ref<WebView> view =
        WebView::create(Size{shown.width, shown.height - barHeight}, LangManager::getFontName());
    view->setPosition(corner);
    addChild(view);
    // Set before load(), so that a failure reported early isn't missed.
    view->onFailure(
        [this] { giveUp(LocalizedString("webview_scene_page_error_body", "ページを表示できませんでした")); });
    view->load(address);
    return true;
}

void WebViewScene::giveUp(const std::string& reason) {
    AlertView::showMessageBox(
        LocalizedString("webview_scene_error_title", "エラー"), reason, [this](int) { close(); }, this);
}

void WebViewScene::close() {
    // Several ways lead here, such as the back key while the error message is open. A second pop
    // would also remove the scene below.
    if (closing) return;
    closing = true;
    director().popScene();
}

ref<Scene> routes::webPage(const std::string& address) { return Scene::with<WebViewScene>(address); }

}  // namespace dov
