/*
 * Builds the header from the place's id: the id leads to the animal, the animal to its tool, and
 * the tool to the picture and level marks on the plate. The photo button stands beside the plate
 * and posts a screenshot.
 */
#include "game/hunt/screens/HuntHeader.h"

#include "engine/base/Format.h"
#include "engine/scene/Director.h"
#include "game/app/SoundManager.h"
#include "game/hunt/HuntEventManager.h"
#include "game/hunt/HuntItem.h"
#include "game/hunt/HuntTarget.h"
#include "game/hunt/MapManager.h"
#include "game/hunt/screens/map/LevelMarks.h"
#include "game/services/SNSManager.h"
#include "game/ui/Kit.h"

namespace dov {
namespace {

// Only a strip 2 wide is stretched, so the ends of the plate keep their shape when it grows from
// 144 to 372.
constexpr kit::Skin plateSkin{"images/hunt_event_title.png", {0, 0, 144, 98}, {97, 0, 2, 98}};
constexpr Size plateSize{372, 98};
constexpr Vec2 plateAt{332, 1033};
constexpr Vec2 toolAt{48, 52};
constexpr Vec2 levelAt{47, 5};  // relative to the tool's picture
constexpr Vec2 nameAt{217, 50};
constexpr float photoRightOfCenter = 136;

}  // namespace

bool HuntHeader::init(int mapId) {
    if (!Layer::init()) return false;
    NineSlice* const plate = kit::nineSlice(this, plateSkin, plateSize, plateAt);
    // The header needs a place whose animal has a tool.
    const HuntItem& item = *HuntEventManager::getInstance()->getHuntTarget(mapId)->getHuntItem();
    Sprite* const tool =
        kit::picture(plate, format("images/illust_hunt_s_%d.png", item.getId()), toolAt, 0.8f);
    addLevelMarks(tool, item.getLevel(), "images/hunt_event_icon_level.png", levelAt);
    kit::text(plate, format("%d: %s", mapId, MapManager::getInstance()->getMapData(mapId)->getName()), nameAt,
              {.size = 32, .spacing = -2, .maxWidth = 260});

    // The button keeps its distance from the middle of the screen: with the middle at 320, it
    // stands at 456.
    const Vec2 photoAt{director().visibleCenter().x + photoRightOfCenter, plateAt.y};
    kit::button(this, kit::plain("images/common_header_btn_photo.png").repeating(), "", photoAt, [] {
        SoundManager::playSECamera(false);
        SNSManager::getInstance()->postScreenShot("screen_shot");
    });
    return true;
}

}  // namespace dov
