#include "game/home/screens/buildings/HomeBuilding.h"

#include <algorithm>

#include "engine/base/Format.h"
#include "engine/graphics/Texture.h"
#include "engine/io/Files.h"
#include "game/app/SoundManager.h"
#include "game/ui/Kit.h"
#include "game/ui/ModalLayer.h"

namespace dov {

HomeBuilding::HomeBuilding() {
    swallowTouches(*this);  // otherwise a tap would also reach an airship behind the building
}

bool HomeBuilding::init(const char* picture, int illustId, const NamePlate& name) {
    if (!Sprite::init(format(picture, illustId))) return false;
    kit::caption(this, name.text, name.place, {name.fontSize, kit::brown, 3});
    return true;
}

bool HomeBuilding::onTouchBegan(const Touch& touch) {
    // The gauge and the "CHECK" bubble belong to the building, although they can be above its roof.
    bool isOnBuilding = isBelowRoof(touch.in(*this));
    forEachBelow([&](Node& part) {
        isOnBuilding |= part.isShown() && Rect{{}, part.size()}.contains(touch.in(part));
    });
    return isOnBuilding && TouchableSprite::onTouchBegan(touch);
}

/// Whether the picture is opaque at this point or above it. It is decoded again for each tap, because its
/// pixels aren't kept in memory.
bool HomeBuilding::isBelowRoof(Vec2 point) const {
    constexpr int mostlyOpaque = 128;
    if (!Rect{{}, size()}.contains(point)) return false;
    const Pixels pixels = Pixels::decodePng(files::read(picture()->file()));
    if (pixels.empty()) return true;
    const int column = std::min(static_cast<int>(point.x), pixels.width - 1);
    const int row = std::min(static_cast<int>(size().height - point.y), pixels.height - 1);
    for (int y = 0; y <= row; ++y) {
        if (pixels.bytes[(y * pixels.width + column) * 4 + 3] > mostlyOpaque) return true;
    }
    return false;
}

void HomeBuilding::onTouchEnded(const Touch& touch) {
    TouchableSprite::onTouchEnded(touch);
    if (isTapped && getIsEnable()) enter();
}

void HomeBuilding::playTapSound() { SoundManager::playSE("sounds/6_se_select.mp3"); }

}  // namespace dov
