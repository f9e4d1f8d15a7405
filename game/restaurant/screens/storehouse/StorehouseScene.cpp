/*
 * Shows the stored food on trays that are paged sideways, and lets the player sell stacks or buy
 * more room. makeView rebuilds the pages from StorehouseManager and ends with resetSelection,
 * which ends with refresh. Taps on stacks lead to refresh as well, and it switches between the
 * browsing and the selling controls. The selection lives in the cells themselves, so it has to be
 * read before the pages are rebuilt.
 */
#include "game/restaurant/screens/storehouse/StorehouseScene.h"

#include <algorithm>

#include "engine/base/Format.h"
#include "game/app/CrashlyticsUtils.h"
#include "game/app/LocalizedString.h"
#include "game/app/SoundManager.h"
#include "game/core/FoodManager.h"
#include "game/progress/TutorialManager.h"
#include "game/restaurant/Events.h"
#include "game/restaurant/screens/storehouse/StockSprite.h"
#include "game/shop/screens/DiaUseConfirmPopup.h"
#include "game/ui/AlertView.h"
#include "game/ui/FontUtils.h"
#include "game/ui/paging/PagedGrid.h"

namespace dov {
namespace {

using Storehouse = StorehouseManager;

constexpr Size traySize{600, 640};
constexpr float trayMargin = 20;
constexpr int columns = 4;
constexpr int rows = 3;
constexpr int stacksOnATray = columns * rows;
// The step is (600 - 40) / 4 = 140 across and (640 - 40) / 3 = 200 down, negative because y grows
// upwards.
constexpr Vec2 stackStep{(traySize.width - 2 * trayMargin) / columns,
                         -(traySize.height - 2 * trayMargin) / rows};
// This is (90, 620), the middle of the first stack's upper edge, to match the anchor of
// StockSprite. The columns are at x = 90, 230, 370 and 510, the rows at y = 620, 420 and 220.
constexpr Vec2 firstStack{trayMargin + stackStep.x / 2, traySize.height - trayMargin};

// Layout of the tray that is for sale
constexpr Vec2 expandPictureAt{300, 420};
constexpr float expandButtonY = 139;
constexpr Color expandTextColor{236, 210, 147};

// Offsets from the middle of the screen
constexpr Vec2 plateAt{0, 358};
constexpr float controlsY = -376;
constexpr float arrowInset = 80;  // from the screen's edges, like the next value
constexpr float overflowButtonInset = 153;
constexpr Vec2 overflowTextAt{-72, controlsY};
constexpr Vec2 cancelAt{-128, controlsY};
constexpr Vec2 sellAt{128, controlsY};

constexpr Vec2 amountOnPlate{65, 30};
constexpr Vec2 coinOnPlate{32, 29};
constexpr Vec2 priceOnPlate{202, 30};
constexpr float priceWidth = 146;

constexpr kit::Skin expandSkin{"images/storehouse_btn_expand.png", {0, 0, 109, 78}, {48, 0, 2, 78}};
constexpr kit::Skin cancelSkin{"images/storehouse_btn_cancel.png", {0, 0, 111, 80}, {49, 0, 2, 80}};
constexpr kit::Skin sellSkin{"images/storehouse_btn_sell.png", cancelSkin.cut, cancelSkin.center};
constexpr Size buttonSize{206, 80};
constexpr kit::ButtonLook trayExpandLook{
    .skin = expandSkin, .size = {284, 78}, .caption = {30}, .repeats = true};
constexpr kit::ButtonLook expandLook{
    .skin = expandSkin, .size = buttonSize, .caption = {30}, .repeats = true};
constexpr kit::ButtonLook cancelLook = expandLook.withSkin(cancelSkin).closing();
constexpr kit::ButtonLook sellLook = expandLook.withSkin(sellSkin).withCaption({30, kit::blueOutline});

// 36 places make 3 trays.
int ownedTrays() { return Storehouse::getPlaceNum() / stacksOnATray; }
std::string expandCaption() { return LocalizedString("storehouse_scene_btn_expand", "拡張する"); }

}  // namespace

StorehouseScene::StorehouseScene() { CrashlyticsUtils::logClassName(this); }

bool StorehouseScene::init() {
    if (!TabChild::init()) return false;
    kit::picture(this, "images/storehouse_bg.png", visibleCenter);
    // The view is as wide as the screen while a page is 600 wide, so neighbouring trays show at
    // the sides on wider screens.
    trays = kit::grid(this, {visibleOrigin.x, visibleCenter.y - traySize.height / 2},
                      {.page = traySize,
                       .slots = GridLayout::rows(firstStack, stackStep, columns, rows),
                       .view = {visibleSize.width, traySize.height},
                       .lazy = true});
    // The controls need trays for their arrows and dots, and makeView needs the controls because
    // refresh writes to their labels.
    addControls();
    trays->onPageChanged([this](int) { resetSelection(); });
    on(events::storehouseSelectedStock, [this] { refresh(); });
    makeView();
    return true;
}

void StorehouseScene::addControls() {
    // The groups have their origin in the middle of the screen, so half the width is the distance
    // to an edge. On a screen 640 wide, the arrows are at x = -240 and 240.
    const float edge = visibleSize.width / 2;
    browsing = kit::add(this, Node::create(), visibleCenter);
    Sprite* const amountPlate = kit::picture(browsing, "images/storehouse_label_amount.png", plateAt);
    amountLabel = kit::text(amountPlate, "", amountOnPlate, 30);
    trays->addArrows(browsing, {arrowInset - edge, controlsY}, {edge - arrowInset, controlsY});
    // Has a node of its own so that refresh can hide the dots when the overflow text takes their
    // row.
    dots = kit::add(browsing, Node::create(), {0, controlsY});
    trays->addDots(dots, {});
    overflowMenu = kit::add(browsing, Node::create(), {});
    kit::text(overflowMenu, LocalizedString("storehouse_scene_overflow_desc", "食料庫がいっぱいだよ"),
              overflowTextAt, {.size = 25, .spacing = -1});
    kit::button(overflowMenu, expandLook, expandCaption(), {edge - overflowButtonInset, controlsY},
                [this] { showExpandCutin(); });

    selling = kit::add(this, Node::create(), visibleCenter);
    Sprite* const pricePlate = kit::picture(selling, "images/storehouse_label_price.png", plateAt);
    kit::picture(pricePlate, "images/common_icon_coin.png", coinOnPlate);
    priceLabel = kit::text(pricePlate, "", priceOnPlate, {.anchor = kit::rightMiddle});
    kit::button(selling, cancelLook, LocalizedString("storehouse_scene_btn_cancel", "キャンセル"), cancelAt,
                [this] { resetSelection(); });
    kit::button(selling, sellLook, LocalizedString("storehouse_scene_btn_sell", "売却"), sellAt,
                [this] { sell(); });
}

void StorehouseScene::onEnterTransitionDidFinish() {
    TabChild::onEnterTransitionDidFinish();
    // The warning waits until the transition is over. Its advice depends on whether there is still
    // room to buy.
    if (!Storehouse::isOverflow()) return;
    AlertView::showMessageBox(
        LocalizedString("storehouse_scene_overflow_popup_title", "食料庫がいっぱい"),
        Storehouse::canExpand()
            ? LocalizedString("storehouse_scene_overflow_popup_body1", "食材を売るか食料庫を拡張しよう！")
            : LocalizedString("storehouse_scene_overflow_popup_body2",
                              "もうこれ以上拡張できないよ。\n料理を売って空きをつくろう！"));
    trays->moveToPage(trays->getPageCount(), true);
}

void StorehouseScene::makeView() {
    const std::vector<Storehouse::Stack> stacks = Storehouse::getFoodsForStorehouse();
    const int places = Storehouse::getPlaceNum();
    // Shows at most one tray of stacks beyond the places. With 24 places and 50 stacks, 36 are
    // shown; the others move up as stacks are sold.
    const int shown = std::min(static_cast<int>(stacks.size()), places + stacksOnATray);
    // Holds its own copy of the stacks, because the grid is lazy and may ask for a cell after this
    // method has returned. Places count from 0, so with 24 places the stack at place 24 is the
    // first grey one.
    const auto makeCell = [this, stacks, places](int place) {
        ref<StockSprite> cell = StockSprite::create(stacks[place], place < places);
        if (cell) cells[place] = cell;
        return cell;
    };
    // Must precede fill, which may call makeCell and so put new cells into the map.
    cells.clear();
    // The extra page is for the tray that can be bought or, during an overflow, for the stacks
    // without a place.
    trays->fill(shown, makeCell, ownedTrays() + (Storehouse::canExpand() ? 1 : 0));
    addTrays();
    resetSelection();
}

/// Adds the trays' pictures, and empty trays at both ends for the edges of a wide screen.
void StorehouseScene::addTrays() {
    // Set by fill, so the trays have to be added after it.
    const int count = trays->getPageCount();
    // During an overflow the last page holds stacks, so it can't show the offer.
    const bool isLastForSale = Storehouse::canExpand() && !Storehouse::isOverflow();
    // With 3 pages this runs from -1 to 3. Pages -1 and 3 are the empty trays at the ends.
    for (int page = -1; page <= count; ++page) {
        const bool isForSale = isLastForSale && page == count - 1;
        const bool holdsStacks = page >= 0 && page < count && !isForSale;
        Sprite* const tray =
            kit::picture(trays->container(),
                         holdsStacks ? "images/storehouse_tray_bg.png" : "images/storehouse_tray_bg_none.png",
                         trays->pageOrigin(page) + traySize.center());
        // Puts the tray behind the stacks, which may already have been added.
        tray->setZ(-1);
        if (!isForSale) continue;
        // The bounds are kept to place the text 30 below the picture's lower edge.
        const Rect picture =
            kit::picture(tray, "images/storehouse_expand_img.png", expandPictureAt)->bounds();
        kit::text(tray, LocalizedString("storehouse_scene_need_expand", "まだ使えないよ"),
                  {expandPictureAt.x, picture.y - 30},
                  {.size = 35, .color = expandTextColor, .anchor = {0.5f, 1}});
        kit::button(tray, trayExpandLook, expandCaption(), {expandPictureAt.x, expandButtonY},
                    [this] { showExpandCutin(); });
    }
}

// Runs after a page change, on cancel and after a rebuild. As only cells of the current page take
// taps and a page change clears the checks, a sale covers stacks of one page.
void StorehouseScene::resetSelection() {
    for (const auto& [place, cell] : cells) {
        cell->setSelected(false);
        cell->setVisibleInPageView(trays->pageOf(place) == trays->getCurrentPage());
    }
    refresh();
}

std::vector<Storehouse::Stack> StorehouseScene::selectedStacks() const {
    std::vector<Storehouse::Stack> stacks;
    for (const auto& [place, cell] : cells)
        if (cell->isSelected()) stacks.push_back(cell->getStack());
    return stacks;
}

// Brings labels and controls in line with the current selection and the storehouse. It keeps no
// state of its own, so it can be called after any change.
void StorehouseScene::refresh() {
    const auto write = [](Label* label, const std::string& text, float width) {
        // An earlier text may have been shrunk. Without going back to 30, a short text after a
        // long one would stay small.
        label->setFontSize(30);
        label->setText(text);
        FontUtils::shrinkWidth(label, width);
    };
    const std::vector<Storehouse::Stack> selected = selectedStacks();
    // Exactly one of the two groups is visible, depending on whether something is selected.
    selling->setVisible(!selected.empty());
    browsing->setVisible(selected.empty());
    write(priceLabel, std::to_string(Storehouse::getPrice(selected)), priceWidth);
    write(amountLabel,
          format("%d/%d", FoodManager::getInstance()->getStorehouseCount(), Storehouse::getPlaceNum()),
          amountLabel->parent()->size().width - 20);

    const bool isOverflow = Storehouse::isOverflow();
    amountLabel->setColor(isOverflow ? kit::red : kit::brown);
    // Appears on the last page only, and only while there is room to buy.
    overflowMenu->setVisible(isOverflow && Storehouse::canExpand() && !trays->canMoveNextPage());
    // Text and dots share one row, so this line has to follow the one that decides about the text.
    dots->setVisible(!overflowMenu->isVisible());
}

void StorehouseScene::sell() {
    if (!TutorialManager::didFinishTutorial()) {
        AlertView::showMessageBox(
            LocalizedString("storehouse_scene_tutorial_title", "待って！"),
            LocalizedString(
                "storehouse_scene_tutorial_body",
                "ちょっと待つわん！\nここは台本どおりチュートリアルが\n終わってから使ってわん！"));
        return;
    }
    // The stacks are collected before makeView clears the cells. The rebuild leaves nothing
    // selected, so the browsing controls return.
    Storehouse::sell(selectedStacks());
    makeView();
}

void StorehouseScene::showExpandCutin() {
    const DiaUseConfirmPopup::Question question{
        Storehouse::getNeedDia(), LocalizedString("storehouse_scene_expand_title", "食料庫の拡張"),
        LocalizedString("storehouse_scene_expand_body", "で食料庫を拡張するワン？"), "storehouse_expand",
        "storehouse_expand"};
    const auto answered = [this](bool isPaid) {
        // Without payment the trays and the selection stay as they were.
        if (!isPaid) return;
        // Rebuilt first, so that the new tray exists before the grid scrolls. ownedTrays is read
        // afterwards and counts the new places.
        makeView();
        SoundManager::playSEExpand(false);
        AlertView::showMessageBox(
            LocalizedString("storehouse_scene_expand_finish_title", "食料庫の拡張"),
            LocalizedString("storehouse_scene_expand_finish_body", "食料庫を拡張したよ！"));
        trays->moveToPage(ownedTrays(), true);
    };
    // The popup outlives this call, so whileAlive ties the answer to the scene: if the scene is
    // gone, its pages aren't touched.
    DiaUseConfirmPopup::create(question, Storehouse::levelup, whileAlive(this, answered))->show();
}

}  // namespace dov
