#include "game/ui/Share.h"

#include <memory>

#include "game/app/LocalizedString.h"
#include "game/services/Events.h"
#include "game/ui/Kit.h"

namespace dov::kit {
namespace {

/// The caption stands beside the sign that the picture has at its left.
constexpr Vec2 captionShift{10, 0};
constexpr Vec2 largeCaptionPlace{104, 26};

MenuItemFile* repeatingButton(Node* panel, const char* file, Vec2 at, std::function<void()> tapped) {
    MenuItemFile* const button = pictureButton(panel, file, at, std::move(tapped));
    button->setAllowContinuousTap(true);
    return button;
}

}  // namespace

MenuItemFile* shareButton(Node* panel, Vec2 at, std::function<void()> tapped) {
    MenuItemFile* const button =
        repeatingButton(panel, "images/common_share_btn_share.png", at, std::move(tapped));
    text(button, LocalizedString("sns_share", "シェア"), button->size().center() + captionShift, 17,
         colors::white);
    return button;
}

MenuItemFile* largeShareButton(Node* panel, Vec2 at, std::function<void()> tapped) {
    MenuItemFile* const button =
        repeatingButton(panel, "images/common_share_btn_share_l.png", at, std::move(tapped));
    text(button, LocalizedString("sns_share_l", "シェアする"), largeCaptionPlace, 20, colors::white);
    return button;
}

void onFirstShare(Node& owner, std::function<bool()> pay) {
    owner.on(events::snsShareSuccess, [pay = std::move(pay), isPaid = std::make_shared<bool>(false)] {
        if (!*isPaid) *isPaid = pay();
    });
}

}  // namespace dov::kit
