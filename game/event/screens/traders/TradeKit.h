#pragma once

#include <initializer_list>

#include "game/event/DiaExchangeManager.h"
#include "game/ui/Kit.h"
#include "game/ui/PriceTag.h"

/// Widgets of the traders' popups.
namespace dov::tradeKit {

inline constexpr Size panelSize{592, 838};
inline constexpr kit::Skin choiceSkin = kit::skins::likeMenu("images/barter_setting_bg.png");
inline constexpr kit::Skin boxSkin = kit::skins::box("images/barter_bg_item.png");
inline constexpr const char* floorFile = "images/barter_setting_confirm_floor.png";

inline void title(Node* panel, const std::string& words) { kit::title(panel, words, {299, 797}, 32); }

/// A bar with a heading, across the panel at that height.
inline void section(Node* panel, const std::string& heading, float y) {
    constexpr kit::Skin skin{"images/bater_setting_section_bg.png", {0, 0, 36, 36}, {17, 0, 2, 36}};
    kit::text(kit::nineSlice(panel, skin, {476, 36}, {296, y}), heading, {239, 17}, 24);
}

inline const char* iconOf(DiaExchangeManager::Type type) {
    return dov::iconOf(type == DiaExchangeManager::ticket ? Currency::ticket : Currency::coin);
}

struct RowPiece {
    Node* node;
    float gapAfter = 0;
};
/// Arranges the pieces from left to right in a row that is centred at `middle`.
inline void centerRow(Vec2 middle, std::initializer_list<RowPiece> pieces) {
    float x = middle.x;
    for (const auto& [node, gapAfter] : pieces) x -= (node->size().width + gapAfter) / 2;
    for (const auto& [node, gapAfter] : pieces) {
        node->setAnchor(kit::leftMiddle);
        node->setPosition(x, middle.y);
        x += node->size().width + gapAfter;
    }
}

}  // namespace dov::tradeKit
