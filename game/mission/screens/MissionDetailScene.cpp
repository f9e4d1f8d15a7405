/*
 * Builds the page of one order and serves it through a chain of callbacks. missionClear() locks
 * the controls and starts the stage's animation, payOrder() stores the result, showRewards() opens
 * the card after the stamp, and afterComplete() chooses where to go. The order points into the
 * master tables, so it can still be read after the next order has taken its place.
 * moveToMissionTop() releases the footer again, also when paying fails.
 */
#include "game/mission/screens/MissionDetailScene.h"

#include "engine/base/Format.h"
#include "engine/scene/Director.h"
#include "engine/scene/Timers.h"
#include "game/app/CrashlyticsUtils.h"
#include "game/app/LocalizedString.h"
#include "game/app/SoundManager.h"
#include "game/mission/Events.h"
#include "game/mission/screens/MissionHowToGetRecipeCutin.h"
#include "game/mission/screens/MissionMainClearPopup.h"
#include "game/mission/screens/MissionServingStage.h"
#include "game/mission/screens/NeededFoodsRow.h"
#include "game/progress/TutorialManager.h"
#include "game/restaurant/Events.h"
#include "game/restaurant/Recipe.h"
#include "game/services/screens/ReviewPopup.h"
#include "game/ui/PriceTag.h"
#include "game/ui/Routes.h"
#include "game/ui/SceneChange.h"
#include "game/ui/paging/PageScrollView.h"

namespace dov {
namespace {

constexpr Vec2 stageAt{426, 866};
constexpr Vec2 backAt{206, 966};
constexpr Vec2 actionAt{426, 231};
constexpr kit::ButtonLook clearLook = kit::blue(484, 28).withFile("images/common_btn_blue.png");
constexpr kit::ButtonLook howToLook = kit::green(484, 28).withFile("images/common_btn_green.png").repeating();

constexpr kit::Skin panelSkin{"images/restaurant_mission_main_base.png", {0, 0, 5, 21}, {1, 15, 2, 2}};
constexpr Size panelSize{852, 554};
constexpr float panelY = 323;
constexpr Size plateSize{518, 86};
constexpr Vec2 plateAt{426, 553};
constexpr Vec2 nameAt{259, 47};
constexpr kit::TextLook nameLook{.color = colors::white, .spacing = -1.3f, .maxWidth = 400};

// The first page shows the foods, the second the rewards.
constexpr Size pageSize{620, 250};
constexpr float pagesY = 279;
constexpr Vec2 previousAt{156, 419};
constexpr Vec2 nextAt{695, 419};
constexpr Vec2 foodsAt{310, 182};
constexpr NeededFoodLook foodLook{
    .step = 164,
    .box = 126,
    .pictureScale = 0.9f,
    .plateAt = {97, 11},
    .countSize = 16,
    .tick = "images/restaurant_mission_main_icon_check.png",
    .tickAt = {100, 105},
    .nameAt = {64, -45},
    .name = kit::TextLook{.size = 22, .box = {150, 100}, .spacing = -2.2f, .lineHeight = 22}};

constexpr kit::Skin boxSkin{"images/restaurant_mission_main_bg_item.png", {0, 0, 30, 30}, {14, 14, 2, 2}};
constexpr Size boxSize{460, 202};
// The pages lie side by side in one container. The second starts at x 620, so its middle is 620 +
// 310 = 930.
constexpr Vec2 boxAt{930, 125};
constexpr Vec2 boxLabelAt{230, 199};
constexpr Vec2 experienceAt{114, 143};
constexpr Vec2 coinsAt{265, 143};
constexpr Vec2 recipeAt{129, 85};
constexpr Vec2 ticketsAt{210, 85};

constexpr double stampSeconds = 2;  // between the stamp and the rewards
/// When this order comes next, the player is asked to review the game.
constexpr int orderOfTheReview = 4;

}  // namespace

MissionDetailScene::MissionDetailScene() { CrashlyticsUtils::logClassName(this); }

bool MissionDetailScene::init(MissionManager::MissionType orderType) {
    type = orderType;
    order = MissionManager::getInstance()->getCurrentMission(type);
    // Fails before anything is added, because the steps below read the order without testing it.
    if (!order) return false;
    stage = kit::add(this, MissionServingStage::create(*order), stageAt);
    if (!stage) return false;
    addPanel();
    addPages();
    addButtons();
    // The list opens for this page's own type, whatever type the event carries.
    on(events::missionShowHowToGetCutin, [this] { MissionHowToGetRecipeCutin::showFor(type); });
    return true;
}

void MissionDetailScene::addPanel() {
    Node* const panel = kit::nineSlice(this, panelSkin, panelSize, {visibleCenter.x, panelY});
    const char* const file = type == MissionManager::mainMission
                                 ? "images/restaurant_mission_main_title_bg.png"
                                 : "images/restaurant_mission_extra_title_bg.png";
    Node* const plate = kit::nineSlice(panel, {file, {0, 0, 173, 86}, {84, 0, 2, 86}}, plateSize, plateAt);
    kit::text(plate, order->getName(), nameAt, nameLook);
}

void MissionDetailScene::addPages() {
    // The position is the view's left edge: with the window's middle at x 426, it is 426 - 310 =
    // 116.
    PageScrollView* const pages =
        kit::add(this, PageScrollView::create(pageSize), {visibleCenter.x - pageSize.width / 2, pagesY});
    pages->setPageCount(2);
    pages->addArrows(this, previousAt, nextAt, "images/common_bonuspopup_btn_");
    Node* const both = pages->container();
    // The centre of one page, {310, 125}, so this picture belongs to the first page.
    kit::picture(both, "images/restaurant_mission_main_floor.png", pageSize.center());
    kit::add(both, NeededFoodsRow::create(order->getStuffs(), foodLook), foodsAt);
    addRewards(kit::nineSlice(both, boxSkin, boxSize, boxAt));
}

void MissionDetailScene::addRewards(Node* box) {
    kit::picture(box, "images/restaurant_mission_main_label_reward.png", boxLabelAt);
    kit::price(box, Currency::exp, order->getRewardExp(), experienceAt,
               {.size = 32, .gap = 29, .maxWidth = 92});
    kit::price(box, Currency::coin, order->getRewardCoin(), coinsAt,
               {.size = 32, .gap = 26, .maxWidth = 155});
    // The order is looked up again by its id, because the base class knows neither tickets nor
    // recipe. If a main order's recipe doesn't exist, that row stays empty.
    if (type == MissionManager::extraMission) {
        const int tickets = MissionManager::getExtraMission(order->getId())->getRewardTicketNum();
        kit::price(box, Currency::ticket, format("x%d", tickets), ticketsAt, {.size = 24, .gap = 25});
    } else if (const Recipe* const recipe =
                   MissionManager::getMainMission(order->getId())->getRewardRecipe()) {
        kit::price(box, Currency::recipe, recipe->getName(), recipeAt,
                   {.size = 24, .gap = 25, .maxWidth = 290});
    }
}

void MissionDetailScene::addButtons() {
    backButton = kit::button(this, kit::plain("images/restaurant_mission_main_btn_back.png"),
                             LocalizedString("mission_detail_scene_back", "一覧へ"), backAt,
                             [this] { backToMissionTop(); });
    // Decided once, when the page is built. clearMission() checks the foods again before it takes
    // them.
    if (order->isReady()) {
        actionButton = kit::button(this, clearLook,
                                   LocalizedString("mission_detail_scene_btn_clear", "オーダーを達成！"),
                                   actionAt, [this] { missionClear(); });
    } else {
        actionButton = kit::button(this, howToLook,
                                   LocalizedString("mission_detail_scene_btn_how_to", "レシピの入手方法"),
                                   actionAt, [this] { events::missionShowHowToGetCutin.send({type}); });
    }
}

// Locks each way out before the animation starts: the flag stops the back key, and the event the
// footer. With the action button disabled, a second tap can't serve the order twice.
void MissionDetailScene::missionClear() {
    isClearing = true;
    SoundManager::playBGMMeatGet(false);
    backButton->setEnabled(false);
    actionButton->setEnabled(false);
    events::tabMenuEnableToggle.send({false});
    backButton->cascadeOpacityToAll();
    backButton->run(fadeOut(0.3f));
    const auto& needs = order->getStuffs();
    // An order without foods counts as ready and can get here, but front() needs at least one
    // element.
    if (needs.empty()) {
        payOrder();
    } else {
        // The stage gets just the first food, although clearMission() takes all of them. Payment
        // waits for its callback.
        stage->serve(needs.front().foodId, [this] { payOrder(); });
    }
}

/// Stores the order as served before the stamp appears, because storing can fail.
void MissionDetailScene::payOrder() {
    // On failure there is no stamp and no card. The page returns to the list, which also unlocks
    // the footer.
    if (!MissionManager::getInstance()->clearMission(*order, type)) return moveToMissionTop();
    stage->showClearStamp();
    timers().once("showPopup", stampSeconds, [this] { showRewards(); });
}

void MissionDetailScene::showRewards() {
    const ref<MissionMainClearPopup> card = MissionMainClearPopup::create(*order, type);
    // Without a card the chain goes on directly; otherwise the page would stay locked.
    if (card) {
        // The callback is tied to this page's life, because the popup may close after the page has
        // gone.
        card->show(whileAlive(this, [this] { afterComplete(); }));
    } else {
        afterComplete();
    }
}

void MissionDetailScene::afterComplete() {
    // The payment has already brought the next order. After order 3 this is order 4, so the review
    // popup opens; after the last main order it is null.
    const MissionBase* const next = MissionManager::getInstance()->getCurrentMission(type);
    if (next && next->getId() == orderOfTheReview) {
        ReviewPopup::showReviewPopup(whileAlive(this, [this] { moveToMissionTop(); }));
    } else if (TutorialManager::shouldShowTutorial(TutorialManager::openingStory)) {
        circleTo(routes::tutorialStory(routes::Story::restaurant), 2.f);
    } else {
        moveToMissionTop();
    }
}

// Ends the serving, whether it was paid or not. Receivers of missionComplete must therefore count
// again and not assume that an order was served.
void MissionDetailScene::moveToMissionTop() {
    SoundManager::playBGMRestaurant(false);
    events::tabMenuEnableToggle.send({true});
    events::missionComplete.send();
    backToMissionTop();
}

void MissionDetailScene::backToMissionTop() { changeLayer(routes::missionPage(), TabMission); }

void MissionDetailScene::backKey() {
    // The flag is never reset, since the page is left when the serving ends.
    if (!isClearing) backToMissionTop();
}

}  // namespace dov
