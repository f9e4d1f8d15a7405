/*
 * Draws the contents of an exam card onto a node that the caller owns. The caller first builds its
 * background from skinOf and size, then calls fill once, as CollaboCookingArenaCell does. A
 * cleared exam gets marks that it is passed where an open one gets its reward, and both show name,
 * description and time limit. There is no state here: a card is not updated when its exam changes,
 * and must be built again.
 */
#include "game/arena/screens/ExamCard.h"

#include "engine/base/Format.h"
#include "game/app/LocalizedString.h"
#include "game/arena/CookingArena.h"
#include "game/ui/BadgeSprite.h"
#include "game/ui/PriceTag.h"

namespace dov::examCard {
namespace {

constexpr kit::Skin openSkin{"images/cookingtest_cell.png", {0, 0, 20, 162}, {9, 44, 2, 2}};
constexpr kit::Skin clearedSkin{"images/cookingtest_cell_clear.png", {0, 0, 20, 54}, {9, 9, 2, 2}};

constexpr Vec2 iconPlace{61, 99};
constexpr Vec2 namePlace{119, 128};
constexpr Vec2 descriptionPlace{198, 21};
constexpr Vec2 limitTitlePlace{203, 95};
constexpr Vec2 clockPlace{225, 94};
constexpr Vec2 limitPlace{240, 95};
constexpr Vec2 clearedPlace{183, 65};
constexpr Vec2 badgePlace{373, 157};

constexpr Vec2 rewardTitlePlace{139, 64};
constexpr Vec2 recipePlace{200, 64};
constexpr Vec2 ticketIconPlace{194, 63};
constexpr Vec2 ticketsPlace{227, 64};
constexpr Vec2 diaIconPlace{266, 65};
constexpr Vec2 diaPlace{292, 64};
constexpr float letterGap = 3;

// Hours and minutes come from whole divisions, and left-over seconds are dropped: 5430 gives 5430
// / 3600 = 1 hour and 1830 / 60 = 30 minutes.
void addTimeLimit(Node* card, int seconds) {
    kit::text(card, LocalizedString("cooking_arena_scene_limit_title", "制限時間:"), limitTitlePlace,
              {.size = 20, .anchor = kit::rightMiddle});
    kit::picture(card, "images/cookingtest_icon_clock.png", clockPlace);
    // A translation must keep two integer placeholders, hours before minutes, because format fills
    // them in that order.
    const std::string form = LocalizedString("cooking_arena_cell_limit_desc", "%d時間%02d分");
    kit::text(card, format(form, seconds / 3600, seconds % 3600 / 60), limitPlace,
              {.size = 20, .anchor = kit::leftMiddle});
}

// `left` is the middle of the letter's left edge, hence the change of anchor after the picture is
// made.
void addCostumeTicket(Node* card, const std::string& name, Vec2 left) {
    Node* const letter = kit::picture(card, "images/common_icon_letter.png", left, 0.7f);
    letter->setAnchor(kit::leftMiddle);
    Label* const label =
        kit::text(card, name, left + Vec2{letter->size().width / 2 + letterGap, 0},
                  {.size = 18, .anchor = kit::leftMiddle, .align = Align::left, .maxWidth = 200});
    // Taken from the label's own font size and not from the 18 above, so the line height follows
    // the size that the label really has.
    label->setLineHeight(label->fontSize() + 1);
}

// The title is kept in a variable for its width, which the costume ticket's place depends on. The
// other two kinds stand at fixed places, so a much longer translation of the title could run into
// them.
void addReward(Node* card, const CookingArena& exam) {
    const Label* const title =
        kit::text(card, LocalizedString("cooking_arena_cell_reward", "報酬:"), rewardTitlePlace, 20);
    switch (exam.getReward()) {
        case CookingArena::Reward::diaAndTickets:
            kit::picture(card, iconOf(Currency::ticket), ticketIconPlace, 0.7f);
            kit::text(card, std::to_string(exam.getRewardTicket()), ticketsPlace, 22);
            kit::picture(card, iconOf(Currency::dia), diaIconPlace, 0.8f);
            kit::text(card, std::to_string(exam.getRewardDia()), diaPlace, 22);
            break;
        case CookingArena::Reward::recipe:
            kit::price(card, Currency::recipe, exam.getRewardName(), recipePlace,
                       {.size = 16, .iconScale = 0.7f, .gap = 15, .maxWidth = 172});
            break;
        case CookingArena::Reward::costumeTicket:
            // The title is centred on its place, so half its width plus the gap is where the
            // ticket starts. A title 60 wide gives 139 + 30 + 3 = 172.
            addCostumeTicket(card, exam.getRewardName(),
                             rewardTitlePlace + Vec2{title->size().width / 2 + letterGap, 0});
            break;
    }
}

}  // namespace

// Asks isCleared just as fill does, so frame and contents match if the exam's state does not
// change between the two calls.
kit::Skin skinOf(const CookingArena& exam) { return exam.isCleared() ? clearedSkin : openSkin; }

// Places count from the lower left corner of a card of the declared size, 396 by 164. The
// description is passed in, so a caller may show a text other than the exam's own.
void fill(Node* card, const CookingArena& exam, const std::string& description, Vec2 newMarkPlace) {
    const bool isCleared = exam.isCleared();
    kit::picture(card, isCleared ? "images/cookingtest_icon_clear.png" : "images/cookingtest_icon_test.png",
                 iconPlace);
    kit::text(card, exam.getName(), namePlace, {.size = 33, .anchor = kit::leftMiddle, .maxWidth = 220});
    kit::text(card, description, descriptionPlace, {.size = 20, .maxWidth = 376});
    addTimeLimit(card, exam.getLimitSec());
    // The two branches share one strip of the card: the clear label is at height 65 and the reward
    // at 64. Drawing both would put one over the other.
    if (isCleared) {
        kit::picture(card, "images/cookingtest_label_clear.png", clearedPlace);
        kit::picture(card, "images/cookingtest_icon_badge.png", badgePlace);
    } else {
        addReward(card, exam);
    }
    if (exam.isNew()) kit::add(card, NewSprite::create(), newMarkPlace)->setScale(0.8f);
}

}  // namespace dov::examCard
