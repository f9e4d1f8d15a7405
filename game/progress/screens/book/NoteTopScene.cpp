/*
 * Builds the first page of the collection book and opens the list of the kind that the player
 * taps. `init` puts the dishes' button on top and fills a grid of up to six small buttons below
 * it; both sorts get their percentage and their mark for new items from `addProgress`. Titles and
 * icons come from NoteKind, the percentages from NoteManager, and they are read while the page is
 * built. Each button ends in `moveListView`, which decides at the tap whether the list may open.
 */
#include "game/progress/screens/book/NoteTopScene.h"

#include "engine/base/Format.h"
#include "game/app/CrashlyticsUtils.h"
#include "game/app/LocalizedString.h"
#include "game/core/UserData.h"
#include "game/progress/FinalGoalManager.h"
#include "game/progress/UnlockManager.h"
#include "game/progress/screens/book/NoteKind.h"
#include "game/progress/screens/book/NoteListScene.h"
#include "game/ui/AlertView.h"
#include "game/ui/BadgeSprite.h"
#include "game/ui/Kit.h"
#include "game/ui/paging/PagedGrid.h"

namespace dov {
namespace {

// Offsets from the middle of the screen, and the distance between the small buttons
constexpr Vec2 dishesAt{0, 280};
constexpr Vec2 headingAt{-270, 120};
constexpr Vec2 firstSmallAt{-184, -38};
// With three columns and two rows, x is -184, 0 and 184, and y is -38 and -272.
constexpr Vec2 smallStep{184, -234};

constexpr kit::ButtonLook largeLook{{"images/note_btn_l.png", {0, 0, 236, 232}, {23, 62, 2, 2}}, {538, 236}};
// Positions on a button are relative to that button, not to the screen.
constexpr Vec2 largeTitleAt{279, 166};
constexpr float iconGap = 10;
constexpr Vec2 captionAt{209, 108};
constexpr Vec2 largePercentAt{379, 108};
constexpr Vec2 chefTitleAt{269, 40};

constexpr kit::ButtonLook smallLook{{"images/note_btn_s.png", {0, 0, 104, 202}, {51, 54, 2, 2}}, {164, 204}};
// Icon, title and percentage share x 82, half the button's width of 164, so they stand in one
// centred column.
constexpr Vec2 smallIconAt{82, 150};
constexpr Vec2 smallTitleAt{82, 80};
constexpr Vec2 smallPercentAt{82, 40};

/// Shows how much of a kind is collected, and whether it has something new.
void addProgress(Node* button, NoteType type, Vec2 percentAt) {
    kit::text(button, format("%d%%", NoteManager::getUnlockPer(type)), percentAt, 20, colors::white);
    if (!NoteManager::hasNewItem(type)) return;
    if (Node* const mark = kit::add(button, NewSprite::create(), {})) {
        mark->setScale(0.7f);
        mark->setPosition(button->size().width - mark->size().width / 2, button->size().height);
    }
}

}  // namespace

ref<TabChild> routes::notePage() { return NoteTopScene::create(); }

NoteTopScene::NoteTopScene() { CrashlyticsUtils::logClassName(this); }

bool NoteTopScene::init() {
    addDishes();
    kit::text(this, LocalizedString("note_top_scene_other", "その他の記録"), visibleCenter + headingAt,
              {.size = 25, .anchor = kit::leftMiddle});
    std::vector<NoteType> others{NoteTypeFoods, NoteTypeHuntItems, NoteTypeTraps, NoteTypeTargets,
                                 NoteTypeJunkItems};
    // The sounds take the sixth place of the grid, which stays empty until the reward is taken. A
    // seventh kind would run past the end of `slots`.
    if (FinalGoalManager::didUnlockReward()) others.push_back(NoteTypeSound);
    const std::vector<Vec2> slots = GridLayout::rows(visibleCenter + firstSmallAt, smallStep, 3, 2);
    for (size_t i = 0; i < others.size(); ++i) addSmallButton(others[i], slots[i]);
    return true;
}

void NoteTopScene::addDishes() {
    const NoteKind& kind = NoteKind::of(NoteTypeDishes);
    Node* const button =
        kit::button(this, largeLook, "", visibleCenter + dishesAt, [this] { moveListView(NoteTypeDishes); });
    const Label* const title = kit::text(button, kind.title.localized(), largeTitleAt, 40);
    // The icon ends 10 points left of the title's measured edge, so the two stay together however
    // long the translated title is.
    kit::picture(button, kind.icon, {title->bounds().x - iconGap, largeTitleAt.y})
        ->setAnchor(kit::rightMiddle);
    kit::text(button, LocalizedString("note_top_scene_comp_per", "コンプリート率"), captionAt, 25);
    kit::text(button, format("-%s-", UserData::getInstance()->getRankName()), chefTitleAt,
              {.size = 25, .maxWidth = 490});
    addProgress(button, NoteTypeDishes, largePercentAt);
}

void NoteTopScene::addSmallButton(NoteType type, Vec2 at) {
    const NoteKind& kind = NoteKind::of(type);
    // The button can be tapped again, because the traps' button may only say that they are locked.
    Node* const button =
        kit::button(this, smallLook.repeating(), "", at, [this, type] { moveListView(type); });
    kit::picture(button, kind.icon, smallIconAt);
    kit::text(button, kind.title.localized(), smallTitleAt, {.size = 18, .lineHeight = 18});
    addProgress(button, type, smallPercentAt);
}

void NoteTopScene::moveListView(NoteType type) {
    // The lock is checked at each tap, so the button needs no rebuilding once the traps are
    // unlocked.
    if (type == NoteTypeTraps && !UnlockManager::isTrapUnlocked()) {
        AlertView::showMessageBox(LocalizedString("note_top_scene_lock_title", "わな"),
                                  LocalizedString("note_top_scene_lock_body",
                                                  "レストランを改築すると\nわなが使えるようになるよ！"));
        return;
    }
    changeLayer(NoteListScene::create(type), TabNoteList);
}

}  // namespace dov
