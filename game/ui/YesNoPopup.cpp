/*
 * Both buttons and the back key end in `answer`, but a tap on yes must pass `confirm` first.
 */
#include "game/ui/YesNoPopup.h"

namespace dov {

bool YesNoPopup::init(Size size, Answer answered, const kit::Skin& skin) {
    if (!PopupBaseLayer::init()) return false;
    callback = std::move(answered);
    panel = kit::panel(contentLayer, size, skin);
    return true;
}

MenuItemFile* YesNoPopup::addNo(const std::string& words, Vec2 at, const kit::ButtonLook& look) {
    return kit::button(panel, look, words, at, [this] { answer(false); });
}

MenuItemFile* YesNoPopup::addYes(const std::string& words, Vec2 at, const kit::ButtonLook& look) {
    return kit::button(panel, look.repeating(), words, at, [this] {
        if (!isAnswered && confirm()) answer(true);
    });
}

void YesNoPopup::answer(bool yes) {
    // Set before closing and calling back, so an answer given during either is ignored.
    if (std::exchange(isAnswered, true)) return;
    // Keeps the popup alive until the callback has returned.
    const ref<YesNoPopup> self = this;
    closeAlert();
    if (callback) callback(yes);
}

}  // namespace dov
