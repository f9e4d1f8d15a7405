/*
 * Builds a text field from an edit box with a nine-slice picture behind it.
 */
#include "game/ui/FormField.h"

#include "game/app/LangManager.h"

namespace dov::kit {

EditBox* field(Node* parent, Vec2 at, const FieldLook& look, const std::string& placeholder) {
    constexpr Color paleBrown{177, 151, 126};
    const EditBox::Look letters{look.font ? look.font : LangManager::getFontNameForEditbox(), look.fontSize,
                                brown, placeholder, paleBrown};
    EditBox* const box = add(parent, EditBox::create(look.size, nullptr, letters), at);
    // The background is a child of the box and so moves with it. The z of -1 puts it behind the
    // box's text.
    nineSlice(box, look.skin, look.size, look.size.center())->setZ(-1);
    box->setMaxLength(look.maxLength);
    box->setMasked(look.masked);
    return box;
}

}  // namespace dov::kit
