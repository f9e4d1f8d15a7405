/*
 * Builds the two share buttons from fixed looks, and pays a reward for a post. A tap just runs
 * `tapped`; the reward waits for the success event, so a cancelled post pays nothing.
 */
#include "game/ui/Share.h"

#include <memory>

#include "game/app/LocalizedString.h"
#include "game/services/Events.h"
#include "game/ui/Kit.h"

namespace dov::kit {
namespace {

// The small button's caption makes room for the icon at its left.
constexpr ButtonLook small =
    plain("images/common_share_btn_share.png", 17, colors::white, {10, 0}).repeating();
constexpr ButtonLook large = plain("images/common_share_btn_share_l.png", 20, colors::white).repeating();

}  // namespace

MenuItemFile* shareButton(Node* panel, Vec2 at, std::function<void()> tapped) {
    return button(panel, small, LocalizedString("sns_share", "シェア"), at, std::move(tapped));
}

MenuItemFile* largeShareButton(Node* panel, Vec2 at, std::function<void()> tapped) {
    return button(panel, large, LocalizedString("sns_share_l", "シェアする"), at, std::move(tapped));
}

void onFirstShare(Node& owner, std::function<bool()> pay) {
    // The captures are const inside the lambda, so the flag sits behind a pointer: the handler can
    // still set it, and copies of the handler share it.
    owner.on(events::snsShareSuccess, [pay = std::move(pay), isPaid = std::make_shared<bool>(false)] {
        if (!*isPaid) *isPaid = pay();
    });
}

}  // namespace dov::kit
