/*
 * Builds a footer from a picture, a motto, the ticket display and a back button whose action the
 * caller supplies, so the same footer serves different scenes.
 */
#include "game/chase/screens/exam/ExamFooter.h"

#include "engine/scene/Director.h"
#include "game/app/LocalizedString.h"
#include "game/app/screens/TicketStatus.h"
#include "game/ui/Kit.h"

namespace dov {
namespace {

constexpr Vec2 backPlace{178, 67};
constexpr Vec2 backCaption{63, 37};
constexpr Vec2 mottoPlace{397, 69};
constexpr Vec2 ticketsPlace{631, 70};

}  // namespace

ExamFooter::Words ExamFooter::usualWords() {
    return {LocalizedString("arena_scene_footer", "最高の段位を目指して\n試験に挑戦わん！"),
            LocalizedString("arena_scene_back", "ホーム")};
}

bool ExamFooter::init(const std::string& file, const Words& words, std::function<void()> back) {
    if (!Sprite::init(file)) return false;
    // Half its own height puts its lower edge on the screen's: a footer 140 high sits at 70. The
    // height is known only after the picture is loaded.
    setPosition(director().visibleCenter().x, size().height / 2);
    kit::text(this, words.motto, mottoPlace, {.size = 24, .align = Align::left});
    kit::add(this, TicketStatus::create(), ticketsPlace);
    Node* const button = kit::pictureButton(this, "images/common_btn_back.png", backPlace, std::move(back));
    kit::text(button, words.back, backCaption, {.size = 22, .spacing = -1.1f});
    return true;
}

// Switches off the footer's whole menu rather than the one button.
void ExamFooter::disableBackButton() { kit::menu(this)->setEnabled(false); }

}  // namespace dov
