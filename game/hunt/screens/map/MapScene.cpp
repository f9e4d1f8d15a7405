/*
 * Builds the map screen in layers: the scrolling pages first, then the footer and the back button,
 * and falling leaves added last. The scene ties its parts together by events: a tap reported by
 * the scroll layer opens the popup for that place, and a gained hunt point rewrites the number in
 * the footer. The back button and the back key both leave through the same fade to the home scene.
 */
#include "game/hunt/screens/map/MapScene.h"

#include "engine/scene/Director.h"
#include "game/app/CrashlyticsUtils.h"
#include "game/app/LocalizedString.h"
#include "game/core/Events.h"
#include "game/core/UserData.h"
#include "game/home/HuntPointRecovery.h"
#include "game/hunt/Events.h"
#include "game/hunt/screens/map/MapHuntPopup.h"
#include "game/hunt/screens/map/MapScrollLayer.h"
#include "game/ui/CountdownLabel.h"
#include "game/ui/Kit.h"
#include "game/ui/Routes.h"
#include "game/ui/SceneChange.h"
#include "game/ui/effects/LeafLayer.h"

namespace dov {
namespace {

// Positions on the footer
constexpr Vec2 pointsCaptionAt{390, 98};
constexpr Vec2 pointsAt{515, 101};
constexpr Vec2 pointsUnitAt{552, 98};
constexpr Vec2 timeCaptionAt{370, 49};
constexpr Vec2 timeAt{504, 50};

constexpr Vec2 backAt{178, 67};
constexpr Vec2 backCaptionAt{63, 37};
constexpr int leafKind = 2;

}  // namespace

ref<Scene> routes::map() { return Scene::with<MapScene>(); }

MapScene::MapScene() { CrashlyticsUtils::logClassName(this); }

bool MapScene::init() {
    if (!BaseScene::init()) return false;
    // Must come before `addFooter`, which reads the hunt points for its first display.
    UserData::getInstance()->checkAndAcquireHuntPoint();
    addChild(MapScrollLayer::create());
    addFooter();
    showStatusHeader(false);

    MenuItemFile* const back =
        kit::button(this, kit::plain("images/common_btn_back.png").closing(), "", backAt, backToHome);
    // The caption is a child of the button, so its position is relative to the button and not to
    // the scene.
    kit::text(back, LocalizedString("map_scene_back", "ホーム"), backCaptionAt,
              {.size = 22, .spacing = -1.1f});
    addChild(LeafLayer::create(leafKind));

    on(events::mapTappedMapIcon,
       [](const events::TappedPlace& place) { MapHuntPopup::create(place.map_id)->show(); });
    return true;
}

void MapScene::addFooter() {
    Sprite* const footer =
        kit::picture(this, "images/hunt_map_footer_bg.png", {visibleCenter.x, visibleOrigin.y});
    footer->setAnchor({0.5f, 0});
    kit::text(footer, LocalizedString("map_scene_left_point1", "ハント回数: あと"), pointsCaptionAt,
              {.size = 28, .spacing = -4});
    Label* const points = kit::text(footer, "", pointsAt, 46);
    kit::text(footer, LocalizedString("map_scene_left_point2", "回"), pointsUnitAt, 32);
    kit::text(footer, LocalizedString("map_scene_left_time", "回復まであと"), timeCaptionAt, 24);
    CountdownLabel::addTo(footer, timeAt, 32, CountdownLabel::minutes, huntPointRecovery::secondsToNext);

    // Captures the label's pointer by value, because the handler runs long after `addFooter` has
    // returned. The label starts empty, so the function is also called once directly.
    const auto setHuntPoint = [points] {
        points->setText(std::to_string(UserData::getInstance()->getHuntPoint()));
    };
    setHuntPoint();
    on(events::huntPointIncrease, setHuntPoint);
}

void MapScene::backToHome() { fadeTo(routes::home(), 0.5f); }

}  // namespace dov
