/*
 * Builds the card of one exam from the exam's state at this moment; a later change needs a new
 * card. A passed exam gets its marks and returns early, while an open one goes on to the reward
 * and perhaps the "new" mark.
 */
#include "game/chase/screens/exam/ArenaCell.h"

#include "game/app/LocalizedString.h"
#include "game/chase/Arena.h"
#include "game/ui/BadgeSprite.h"
#include "game/ui/PriceTag.h"

namespace dov {
namespace {

constexpr kit::Skin openSkin{"images/hunttest_cell.png", {0, 0, 20, 136}, {9, 0, 2, 136}};
// This picture is only 54 high, so it has a border on all four sides and stretches both ways. The
// open one has the card's full height of 136 and stretches only in width.
constexpr kit::Skin clearedSkin{"images/hunttest_cell_clear.png", {0, 0, 20, 54}, {9, 9, 2, 2}};
constexpr Size cardSize{396, 136};

}  // namespace

bool ArenaCell::init(const Arena& exam) {
    const bool isCleared = exam.isCleared();
    Node* const card = kit::nineSlice(this, isCleared ? clearedSkin : openSkin, cardSize, {});
    kit::picture(card, isCleared ? "images/hunttest_icon_clear.png" : "images/hunttest_icon_test.png",
                 {61, 83});
    kit::text(card, exam.getName(), {119, 101}, {.size = 33, .anchor = kit::leftMiddle});
    kit::text(card, exam.getDesc(), {198, 24}, {.size = 20, .maxWidth = 376});
    if (isCleared) {
        kit::picture(card, "images/hunttest_label_clear.png", {116, 66})->setAnchor(kit::leftMiddle);
        kit::picture(card, "images/hunttest_icon_badge.png", {373, 131});
        return true;
    }
    kit::text(card, LocalizedString("arena_cell_reward", "報酬:"), {140, 63}, 20);
    const auto addReward = [card](Currency currency, int amount, Vec2 icon, Vec2 number) {
        kit::picture(card, iconOf(currency), icon, 0.7f);
        kit::text(card, std::to_string(amount), number, 22);
    };
    addReward(Currency::ticket, exam.getRewardTicket(), {194, 63}, {227, 64});
    addReward(Currency::dia, exam.getRewardDia(), {266, 65}, {292, 64});
    // Passed exams have returned above, so they never carry this mark.
    if (exam.isNew()) kit::add(card, NewSprite::create(), {372, 132})->setScale(0.8f);
    return true;
}

}  // namespace dov
