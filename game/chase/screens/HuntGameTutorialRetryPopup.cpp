/*
 * Builds a small popup with a title, a message and a single retry button, which does no more than
 * close the popup; whoever showed it acts on the closing.
 */
#include "game/chase/screens/HuntGameTutorialRetryPopup.h"

#include "game/app/LocalizedString.h"
#include "game/ui/Kit.h"

namespace dov {

bool HuntGameTutorialRetryPopup::init() {
    // The base must be set up first, because the panel below is added to its `contentLayer`.
    if (!PopupBaseLayer::init()) return false;
    constexpr kit::Skin skin{"images/tutorial_popup_s_bg.png", {0, 0, 205, 125}, {105, 78, 2, 2}};
    Node* const panel = kit::panel(contentLayer, {540, 404}, skin);
    kit::title(panel, LocalizedString("hunt_game_tutorial_retry_popup_title", "再挑戦！"), {275, 362}, 34);
    kit::body(
        panel,
        LocalizedString("hunt_game_tutorial_retry_popup_body",
                        "今回はチュートリアルだから\nタダでリトライできるわん！\nもう一度挑戦するわん！"),
        {269, 229});
    kit::button(panel, kit::green(454, 32).withFile("images/tutorial_popup_s_btn_green.png"),
                LocalizedString("hunt_game_tutorial_retry_popup_retry", "リトライ"), {269, 84},
                [this] { closeAlert(); });
    return true;
}

}  // namespace dov
