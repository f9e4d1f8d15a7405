/*
 * Draws one cell of the collection book and reports taps on it. An entry not yet collected shows
 * its number but hides its name and picture, and ignores taps. A collected one sends its index as
 * an event, which keeps the cell independent of the scene that opens the popup.
 */
#include "game/progress/screens/book/NoteSprite.h"

#include "engine/base/Format.h"
#include "game/progress/screens/book/Events.h"
#include "game/progress/screens/book/NoteKind.h"
#include "game/ui/BadgeSprite.h"
#include "game/ui/Kit.h"

namespace dov {
namespace {

constexpr kit::Skin skin{"images/note_detail_cell.png", {0, 0, 58, 40}, {41, 23, 2, 2}};
constexpr Size cellSize{164, 184};
constexpr Vec2 pictureAt{83, 115};
constexpr Vec2 nameAt{83, 35};
constexpr kit::TextLook nameLook{.size = 18, .maxWidth = 150};
constexpr Vec2 numberAt{21, 174};
constexpr Vec2 crownAt{139, 162};
constexpr Vec2 newIconAt{144, 182};

/// Scales the picture of a collected entry to a width of 106 points. Some kinds have larger pictures.
float pictureScale(NoteType type) {
    // These kinds have pictures 140 wide, the others 116. The factors are about 0.76 and 0.91, and
    // both lead to 106.
    const bool isLarger = type == NoteTypeFoods || type == NoteTypeDishes || type == NoteTypeJunkItems;
    return isLarger ? 106.f / 140 : 106.f / 116;
}

}  // namespace

bool NoteSprite::init(const Note& note) {
    if (!NineSlice::init(skin.file, skin.cut, skin.center, cellSize)) return false;
    noteIndex = note.noteIndex;
    isCollected = note.isUnlocked;
    const std::string picture = isCollected ? format(NoteKind::of(note.noteType).smallPicture, note.id)
                                            : "images/note_detail_icon_unknown.png";
    // The unknown picture is scaled by the kind's factor too.
    kit::picture(this, picture, pictureAt, pictureScale(note.noteType));
    kit::text(this, isCollected ? note.name : "？？？？", nameAt, nameLook);
    kit::text(this, std::to_string(note.noteIndexForDisplay), numberAt, 16, colors::white);
    if (note.isBig) kit::picture(this, "images/note_detail_icon_king.png", crownAt);
    if (note.isNew) newIcon = kit::add(this, NewSprite::create(), newIconAt);
    // There is a mark only on a new entry, so the pointer is tested first.
    if (newIcon) newIcon->setScale(0.7f);
    return true;
}

void NoteSprite::onTouchEnded(const Touch& touch) {
    TouchableScale9Sprite::onTouchEnded(touch);
    // Read after the base has handled the end of the touch. An uncollected entry stops here, so
    // its details stay hidden.
    if (!isTapped || !isCollected) return;
    // The popup marks the entry as seen, but the scene does not rebuild its cells for that, so the
    // mark is taken off here.
    if (newIcon) newIcon->removeFromParent();
    events::noteTouchCell.send({noteIndex});
}

}  // namespace dov
