/*
 * Shows what a place has to offer before the player sets out, and starts the hunt there. init
 * stores the place's id first, because the heading, the three pages and goHunt all look up their
 * data with it. The pages lie side by side in a scroll view: the animal with its tool, the
 * vegetables, and the recipe, under a headline that changes with the page. The departure button
 * asks HuntEventManager for an outcome and passes it to the solo scene.
 */
#include "game/hunt/screens/map/MapHuntPopup.h"

#include "engine/graphics/Pictures.h"
#include "game/app/LocalizedString.h"
#include "game/core/Foods.h"
#include "game/hunt/HuntItem.h"
#include "game/hunt/HuntRecord.h"
#include "game/hunt/HuntTarget.h"
#include "game/hunt/MapManager.h"
#include "game/hunt/screens/HuntSoloScene.h"
#include "game/hunt/screens/map/LevelMarks.h"
#include "game/restaurant/Recipe.h"
#include "game/ui/FoodPicture.h"
#include "game/ui/SceneChange.h"
#include "game/ui/paging/PageScrollView.h"

namespace dov {
namespace {

constexpr kit::Skin frameSkin{"images/hunt_map_select_bg.png", {0, 0, 91, 91}, {44, 44, 2, 2}};
constexpr kit::Skin titleSkin{"images/hunt_map_select_title_bg.png", {0, 0, 98, 80}, {51, 0, 2, 80}};
constexpr Color titleColor{103, 60, 18};
constexpr Color captionColor{171, 134, 109};
const char* const lineFile = "images/hunt_map_select_line.png";
const char* const itemFrameFile = "images/hunt_map_select_bg_item.png";

// Sizes and positions in the popup's frame
constexpr Size frameSize{560, 746};
constexpr Size titleSize{404, 80};
constexpr Vec2 titleAt{280, 746};
constexpr Vec2 pictureTop{280, 730};
constexpr Vec2 kingAt{459, 232};  // relative to the place's picture
constexpr Vec2 headlineBottom{280, 339};
constexpr Size pageSize{540, 160};
constexpr Vec2 pagesAt{10, 169};
constexpr Vec2 previousEnd{25, 249};  // the arrows' inner ends, like `nextEnd`
constexpr Vec2 nextEnd{535, 249};
constexpr Vec2 dotsAt{280, 150};
constexpr Vec2 cancelAt{155, 82};
constexpr Vec2 goAt{403, 82};

// Sizes and positions on the three pages
constexpr float captionsEnd = 340;
constexpr float valuesX = 420;
constexpr float valueWidth = 150;
constexpr float rowsY[] = {128.7f, 80, 30};
constexpr float linesY[] = {103.7f, 53.3f};
constexpr Vec2 toolLeft{49, 84};
constexpr float vegetableDistance = 150;
constexpr Vec2 dishLeft{50, 80};
constexpr float iconScale = 0.8f;

HuntEventManager& hunts() { return *HuntEventManager::getInstance(); }

// Each page number other than 0 and 1 gets the recipe title, so a fourth page would need its own
// case here.
std::string pageTitle(int page) {
    if (page == 0) return LocalizedString("map_hunt_popup_title1", "獲物について");
    if (page == 1) return LocalizedString("map_hunt_popup_title2", "この場所で採れる野菜");
    return LocalizedString("map_hunt_popup_title3", "レシピGETイベント");
}

// The anchor decides which part of the picture lies on `at`. With {0.5, 1}, for example, the
// place's picture hangs down from `pictureTop`.
Sprite* pictureFrom(Node* parent, const std::string& file, Vec2 at, Vec2 anchor) {
    Sprite* const picture = kit::picture(parent, file, at);
    picture->setAnchor(anchor);
    return picture;
}

}  // namespace

bool MapHuntPopup::init(int mapId) {
    if (!PopupBaseLayer::init()) return false;
    placeId = mapId;
    // HuntStaging::init uses these two pictures for the same place, so they are requested while
    // the player is still reading.
    pictures::preload({format("images/illust_bg_hunt_event_%d.png", mapId),
                       format("images/illust_bg_hunt_event_%d_obstacle.png", mapId)});

    NineSlice* const frame = kit::panel(contentLayer, frameSize, frameSkin);
    addHeading(frame);
    addPages(frame);
    kit::button(frame, kit::blue(234, 30).withFile("images/hunt_map_select_btn_bg_blue.png"),
                LocalizedString("map_hunt_popup_go", "出発"), goAt, [this] { goHunt(); });
    kit::button(frame, kit::green(234, 30).withFile("images/hunt_map_select_btn_bg_green.png").closing(),
                LocalizedString("map_hunt_popup_cancel", "キャンセル"), cancelAt, [this] { closeAlert(); });
    return true;
}

void MapHuntPopup::addHeading(Node* frame) const {
    Sprite* const view =
        pictureFrom(frame, format("images/illust_bg_hunt_map_select_%d.png", placeId), pictureTop, {0.5f, 1});
    // The crown depends on the animal's id, not the place's, and lies on the place's picture, so
    // it keeps its spot there if the picture moves.
    if (HuntRecord::didGetBigTarget(hunts().getHuntTarget(placeId)->getId()))
        kit::picture(view, "images/hunt_map_icon_king.png", kingAt);
    NineSlice* const plate = kit::nineSlice(frame, titleSkin, titleSize, titleAt);
    // The name follows the place's number, as in "3.Name". It may be 364 wide, which leaves 20
    // free at each end of the plate.
    kit::text(plate, format("%d.%s", placeId, MapManager::getInstance()->getMapData(placeId)->getName()),
              titleSize.center() - Vec2{0, 1},
              {.size = 36, .color = titleColor, .maxWidth = titleSize.width - 40});
}

void MapHuntPopup::addPages(Node* frame) const {
    PageScrollView* const pages = kit::add(frame, PageScrollView::create(pageSize), pagesAt);
    // The count has to match the pages filled below.
    pages->setPageCount(3);
    const auto page = [&](float index) {
        // Each page starts one page width after the last, at 0, 540 and 1080 in the container.
        return kit::add(pages->container(), Node::create(), {index * pageSize.width, 0});
    };
    fillAnimalPage(page(0));
    fillVegetablePage(page(1));
    fillRecipePage(page(2));

    Sprite* const headline =
        pictureFrom(frame, "images/hunt_map_select_bg_headline.png", headlineBottom, {0.5f, 0});
    Label* const title = kit::text(headline, pageTitle(0), headline->size().center(), 25);
    // The headline lies outside the scroll view and stays in place while the pages move, so only
    // its text is changed. The title for page 0 is set above, before any page change.
    pages->onPageChanged([title](int shown) { title->setText(pageTitle(shown)); });

    const ref<Picture> arrow = pictures::get("images/common_bonuspopup_btn_next.png");
    // The arrows are placed by their middles, but the constants give their inner ends. An arrow 50
    // wide therefore goes to x = 0 on the left and 560 on the right. Without the picture the shift
    // is 0.
    const Vec2 halfArrow{arrow ? arrow->size().width / 2 : 0, 0};
    pages->addArrows(frame, previousEnd - halfArrow, nextEnd + halfArrow, "images/common_bonuspopup_btn_");
    pages->addDots(frame, dotsAt);
}

void MapHuntPopup::fillAnimalPage(Node* page) const {
    // The animal and its tool are dereferenced unchecked, so a place needs both before its popup
    // can open.
    const HuntTarget& animal = *hunts().getHuntTarget(placeId);
    const HuntItem& tool = *animal.getHuntItem();
    // Returns the label of the value, so that the name in the first row can still be adjusted.
    const auto row = [&](int index, const std::string& caption, const std::string& value, float spacing = 0) {
        kit::text(page, caption, {captionsEnd, rowsY[index]},
                  {.size = 20, .color = captionColor, .anchor = kit::rightMiddle});
        return kit::text(page, value, {valuesX, rowsY[index]}, {.spacing = spacing, .maxWidth = valueWidth});
    };
    Label* const name =
        row(0, LocalizedString("map_hunt_popup_target", "ターゲット:"), animal.getNameWithBreakline());
    // A name with a line break gets tighter lines and moves up by 3 to fit its row.
    if (name->lineCount() > 1) {
        name->setLineHeight(22);
        name->setPosition(name->position() + Vec2{0, 3});
    }
    // The cast drops the fraction, so a chance of 12.9 is shown as 12%.
    row(1, LocalizedString("map_hunt_popup_freq", "発見確率:"),
        format("%d%%", static_cast<int>(hunts().getHuntEventPer(placeId))));
    row(2, LocalizedString("map_hunt_popup_item", "ハントアイテム:"), tool.getName(), -3);
    // The lines run between the rows: 103.7 lies between 128.7 and 80, and 53.3 between 80 and 30.
    for (const float y : linesY) kit::picture(page, lineFile, {captionsEnd, y});

    Sprite* const box = pictureFrom(page, itemFrameFile, toolLeft, kit::leftMiddle);
    kit::picture(box, format("images/illust_hunt_s_%d.png", tool.getId()), box->size().center(), iconScale);
    // With y = 0 the marks sit on the lower edge of the box, centred on its width.
    addLevelMarks(box, tool.getLevel(), "images/hunt_map_select_icon_level.png", {box->size().width / 2, 0});
}

void MapHuntPopup::fillVegetablePage(Node* page) const {
    Sprite* const floor =
        pictureFrom(page, "images/hunt_map_select_bg_floor.png", {0, pageSize.height / 2}, kit::leftMiddle);
    // The first vegetable stands 150 left of the middle, the second in the middle and the third
    // 150 to the right. The row is laid out for three; it isn't centred again for another number.
    Vec2 at = floor->size().center() + Vec2{-vegetableDistance, 30};
    for (const Foods* food : hunts().getVegetableEventFoods(placeId)) {
        const Sprite* const picture = kit::food(floor, food->getId(), at, kit::FoodSize::small, iconScale);
        // The name hangs from this point by its top edge and may be as wide as one column, so
        // neighbouring names don't overlap.
        kit::text(floor, food->getName(), at - Vec2{0, picture->size().height / 2},
                  {.size = 20, .anchor = {0.5f, 1}, .maxWidth = vegetableDistance});
        at.x += vegetableDistance;
    }
}

void MapHuntPopup::fillRecipePage(Node* page) const {
    // The recipe is needed even when the player already has it; only the icon below tells the two
    // cases apart.
    const Recipe& recipe = *hunts().getRareEventRecipe(placeId);
    Sprite* const box = pictureFrom(page, itemFrameFile, dishLeft, kit::leftMiddle);
    const Size boxSize = box->size();
    kit::food(box, recipe.getFood()->getId(), boxSize.center(), kit::FoodSize::small, iconScale);
    kit::picture(box,
                 hunts().didGetRareEventItem(placeId) ? "images/hunt_map_select_icon_get_on.png"
                                                      : "images/hunt_map_select_icon_get_off.png",
                 {boxSize.width * 0.8f, boxSize.height * 0.8f});

    constexpr Size textBox{300, 100};
    // The text column begins 20 to the right of the box. The name is at y = 120, the line at 90,
    // and the description starts at 80 and runs downwards.
    const Vec2 nameAt = dishLeft + Vec2{boxSize.width + 20, 40};
    kit::text(page, recipe.getName(), nameAt,
              {.size = 25, .anchor = kit::leftMiddle, .maxWidth = textBox.width});
    pictureFrom(page, lineFile, nameAt - Vec2{0, 30}, kit::leftMiddle);
    kit::text(page,
              LocalizedString("map_hunt_popup_recipe_desc",
                              "この場所にいるある人物からもらえるよ（一定確率で出現）"),
              nameAt - Vec2{0, 40}, {.size = 20, .anchor = {0, 1}, .align = Align::left, .box = textBox});
}

void MapHuntPopup::goHunt() {
    // The outcome is settled before the scene exists, because HuntSoloScene needs it to choose its
    // steps. Without an outcome there is no hunt, and the popup just closes.
    const auto outcome = hunts().goHunt(placeId);
    if (!outcome) return closeAlert();
    circleTo(HuntSoloScene::createScene(placeId, *outcome), 2.5f);
}

}  // namespace dov
