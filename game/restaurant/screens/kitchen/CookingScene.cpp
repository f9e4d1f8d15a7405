/*
 * Runs the kitchen page: the stoves of one genre on sliding pages, a bar that chooses the genre,
 * and the popups for recipes, expansion and tutorials. A tap on a stove arrives as an event; the
 * page remembers the stove's number and opens the recipes, and the chosen dish comes back as a
 * second event, which starts it on that stove. `genre`, `stoves` and the grid belong together:
 * after a change of genre or a purchase, `setStoves` must load the list and fill the grid again.
 */
#include "game/restaurant/screens/kitchen/CookingScene.h"

#include "engine/base/Format.h"
#include "engine/scene/Timers.h"
#include "game/app/CrashlyticsUtils.h"
#include "game/app/Events.h"
#include "game/app/LocalizedString.h"
#include "game/app/SoundManager.h"
#include "game/restaurant/CookingItemManager.h"
#include "game/restaurant/Events.h"
#include "game/restaurant/RecipeManager.h"
#include "game/restaurant/StoveManager.h"
#include "game/restaurant/screens/kitchen/CookingTab.h"
#include "game/restaurant/screens/kitchen/DogRestaurant.h"
#include "game/restaurant/screens/kitchen/RecipePopup.h"
#include "game/restaurant/screens/kitchen/StoveSprite.h"
#include "game/restaurant/screens/rewards/NewCookingGenrePopup.h"
#include "game/shop/screens/DiaUseConfirmPopup.h"
#include "game/ui/AlertView.h"
#include "game/ui/ExplainOnce.h"
#include "game/ui/TutorialPopup.h"
#include "game/ui/effects/ConfettiLayer.h"
#include "game/ui/paging/PagedGrid.h"

namespace dov {
namespace {

// Positions on the wall
constexpr Vec2 fanAt{637, 974};
constexpr Vec2 dogAt{177, 835};

constexpr float kitchenY = 474;
constexpr float genreBarY = 288;
// Sizes and positions on the kitchen's picture
constexpr float stoveY = 197;
constexpr float stoveDistance = 200;
constexpr float roomAboveKitchen = 300;
constexpr Vec2 previousArrowAt{140, 71};
constexpr Vec2 nextArrowAt{713, 71};
constexpr Vec2 dotsAt{427, 66};

/// Shows a step of the opening tutorial if it is due.
bool teach(TutorialManager::TutorialStatus step, TutorialPopup::TutorialPopupType popup,
           std::function<void()> closed = {}) {
    // The result tells whether a popup was shown; if not, `closed` never runs.
    if (!TutorialManager::shouldShowTutorial(step)) return false;
    TutorialPopup::create(popup)->show(std::move(closed));
    // The step counts as finished once its popup is shown, not when it is closed.
    TutorialManager::finishTutorial(step);
    return true;
}

}  // namespace

CookingScene::CookingScene() { CrashlyticsUtils::logClassName(this); }

bool CookingScene::init() {
    if (!TabChild::init()) return false;
    RecipeManager::resetRecipePage();
    Sprite* const wall = kit::picture(this, "images/cooking_bg.png", visibleCenter);
    kit::picture(wall, "images/cooking_bg_fan.png", fanAt)->run(rotateBy(2, 360).forever());
    kit::add(wall, DogRestaurant::create(), dogAt);
    // Must come before `setStoves`, which fills the grid that is created here.
    addKitchen();
    kit::add(this, CookingTab::create(RecipeManager::getInstance()->getUnlockedGenreCount(), genre),
             {visibleCenter.x, genreBarY});
    setStoves();

    on(events::stoveTapped, [this](Stove* stove) { stoveTapped(*stove); });
    on(events::startCooking, [this](Foods* dish) { startCooking(*dish); });
    // Passes the news on as a request to show the popup for the new dish.
    on(events::getNewFood,
       [](const events::NewFood& dish) { events::showNewCookingPopup.send({dish.foodId}); });
    on(events::satisfyingCooking, [this] { satisfyingCooking(); });
    on(events::cookingTabTapped, [this](const events::GenreChoice& choice) {
        // Set before `setStoves`, which reads it to choose the stoves.
        genre = choice.genre;
        setStoves();
    });
    return true;
}

void CookingScene::onEnterTransitionDidFinish() {
    TabChild::onEnterTransitionDidFinish();
    // At most one popup opens for each arrival: the tutorial goes first, then the first genre in
    // this order whose popup is due. The others have to wait for a later arrival.
    if (teach(TutorialManager::startingADish, TutorialPopup::startADish)) return;
    for (const CookingGenre learned : {CookingGenre::roast, CookingGenre::process, CookingGenre::other}) {
        if (RecipeManager::getInstance()->hasGenreRecipe(learned) &&
            CookingItemManager::shouldShowNewCookingGenrePopup(learned))
            return NewCookingGenrePopup::create(learned)->showOn(this);
    }
}

void CookingScene::addKitchen() {
    Sprite* const kitchen = kit::picture(this, "images/cooking_kitcken.png", {visibleCenter.x, kitchenY});
    const Size page{kitchen->size().width, kitchen->size().height + roomAboveKitchen};
    // Three stoves in one row around the middle of each page: on a page 800 wide they stand at x
    // 200, 400 and 600.
    stovePages = kit::grid(
        kitchen, visibleOrigin,
        {.page = page,
         .slots = GridLayout::rows({page.width / 2 - stoveDistance, stoveY}, {stoveDistance, 0}, 3, 1),
         .view = {visibleSize.width, page.height}});
    stovePages->setSwallowsTouches(false);  // the dog behind it can be tapped
    stovePages->addArrows(kitchen, previousArrowAt, nextArrowAt);
    stovePages->addDots(kitchen, dotsAt);
    stovePages->onPageChanged([this](int) { checkAndMovePagenationArrow(); });
}

void CookingScene::setStoves() {
    // Replaced before the grid is filled, because the function below looks the stoves up by index
    // in this list.
    stoves = StoveManager::getInstance()->getStoves(genre);
    stovePages->fill(static_cast<int>(stoves.size()),
                     [this](int index) { return StoveSprite::create(*stoves[index], *this); });
    stovePages->moveToPage(1, false);
    checkAndMovePagenationArrow();
}

/// Moves an arrow if there are finished dishes on the pages that it leads to, and further for more dishes.
void CookingScene::checkAndMovePagenationArrow() {
    // With page 2 of 3 shown, one finished dish on page 1 and two on page 3, the previous arrow
    // moves 10 to the left and the next arrow 20 to the right. Dishes on the shown page don't
    // count.
    const int shownPage = stovePages->getCurrentPage();
    const auto nudge = [&](Node& arrow, Vec2 rest, int direction) {
        arrow.stopAllActions();
        // A stopped arrow may be anywhere on its way, so it is put back before the new movement,
        // which is relative, begins.
        arrow.setPosition(rest);
        float way = 0;
        for (int i = 0; i < static_cast<int>(stoves.size()); ++i)
            if (stoves[i]->finishedCooking() && (stovePages->pageOf(i) - shownPage) * direction > 0)
                way += 10;
        if (way > 0)
            arrow.run(
                sequence(moveBy(0.5f, {way * static_cast<float>(direction), 0}), placeAt(rest)).forever());
    };
    nudge(*stovePages->getPreviousArrow(), previousArrowAt, -1);
    nudge(*stovePages->getNextArrow(), nextArrowAt, 1);
}

void CookingScene::stoveTapped(Stove& stove) {
    // Tested first, so a player without recipes gets this message even on the stove that is for
    // sale.
    if (RecipeManager::getInstance()->getRecipes().empty()) {
        AlertView::showMessageBox(
            LocalizedString("cooking_scene_no_recipe_error_title", "料理"),
            LocalizedString("cooking_scene_no_recipe_error_body", "まだレシピを持っていないよ！"));
    } else if (stove.getIsForExpand()) {
        showExpandPopup();
    } else {
        // The event that starts cooking names only the dish, so the stove has to be remembered
        // here.
        selectedStoveId = stove.getStoveId();
        RecipePopup::create(stove)->showOn(getOverlayLayer());
    }
}

void CookingScene::startCooking(Foods& dish) {
    // Looks the stove up again by its number, which also checks that it is owned and free at this
    // moment.
    Stove* const stove = StoveManager::getInstance()->getEmptyStove(genre, selectedStoveId);
    if (!stove) {
        AlertView::showMessageBox(LocalizedString("cooking_scene_stove_error_title", "エラー"),
                                  LocalizedString("cooking_scene_stove_error_body", "コンロはいっぱいです"));
        return;
    }
    // After a failed start the tutorial step isn't touched and stays due.
    if (!stove->startCooking(dish)) return;
    // The very first dish is done as soon as the dog has explained the waiting.
    teach(TutorialManager::finishingADish, TutorialPopup::finishADish, [stove] {
        // Runs when the popup is closed. The stove pointer is still valid, because StoveManager
        // keeps its stoves, but the dish is fetched only now and may be null.
        if (const ref<Cooking> first = stove->getCooking()) first->quickComplete();
    });
}

void CookingScene::showExpandPopup() {
    const StoveManager& kitchens = *StoveManager::getInstance();
    // For genre number 2 with three owned stoves, the two last texts are
    // "stove_expand_cooking_type_2" and "stove_expand_num_4": the number is that of the stove to
    // be bought.
    const DiaUseConfirmPopup::Question question{
        kitchens.getPriceForExpand(genre), LocalizedString("cooking_scene_expand_title", "コンロを拡張"),
        LocalizedString("cooking_scene_expand_body", "でコンロを拡張するワン？"),
        format("stove_expand_cooking_type_%d", static_cast<int>(genre)),
        format("stove_expand_num_%d", kitchens.getOwnedStoveNum(genre) + 1)};
    // Copies the genre instead of using the page, so it needs nothing from the page when it is
    // called.
    const auto expand = [genre = genre] { return StoveManager::getInstance()->levelup(genre); };
    const auto answered = [this](bool isPaid) {
        if (!isPaid) return;
        SoundManager::playSEExpand(false);
        AlertView::showMessageBox(
            LocalizedString("cooking_scene_expand_success_title", "拡張"),
            LocalizedString("cooking_scene_expand_success_body", "コンロを拡張したよ！"));
        setStoves();
        // `setStoves` has just gone back to page 1, so the last page, where the list ends, is
        // opened afterwards.
        stovePages->moveToPage(stovePages->getPageCount(), false);
    };
    // Only `answered` uses the page, so only it is tied to the page's life.
    DiaUseConfirmPopup::create(question, expand, whileAlive(this, answered))->show();
}

void CookingScene::satisfyingCooking() {
    SoundManager::playSEHuntPointRecover(false);
    timers().once("play_se_satisfy_cooking", 0.6, [] { SoundManager::playSENewFood(false); });
    // The explanation comes after 0.75 seconds, and the confetti removes itself after 0.75 + 1.45
    // = 2.2 seconds.
    ConfettiLayer::throwOn(*this, visibleCenter + Vec2{0, 100})
        ->run(sequence(delay(0.75f), call([] { explainOnce(TutorialManager::doubleDish); }), delay(1.45f),
                       removeSelf()));
}

}  // namespace dov
