/*
 * Fills the panel of a collection entry with its picture, description, record and share button.
 * The base's init has to succeed first, since it stores the entry in note and creates the panel
 * that the other methods draw on. The kind of the entry decides the file names, the form of the
 * record and what is shared. For one hunt target the picture also takes touches, and enough of
 * them in a short time start an extra layer over the popup.
 */
#include "game/progress/screens/book/NoteDetailPopup.h"

#include "engine/app/Clock.h"
#include "game/app/SoundManager.h"
#include "game/core/tables/MyStringUtils.h"
#include "game/hunt/HuntTargetManager.h"
#include "game/progress/screens/book/NoteKind.h"
#include "game/progress/screens/book/QorbiDeathSuddenlyLayer.h"
#include "game/services/SNSManager.h"
#include "game/services/ShareTextManager.h"
#include "game/ui/FontUtils.h"
#include "game/ui/PriceTag.h"
#include "game/ui/Share.h"

namespace dov {
namespace {

constexpr Vec2 crownAt{473, 683};
// An x of 271 is the middle of the panel, which is 542 wide.
constexpr Vec2 floorAt{271, 526};
constexpr Vec2 pictureAt{271, 573};
constexpr Vec2 nameAt{273, 417};
constexpr Vec2 descriptionAt{266, 382};
constexpr Size descriptionBox{406, 200};
constexpr Vec2 recordBoxAt{166, 96};
constexpr Vec2 recordCaptionAt{165, 149};
constexpr Vec2 recordAt{167, 89};
constexpr Vec2 shareHeadingAt{414, 134};
constexpr Vec2 shareAt{412, 78};

constexpr int qorbi = 7;  // the id of the animal that can be poked
// Seventy pokes within the window mean about seven a second.
constexpr size_t deadlyPokes = 70;
constexpr int withinSeconds = 10;

}  // namespace

bool NoteDetailPopup::init(const Note& shown) {
    if (!NotePopupBase::init(shown)) return false;
    addPicture();
    kit::text(panel, note.name, nameAt, {.size = 28, .maxWidth = 480});
    // Anchored at its top edge, the box reaches from y 382 down to 182 and so ends above the
    // record's caption at 149.
    Label* const description = kit::text(panel, note.desc, descriptionAt,
                                         {.size = 24,
                                          .color = descriptionColor,
                                          .anchor = {0.5f, 1},
                                          .align = Align::left,
                                          .box = descriptionBox});
    // A description too long for the box is made smaller, so that it does not run into the record
    // below.
    FontUtils::shrinkWidthAndHeight(description, descriptionBox.width, descriptionBox.height);
    addRecord();
    kit::text(panel, "- Share -", shareHeadingAt, 29);
    kit::shareButton(panel, shareAt, [this] { share(SNSType::Share); });
    return true;
}

void NoteDetailPopup::addPicture() {
    if (note.isBig) kit::picture(panel, "images/note_detail_icon_king.png", crownAt);
    kit::picture(panel, "images/note_detail_bg_floor.png", floorAt);
    // The pattern from NoteKind takes the id. Foods and dishes are drawn at five sixths of their
    // size.
    Sprite* const picture = kit::picture(panel, format(NoteKind::of(note.noteType).largePicture, note.id),
                                         pictureAt, isFood() ? 5.f / 6 : 1);
    // Ids count within a kind, so another kind may have its own entry 7; both have to match.
    if (note.noteType != NoteTypeTargets || note.id != qorbi) return;
    // The handler belongs to the picture, so the captured pointer is valid whenever it runs. A
    // poke counts at the press, and the answer is false even for a hit.
    picture->touch().began = [this, picture](const Touch& touch) {
        // The bounds of a node are in its parent's coordinates, so the touch is converted to those
        // of the panel.
        if (picture->bounds().contains(touch.in(*panel))) tapQorbi(*picture);
        return false;
    };
}

// The record's meaning depends on the kind: a price in coins for foods and dishes, a weight in kg
// for hunt targets, a bare number for the rest.
void NoteDetailPopup::addRecord() {
    kit::picture(panel, "images/note_detail_popup_items_bg.png", recordBoxAt);
    kit::picture(panel, NoteKind::of(note.noteType).recordCaption, recordCaptionAt);
    if (isFood()) {
        kit::price(panel, Currency::coin, note.record, recordAt,
                   {.size = 40, .gap = 20, .maxWidth = 112, .centered = true});
        return;
    }
    const std::string record = note.noteType == NoteTypeTargets
                                   ? MyStringUtils::toWeightString(note.record) + "kg"
                                   : std::to_string(note.record);
    kit::text(panel, record, recordAt, {.size = 40, .maxWidth = 190});
}

// Sounds have no text here and would get an empty one; NoteListScene opens another popup for them.
std::string NoteDetailPopup::shareText() const {
    ShareTextManager& texts = *ShareTextManager::getInstance();
    switch (note.noteType) {
        case NoteTypeFoods:
            return texts.getNoteFoodDetailText(note.name);
        case NoteTypeDishes:
            return texts.getNoteDishDetailText(note.name);
        case NoteTypeHuntItems:
            return texts.getNoteHuntItemDetailText(note.name);
        case NoteTypeTraps:
            return texts.getNoteTrapDetailText(note.name);
        case NoteTypeJunkItems:
            return texts.getNoteJunkItemDetailText(note.name);
        case NoteTypeTargets:
            return texts.getNoteHuntTargetDetailText(
                note.name, HuntTargetManager::getInstance()->getHuntTarget(note.id)->getShortDesc(),
                MyStringUtils::toWeightString(note.record));
        default:
            return "";
    }
}

void NoteDetailPopup::share(SNSType sns) {
    // A dish is shared by its id, through a post of its own; the other kinds share a screenshot.
    if (note.noteType == NoteTypeDishes) {
        SNSManager::getInstance()->postDishImage(sns, shareText(), note.id, "note");
    } else {
        SNSManager::getInstance()->postScreenShot(sns, shareText(), "note");
    }
}

void NoteDetailPopup::tapQorbi(Node& picture) {
    constexpr float step = 0.07f;
    SoundManager::playSE("sounds/se_touch.mp3");
    // A quick second poke cuts the running bounce short. The scales are absolute and end at 1, the
    // size this picture started with, so broken-off bounces do not add up.
    picture.stopAllActions();
    picture.run(sequence(scaleTo(step, 1.3f), scaleTo(step, 0.7f), scaleTo(step, 1.15f), scaleTo(step, 1)));

    const int64_t now = deviceClock::seconds();
    pokes.push_back(now);
    // Dropping old pokes after adding the new one leaves just those of the window. At second 100
    // the pokes from 90 onwards still count, and 89 is dropped.
    std::erase_if(pokes, [now](int64_t time) { return time < now - withinSeconds; });
    if (pokes.size() < deadlyPokes) return;
    // Starts the count afresh; otherwise the very next poke would start the layer again.
    pokes.clear();
    kit::add(contentLayer, QorbiDeathSuddenlyLayer::create(), {})->startAnimation();
}

}  // namespace dov
