/*
 * Builds the message box and reports which button closed it. The static functions all lead to
 * `showAlert`, which creates the alert and attaches it to a layer. `init` lays out the panel
 * around the measured body text. A tap only stores its index in `pressedIndex` and starts the
 * closing; `didCloseAlert` delivers that index later, to the callback or as an event.
 */
#include "game/ui/AlertView.h"

#include "game/app/Events.h"
#include "game/app/Messages.h"
#include "game/ui/BaseScene.h"
#include "game/ui/ButtonUtil.h"
#include "game/ui/FontUtils.h"
#include "game/ui/Kit.h"

namespace dov {
namespace {

constexpr Size panelSize{540, 404};
constexpr float roomForBody = 150;  // a taller text makes the panel grow
constexpr float widestBody = 480;
constexpr float roomForTitle = 320;
constexpr float buttonsY = 80;
constexpr float buttonMargin = 30;

}  // namespace

void tellPlayer(const std::string& title, const std::string& body, std::function<void()> closed) {
    // The box has a single button, so its index carries no information and is dropped.
    AlertView::showMessageBox(title, body, [closed = std::move(closed)](int) {
        if (closed) closed();
    });
}

AlertView* AlertView::showMessageBox(const std::string& title, const std::string& body, Answer answer,
                                     Node* layer) {
    return showAlert(messageBoxTag, {title, body}, std::move(answer), layer);
}

AlertView* AlertView::showAlert(int tag, const Texts& texts, Answer answer, Node* layer) {
    const ref<AlertView> alert = create(tag, texts, std::move(answer));
    if (!alert) return nullptr;
    // A whole scene is replaced by its popup layer, so that the alert takes its place among the
    // other popups. Other nodes are used as they are.
    if (const auto* scene = dynamic_cast<BaseScene*>(layer)) layer = scene->getPopupLayer();
    if (layer) {
        alert->showOn(layer);
    } else {
        alert->show();
    }
    // `alert` gives up its reference on return. The raw pointer stays valid only because a parent
    // holds the node, so an alert that was not attached is reported as null.
    return alert->parent() ? alert.get() : nullptr;
}

bool AlertView::init(int tag, const Texts& texts, Answer answered) {
    if (!PopupBaseLayer::init()) return false;
    alertTag = tag;
    buttonCallback = std::move(answered);

    NineSlice* const panel = kit::nineSlice(contentLayer, kit::skins::alert, panelSize, winSize.center());
    if (!panel) return false;
    panel->setTag(kit::panelTag);
    Label* const body = kit::body(panel, texts.body, {});
    FontUtils::shrinkWidth(body, widestBody);  // the text may contain a long name
    // The height is measured after the shrinking. A body 190 high gives 40 extra and a panel of
    // 444; up to 150 the panel keeps its 404.
    const float extra = std::max(0.f, body->size().height - roomForBody);
    panel->setSize({panelSize.width, panelSize.height + extra});
    // The centre is taken after the panel has grown. The title hangs from the top edge and moves
    // with it, while the buttons stay at a fixed height above the bottom.
    const Vec2 center = panel->size().center();
    body->setPosition(center + Vec2{0, 20});
    FontUtils::shrinkWidth(kit::title(panel, texts.title, {center.x, panel->size().height - 40}, 36),
                           roomForTitle);

    const bool single = texts.secondLabel.empty();
    const auto add = [&](const std::string& label, ALERT_BTN_INDEX index, BtnSide side) {
        const ref<SpriteItem> button = makeButton(label, index, single);
        if (!button) return;
        // The inset is the distance from the panel's edge to the button's centre. A button 224
        // wide gets 112 + 30 = 142, so a pair stands at x = 142 and x = 398.
        const float inset = button->size().width / 2 + buttonMargin;
        const float x = side == BtnSide::middle ? center.x
                        : side == BtnSide::left ? inset
                                                : panelSize.width - inset;
        kit::addItem(panel, button, {x, buttonsY});
    };
    add(texts.firstLabel, first, single ? BtnSide::middle : BtnSide::left);
    if (!single) add(texts.secondLabel, second, BtnSide::right);
    return true;
}

ref<SpriteItem> AlertView::makeButton(const std::string& label, ALERT_BTN_INDEX index, bool single) {
    // A lone button is blue although its index is `first`; green needs a second button beside it.
    const bool isGreen = index == first && !single;
    const auto tapped = [this, index](MenuItem&) {
        pressedIndex = index;
        closeAlert();
    };
    const auto type = isGreen ? ButtonUtil::green : ButtonUtil::blue;
    ref<SpriteItem> button = single ? ButtonUtil::createAlertBtnLong(type, label, tapped)
                                    : ButtonUtil::createAlertBtn(type, label, tapped);
    // The cast gives null for a missing button and for one of another type, and both are left as
    // they are.
    if (auto* const sounding = dynamic_cast<MyMenuItem*>(button.get()); sounding && index == first) {
        sounding->setIsOK(false);
    }
    return button;
}

void AlertView::didCloseAlert() {
    // `pressedIndex` starts as `first`, so closing without a tap reports the first button. The
    // event carries the tag because its listeners have no other link to this alert.
    if (buttonCallback) {
        buttonCallback(pressedIndex);
    } else {
        events::alertCallback.send({alertTag, pressedIndex});
    }
}

}  // namespace dov
