/*
 * Fills the overlay's column with red buttons for the home. A tap only sends the item's number
 * through homeDebugMenuTapped; the effect itself is left to whoever listens.
 */
#include "game/debug/overlays/HomeDebugHUDLayer.h"

#include "engine/widget/Menu.h"
#include "game/home/Events.h"

namespace dov {

bool HomeDebugHUDLayer::init() {
    if (!DebugOverlay::init(kDefaultKeyHomeDebugShown, "toggle home", atLeft(350))) return false;
    using Item = events::DebugMenuItem;
    constexpr struct {
        const char* words;
        int item;
    } calls[] = {
        {"bird", Item::bird},           {"ufo", Item::ufo},
        {"mole", Item::mole},           {"airship", Item::airship},
        {"unlock", Item::unlockEffect}, {"cardboard", Item::cardboard},
        {"exchange", Item::foodTrader}, {"senpai", Item::guildAssistant},
        {"airplane", Item::airplane},
    };
    // Each lambda copies its entry, because the array is local and gone when a button is tapped.
    for (const auto& called : calls)
        column->add(makeButton(called.words, Form::small, red,
                               [called] { events::homeDebugMenuTapped.send({called.item}); }));
    // Alignment comes after the loop so that it covers all the buttons.
    column->alignInColumn(10);
    column->setPosition(atLeft(520));  // leaves room for the "toggle home" button
    return true;
}

}  // namespace dov
