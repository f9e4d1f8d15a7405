/*
 * Lays out the harvest as a scrolling grid of pictures with counts, above a box with the farmer's
 * thanks. The harvest is a map, so the foods appear in the order of their ids, each once. The
 * button and the back key both end in close, which fades to the home scene.
 */
#include "game/event/screens/farmer/VegeBonusResultPopup.h"

#include <algorithm>
#include <cstdlib>

#include "engine/widget/ScrollViewEx.h"
#include "game/app/LocalizedString.h"
#include "game/ui/FoodPicture.h"
#include "game/ui/Routes.h"
#include "game/ui/SceneChange.h"

namespace dov {
namespace {

constexpr kit::Skin panelSkin{"images/hunt_game_farmer_result_bg.png", {0, 0, 205, 125}, {105, 78, 2, 2}};
constexpr Size panelSize{512, 716};
constexpr Vec2 titleTop{256, 696};
constexpr Rect listFrame{45, 260, 422, 330};
constexpr int columns = 3;
constexpr float cellStep = 120;
constexpr float foodScale = 0.65f;
constexpr Vec2 countFromCorner{3, -3};
constexpr Size boxSize{406, 110};
constexpr Vec2 boxAt{256, 200};
constexpr Vec2 okAt{256, 64};

void addCell(Node* list, int foodId, int count, Vec2 at) {
    Node* const cell = kit::picture(list, "images/hunt_game_farmer_result_cell.png", at);
    kit::food(cell, foodId, cell->size().center(), kit::FoodSize::small, foodScale);
    // The anchor is the text's lower right corner, so longer numbers grow to the left, into the
    // cell.
    kit::text(cell, std::to_string(count), Vec2{cell->size().width, 0} + countFromCorner,
              {.size = 20, .color = colors::white, .anchor = {1, 0}, .outlineWidth = 2});
}

void addList(Node* panel, const VegeBonusManager::Harvest& harvest) {
    // Rounded up, so that a partly filled row counts: 7 foods need (7 + 2) / 3 = 3 rows.
    const size_t rows = (harvest.size() + columns - 1) / columns;
    const ref<Node> content = Node::create();
    // Never lower than the frame. Cells are placed from the top edge of the content, so 2 rows,
    // 240 high, would otherwise not start at the top of the 330 high frame. 3 rows need 360 and
    // scroll.
    content->setSize({listFrame.width, std::max(listFrame.height, static_cast<float>(rows) * cellStep)});
    // Centre of the top left cell. With a width of 422 the columns stand at x = 91, 211 and 331,
    // which centres the middle one.
    const Vec2 first{listFrame.width / 2 - cellStep, content->size().height - cellStep / 2};
    for (int index = 0; const auto& [foodId, count] : harvest) {
        // Index 4 gives row 1, column 1. The row is negated below because y grows upwards.
        const auto [row, column] = std::div(index++, columns);
        addCell(content, foodId, count,
                first + Vec2{static_cast<float>(column), static_cast<float>(-row)} * cellStep);
    }
    ScrollViewEx* const view =
        kit::add(panel, ScrollViewEx::create(listFrame.size(), content), {listFrame.x, listFrame.y});
    view->setDirection(ScrollView::Direction::vertical);
    // If the content is higher than the frame, the first foods are the ones to be seen first.
    view->showTop();
}

}  // namespace

bool VegeBonusResultPopup::init(const VegeBonusManager::Harvest& harvest) {
    if (!PopupBaseLayer::init()) return false;
    Node* const panel = kit::panel(contentLayer, panelSize, panelSkin);
    kit::text(panel, LocalizedString("vege_bonus_result_popup_title", "取り放題結果"), titleTop,
              {.size = 30, .anchor = {0.5f, 1}});
    addList(panel, harvest);
    Node* const box =
        kit::nineSlice(panel, kit::skins::box("images/hunt_game_farmer_result_bg_item.png"), boxSize, boxAt);
    kit::body(box,
              LocalizedString("vege_bonus_result_popup_desc", "どうもありがとうな！\nまたよろしく頼むよ！"),
              boxSize.center(), 25);
    kit::okButton(panel, okAt, [this] { close(); }, kit::green(422).withCaption({.size = 25, .width = 3}));
    return true;
}

void VegeBonusResultPopup::close() { fadeTo(routes::home(), 1.0f); }

}  // namespace dov
