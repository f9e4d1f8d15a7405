#include "game/services/screens/WebViewScene.h"

#include "engine/scene/Director.h"
#include "game/app/LocalizedString.h"
#include "game/core/ConnectionUtils.h"
#include "game/ui/AlertView.h"
#include "game/ui/Kit.h"
#include "game/ui/Routes.h"

namespace dov {
namespace {

constexpr Color frameColor{116, 65, 21};
constexpr float barHeight = 64;

}  // namespace

bool WebViewScene::init(const std::string& address) {
    if (!Layer::init()) return false;
    addChild(ColorLayer::create(frameColor));
    const Vec2 corner = director().visibleOrigin();
    const Size shown = director().visibleSize();
    const ref<Sprite> page = Sprite::create(Size{shown.width, shown.height - barHeight});
    page->setAnchor({0, 0});
    page->setPosition(corner);
    addChild(page);
    // PENDING(services): the page itself; until then its address stands here.
    kit::text(page, LocalizedString("webview_scene_pending", "このページは、ただいま準備中だわん！"),
              page->size().center(), 30);
    kit::text(page, address, page->size().center() - Vec2{0, 60}, 16);

    const ref<Label> words = Label::create("CLOSE", "Arial", 30);
    kit::addItem(this, SpriteItem::create(words, nullptr, [this](MenuItem&) { close(); }),
                 {corner.x + 76, corner.y + shown.height - barHeight / 2});
    onKey([this](Key key) {
        if (key == Key::back) close();
    });
    if (!ConnectionUtils::checkConnection()) {
        AlertView::showMessageBox(
            LocalizedString("webview_scene_error_title", "エラー"),
            LocalizedString("webview_scene_error_body", "ネットワークの\n接続状況を確認してください"),
            [this](int) { close(); }, this);
    }
    return true;
}

void WebViewScene::close() {
    if (closing) return;
    closing = true;
    director().popScene();
}

ref<Scene> routes::webPage(const std::string& address) { return Scene::with<WebViewScene>(address); }

}  // namespace dov
