/*
 * Lays out a popup with a row of picture buttons, each tied to a static GameSharing function by a
 * table, plus a close button. The functions are called directly, with no check here of whether the
 * player is signed in.
 */
#include "game/services/screens/GameSharingModal.h"

#include "game/services/GameSharing.h"
#include "game/ui/Kit.h"

namespace dov {
namespace {

constexpr Size panelSize{560, 260};
// A further button needs just another row. The places are 120 apart, from 100 to 460, which leaves
// 100 on both sides of the 560 wide panel.
constexpr struct {
    const char* picture;
    Vec2 at;
    void (*tapped)();
} buttons[] = {
    {"dummy_images/game_service_images/login.png", {100, 100}, GameSharing::signIn},
    {"dummy_images/game_service_images/logout.png", {220, 100}, GameSharing::signOut},
    {"dummy_images/game_service_images/achievements.png", {340, 100}, GameSharing::showAchievementsRequested},
    {"dummy_images/game_service_images/leaderboard.png", {460, 100}, GameSharing::showLeaderboards},
};

}  // namespace

bool GameSharingModal::init() {
    if (!PopupBaseLayer::init()) return false;
    NineSlice* const panel = kit::panel(contentLayer, panelSize);
    for (const auto& [picture, at, tapped] : buttons)
        kit::button(panel, kit::plain(picture).repeating(), "", at, tapped);
    kit::closeButton(panel, [this] { closeAlert(); });
    return true;
}

}  // namespace dov
