/*
 * Shows one kind of the collection book as swipeable pages under a heading with the collected
 * count. The entries are read once, at init, and the heading, the pages and the share text work
 * from that list. A tapped cell does not call the scene but sends noteTouchCell with the entry's
 * index, and the scene opens the matching popup. For the list of sounds, entering and leaving also
 * pause and restart the music, depending on where the player goes.
 */
#include "game/progress/screens/book/NoteListScene.h"

#include <algorithm>

#include "game/app/CrashlyticsUtils.h"
#include "game/app/LocalizedString.h"
#include "game/app/SoundManager.h"
#include "game/core/UserData.h"
#include "game/progress/screens/book/Events.h"
#include "game/progress/screens/book/NoteDetailPopup.h"
#include "game/progress/screens/book/NoteKind.h"
#include "game/progress/screens/book/NoteSoundDetailPopup.h"
#include "game/progress/screens/book/NoteSprite.h"
#include "game/restaurant/Events.h"
#include "game/services/SNSManager.h"
#include "game/services/ShareTextManager.h"
#include "game/ui/Kit.h"
#include "game/ui/Share.h"
#include "game/ui/paging/PagedGrid.h"

namespace dov {
namespace {

// Offsets from the middle of the screen
constexpr Vec2 backAt{-240, 378};
constexpr Vec2 plateAt{70, 378};
// Half of pageHeight, so the page is centred on the screen. The dots at -368 lie below its lower
// edge.
constexpr float pagesY = -300;
constexpr Vec2 dotsAt{0, -368};
// Offsets from the sides of the screen
constexpr float arrowInset = 20;
constexpr float shareInset = 80;

constexpr kit::Skin plateSkin{"images/note_detail_title.png", {0, 0, 133, 74}, {19, 0, 2, 74}};
constexpr Size plateSize{412, 74};
constexpr Vec2 titleAt{156, 37};
constexpr Vec2 percentAt{372, 37};

constexpr float pageHeight = 600;
/// Taller than a page, because the NEW marks of the first row reach above it.
constexpr float viewHeight = 670;
// The negative height makes each row lie below the one before. Cells of 164 by 184 are left with
// gaps of 20 both ways.
constexpr Vec2 cellStep{184, -204};

}  // namespace

NoteListScene::NoteListScene() { CrashlyticsUtils::logClassName(this); }

bool NoteListScene::init(NoteType kind) {
    type = kind;
    notes = NoteManager::getResouces(type);
    // Clears the mark of the kind as a whole. The marks of single entries stay until their popup
    // is opened.
    if (NoteManager::hasNewItem(type)) NoteManager::setNewFlag(type, false);
    addHeading();
    addPages();
    kit::shareButton(this, visibleCenter + Vec2{visibleSize.width / 2 - shareInset, dotsAt.y},
                     [this] { share(SNSType::Share); });
    // The event carries just an index, which is looked up within this scene's kind.
    on(events::noteTouchCell, [this](const events::NoteCell& cell) { showDetail(cell.id); });
    // Remembered for onExit, which must not start the restaurant's music on the way home.
    on(events::tabBackbuttonTapped, [this] { isGoingHome = true; });
    return true;
}

int NoteListScene::collected() const {
    return static_cast<int>(std::ranges::count_if(notes, &Note::isUnlocked));
}

void NoteListScene::addHeading() {
    kit::button(this, kit::plain("images/note_detail_btn_back.png", 25).closing(),
                LocalizedString("note_list_scene_back", "一覧へ"), visibleCenter + backAt,
                [this] { backToNoteTop(); });
    Node* const plate = kit::nineSlice(this, plateSkin, plateSize, visibleCenter + plateAt);
    // For 12 of 40 entries this reads "12/40 種類" after the kind's prefix. Sounds have no prefix,
    // so their heading is the count alone.
    const std::string count = format(LocalizedString("note_list_scene_unlock_per", "%d/%d 種類"), collected(),
                                     static_cast<int>(notes.size()));
    kit::text(plate, NoteKind::of(type).listPrefix.localized() + count, titleAt,
              {.size = 30, .maxWidth = 285});
    kit::text(plate, format("%d%%", NoteManager::getUnlockPer(type)), percentAt,
              {.size = 20, .color = colors::white, .anchor = kit::rightMiddle});
}

void NoteListScene::addPages() {
    const Size page{visibleSize.width, pageHeight};
    // The first slot is one step left of and above the page's middle, which centres the block of
    // three by three. On a page 640 wide the slots run from (136, 504) to (504, 96).
    PagedGrid* const grid = kit::grid(this, {visibleOrigin.x, visibleCenter.y + pagesY},
                                      {.page = page,
                                       .slots = GridLayout::rows(page.center() - cellStep, cellStep, 3, 3),
                                       .view = {page.width, viewHeight},
                                       .lazy = true});
    // The callback reads notes by index after this method has returned, so the vector must not
    // shrink while the grid is in use.
    grid->fill(static_cast<int>(notes.size()),
               [this](int index) { return NoteSprite::create(notes[index]); });
    // The arrows sit at the same height, 20 points in from the left and right sides.
    const Vec2 toArrow{visibleSize.width / 2 - arrowInset, 0};
    grid->addArrows(this, visibleCenter - toArrow, visibleCenter + toArrow);
    grid->addDots(this, visibleCenter + dotsAt);
}

void NoteListScene::showDetail(int noteIndex) {
    // Asked from the manager again, because the copy in notes dates from init and may still call
    // an entry new that has been opened since. An index without an entry is ignored, without a
    // sound.
    const std::optional<Note> note = NoteManager::getNote(type, noteIndex);
    if (!note) return;
    SoundManager::playSE("sounds/6_se_select.mp3");
    if (type == NoteTypeSound) {
        NoteSoundDetailPopup::create(*note)->showAlert(getOverlayLayer());
    } else {
        NoteDetailPopup::create(*note)->showAlert(getOverlayLayer());
    }
}

// The texts take the number collected; that of the dishes also names the player's rank. Sounds are
// shared with an empty text.
std::string NoteListScene::shareText() const {
    ShareTextManager& texts = *ShareTextManager::getInstance();
    switch (type) {
        case NoteTypeFoods:
            return texts.getNoteFoodTopText(collected());
        case NoteTypeDishes:
            return texts.getNoteDishTopText(collected(), UserData::getInstance()->getRankName());
        case NoteTypeHuntItems:
            return texts.getNoteHuntItemTopText(collected());
        case NoteTypeTraps:
            return texts.getNoteTrapTopText(collected());
        case NoteTypeTargets:
            return texts.getNoteHuntTargetTopText(collected());
        case NoteTypeJunkItems:
            return texts.getNoteJunkItemTopText(collected());
        default:
            return "";
    }
}

void NoteListScene::share(SNSType sns) {
    SNSManager::getInstance()->postScreenShot(sns, shareText(), "note");
}

void NoteListScene::backToNoteTop() { changeLayer(routes::notePage(), TabNote); }

void NoteListScene::onEnter() {
    TabChild::onEnter();
    // The other lists leave the music alone. The event goes out before the music is paused.
    if (type != NoteTypeSound) return;
    events::willEnterNoteSoundTest.send();
    SoundManager::pauseBGM();
}

void NoteListScene::onExit() {
    TabChild::onExit();
    // Going back to the book's top page or to another tab brings the restaurant's music back,
    // which onEnter had paused. After the home button it stays off here.
    if (type == NoteTypeSound && !isGoingHome) SoundManager::playBGMRestaurant(false);
}

}  // namespace dov
