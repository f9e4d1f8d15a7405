/*
 * Lists the spot orders in a scroll view with a cell per slot. Serving is left to the cells; the
 * scene itself only answers their request for the how-to-get cut-in and leads back to the top of
 * the order tab. The button and the back key share backToMissionTop for that.
 */
#include "game/mission/screens/MissionSubDetailScene.h"

#include "engine/widget/ScrollViewEx.h"
#include "game/app/CrashlyticsUtils.h"
#include "game/app/LocalizedString.h"
#include "game/mission/Events.h"
#include "game/mission/MissionManager.h"
#include "game/mission/screens/MissionHowToGetRecipeCutin.h"
#include "game/mission/screens/MissionSubDetailCell.h"
#include "game/ui/Kit.h"

namespace dov {
namespace {

constexpr Vec2 backAt{206, 966};
constexpr kit::Skin plateSkin{"images/restaurant_mission_sub_title_bg.png", {0, 0, 40, 40}, {19, 19, 2, 2}};
constexpr Size plateSize{388, 58};
constexpr Vec2 plateAt{511, 967};

constexpr Rect listFrame{0, 50, 852, 886};
constexpr float cellX = 444;
constexpr float cellStep = 331;
constexpr float roomForFooter = 80;

}  // namespace

MissionSubDetailScene::MissionSubDetailScene() { CrashlyticsUtils::logClassName(this); }

bool MissionSubDetailScene::init() {
    kit::picture(this, "images/restaurant_mission_sub_bg.png", visibleCenter);
    kit::button(this, kit::plain("images/restaurant_mission_sub_btn_back.png"),
                LocalizedString("mission_sub_detail_scene_back", "一覧へ"), backAt,
                [this] { backToMissionTop(); });
    kit::text(kit::nineSlice(this, plateSkin, plateSize, plateAt),
              LocalizedString("mission_sub_detail_scene_title", "サブオーダー"), plateSize.center(),
              {.spacing = -1.3f});
    addList();
    // mission_type carries the number of the slot here, as MissionSubDetailCell sends it.
    on(events::missionShowHowToGetCutin,
       [](const events::WhichOrder& asked) { MissionHowToGetRecipeCutin::showFor(asked.mission_type); });
    return true;
}

void MissionSubDetailScene::addList() {
    const int count = MissionManager::getInstance()->getSpotMissionNum();
    const ref<Node> cells = Node::create();
    // With 3 slots the height is 331 * 3 + 80 = 1073, more than the frame's 886, so the list
    // scrolls. The cells' middles lie at 907.5, 576.5 and 245.5, which leaves the 80 free below
    // the last one.
    cells->setSize({listFrame.width, cellStep * static_cast<float>(count) + roomForFooter});
    float y = cells->size().height - cellStep / 2;
    // Slots count from 1. y moves on only when a cell was added, so a slot without an order leaves
    // no gap between its neighbours.
    for (int slot = 1; slot <= count; ++slot)
        if (kit::add(cells, MissionSubDetailCell::create(slot), {cellX, y})) y -= cellStep;

    ScrollViewEx* const list =
        kit::add(this, ScrollViewEx::create(listFrame.size(), cells), {listFrame.x, listFrame.y});
    list->setDirection(ScrollView::Direction::vertical);
    // y grows upwards and slot 1 has the highest place, so the list has to be opened at its top.
    list->showTop();
}

void MissionSubDetailScene::backToMissionTop() { changeLayer(routes::missionPage(), TabMission); }

}  // namespace dov
