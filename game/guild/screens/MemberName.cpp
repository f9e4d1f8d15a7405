/*
 * Adds a nickname through the usual text path if the current font covers it, and otherwise builds
 * an Arial label and applies size, color, anchor and width limit by hand.
 */
#include "game/guild/screens/MemberName.h"

#include "engine/text/Fonts.h"
#include "game/app/LangManager.h"
#include "game/ui/FontUtils.h"

namespace dov::kit {

Label* memberName(Node* parent, const std::string& name, Vec2 at, const TextLook& look) {
    if (fonts::covers(LangManager::getFontName(), name)) return text(parent, name, at, look);
    Label* const label = add(parent, Label::create(name, "Arial", look.size), at);
    label->setColor(look.color);
    label->setAnchor(look.anchor);
    if (look.maxWidth > 0) FontUtils::shrinkWidth(label, look.maxWidth);
    return label;
}

}  // namespace dov::kit
