/*
 * Lays out the detail board of one exam: a stretched base, the name on a plate, and a pager over
 * both. The first page holds the needed dishes; a second page with the reward is added only while
 * the exam is not cleared. init works from back to front and reads the exam once, and addReward
 * picks a layout by the kind of reward. The board keeps no pointer to the exam, so a board made
 * before the exam is cleared goes on showing the reward page.
 */
#include "game/arena/screens/ExamBoard.h"

#include "game/arena/CookingArena.h"
#include "game/mission/screens/NeededFoodsRow.h"
#include "game/ui/PriceTag.h"
#include "game/ui/paging/PageScrollView.h"

namespace dov {
namespace {

constexpr kit::Skin baseSkin{"images/cookingtest_detail_base.png", {0, 0, 5, 19}, {1, 15, 2, 2}};
constexpr Size baseSize{852, 496};
constexpr Vec2 basePlace{426, 398};
constexpr kit::Skin plateSkin{"images/cookingtest_detail_title_bg.png", {0, 0, 182, 92}, {90, 0, 2, 92}};
constexpr Size plateSize{524, 92};
constexpr Vec2 platePlace{426, 645};
constexpr Vec2 namePlace{258, 50};
constexpr Size pageSize{620, 250};
// The pager is placed by its lower left corner: 116 + 620 / 2 = 426, the same middle as baseSize
// has.
constexpr Vec2 pagesPlace{116, 325};
constexpr Vec2 previousPlace{156, 450};
constexpr Vec2 nextPlace{695, 450};

constexpr Vec2 dishesPlace{310, 182};
constexpr NeededFoodLook dishLook{
    .step = 164,
    .box = 126,
    .pictureScale = 0.9f,
    .plateAt = {97, 11},
    .countSize = 16,
    .tick = "images/cookingtest_detail_icon_check.png",
    .tickAt = {100, 105},
    .nameAt = {64, -45},
    .name = kit::TextLook{.size = 22, .box = {150, 100}, .spacing = -2.2f, .lineHeight = 22},
    .plate = "images/cookingtest_detail_amount_bg.png"};

// The reward's box, and the positions of its contents.
constexpr kit::Skin boxSkin{"images/cookingtest_detail_bg_item.png", {0, 0, 30, 30}, {14, 14, 2, 2}};
constexpr Size boxSize{460, 202};
// In the coordinates of the pager's container. Pages are 620 wide, so the middle of the second is
// 620 + 310 = 930; a new pageSize needs a new value here.
constexpr Vec2 boxPlace{930, 125};
constexpr Vec2 captionPlace{230, 199};
constexpr Vec2 diaPlace{114, 103};
constexpr Vec2 ticketsPlace{265, 103};
constexpr Vec2 recipePlace{129, 125};
constexpr Vec2 recipeNamePlace{250, 106};
constexpr Vec2 letterPlace{114, 103};
constexpr Vec2 letterNamePlace{143, 101};

// The contents are children of the box, so their places count from the box and not from the page.
// The switch has no default: a new kind of reward would show just the box and its caption until it
// gets a case.
void addReward(Node* pages, const CookingArena& exam) {
    Node* const box = kit::nineSlice(pages, boxSkin, boxSize, boxPlace);
    kit::picture(box, "images/cookingtest_detail_label_reward.png", captionPlace);
    switch (exam.getReward()) {
        case CookingArena::Reward::diaAndTickets:
            kit::price(box, Currency::dia, exam.getRewardDia(), diaPlace, {.size = 32, .gap = 29});
            kit::price(box, Currency::ticket, exam.getRewardTicket(), ticketsPlace, {.size = 32, .gap = 26});
            break;
        case CookingArena::Reward::recipe:
            kit::picture(box, iconOf(Currency::recipe), recipePlace);
            kit::text(box, exam.getRewardName(), recipeNamePlace,
                      {.size = 24, .align = Align::left, .box = {200, 70}, .lineHeight = 24});
            break;
        case CookingArena::Reward::costumeTicket:
            kit::picture(box, "images/common_icon_letter.png", letterPlace);
            kit::text(box, exam.getRewardName(), letterNamePlace,
                      {.anchor = kit::leftMiddle, .align = Align::left, .maxWidth = 305});
            break;
    }
}

}  // namespace

bool ExamBoard::init(const CookingArena& exam, const std::vector<Foods::Stuff>& dishes) {
    kit::nineSlice(this, baseSkin, baseSize, basePlace);
    kit::text(kit::nineSlice(this, plateSkin, plateSize, platePlace), exam.getName(), namePlace, 30,
              colors::white);

    // The same flag sets the page count and decides on addReward below. Keep them together, or the
    // pager gets an empty second page or a reward that has no page.
    const bool hasReward = !exam.isCleared();
    PageScrollView* const pager = kit::add(this, PageScrollView::create(pageSize), pagesPlace);
    pager->setPageCount(hasReward ? 2 : 1);
    Node* const pages = pager->container();
    kit::picture(pages, "images/restaurant_mission_main_floor.png", pageSize.center());
    kit::add(pages, NeededFoodsRow::create(dishes, dishLook), dishesPlace);
    if (hasReward) addReward(pages, exam);
    // The arrows hang on the board and not on the container, so they stay in place while the pages
    // move.
    pager->addArrows(this, previousPlace, nextPlace, "images/common_bonuspopup_btn_");
    return true;
}

}  // namespace dov
