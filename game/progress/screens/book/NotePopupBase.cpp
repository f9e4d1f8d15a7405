/*
 * Prepares what the popups of the collection book share, and has to succeed before a derived init
 * uses note or panel.
 */
#include "game/progress/screens/book/NotePopupBase.h"

#include "engine/base/Format.h"
#include "game/ui/Kit.h"

namespace dov {
namespace {

constexpr kit::Skin panelSkin{"images/note_detail_popup_bg.png", {0, 0, 426, 277}, {369, 75, 2, 2}};
constexpr Size panelSize{542, 754};
constexpr Vec2 numberAt{90, 699};

}  // namespace

bool NotePopupBase::init(const Note& shown) {
    if (!PopupBaseLayer::init()) return false;
    note = shown;
    // Works on the popup's own copy; the entry passed in is const and keeps its flag.
    if (note.isNew) note.dismissNewFlag();
    panel = kit::panel(contentLayer, panelSize, panelSkin);
    kit::text(panel, format("No.%d", note.noteIndexForDisplay), numberAt, 25, colors::white);
    kit::closeButton(panel, [this] { closeTapped(); });
    return true;
}

}  // namespace dov
