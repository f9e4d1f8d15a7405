#pragma once

#include <string>

#include "engine/widget/EditBox.h"
#include "game/ui/Kit.h"

namespace dov::kit {

namespace skins {
/// The usual nine-slice cut of a field's background.
constexpr Skin field(const char* file) { return {file, {0, 0, 12, 12}, {5, 5, 2, 2}}; }
}  // namespace skins

struct FieldLook {
    Skin skin;
    Size size{412, 76};
    float fontSize = 30;
    int maxLength = 0;  // in characters; 0 means no limit
    bool masked = false;
    const char* font = nullptr;  // null: the language's font for input
};

/// A text field of one line. While it is empty and nobody types in it, it shows the placeholder in a paler
/// colour.
EditBox* field(Node* parent, Vec2 at, const FieldLook& look, const std::string& placeholder = {});

}  // namespace dov::kit
