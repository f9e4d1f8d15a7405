/*
 * Puts the home together from layers, figures, buildings and visitors, and then reacts to events.
 * init builds everything and subscribes in listen, whose handlers do most of the later work. After
 * a confirmed goal, the home first appears in its old state, and the entry chain starts the effect
 * that swaps in the new one. buildHome can therefore run more than once, and unlockObjects holds
 * the buildings of the latest run. Taps on whatever leads out of the home are switched off while a
 * bonus plays.
 */
#include "game/home/screens/HomeScene.h"

#include <algorithm>

#include "engine/base/Format.h"
#include "engine/graphics/Pictures.h"
#include "engine/scene/ColorLayer.h"
#include "engine/scene/Director.h"
#include "game/app/CrashlyticsUtils.h"
#include "game/app/Events.h"
#include "game/app/LocalizedString.h"
#include "game/app/SoundManager.h"
#include "game/app/screens/StatusHeader.h"
#include "game/core/Events.h"
#include "game/core/UserData.h"
#include "game/dog/Events.h"
#include "game/dog/FeverManager.h"
#include "game/dog/screens/DogSprite.h"
#include "game/dog/screens/HomeCharaSprite.h"
#include "game/event/DiaExchangeManager.h"
#include "game/event/Events.h"
#include "game/event/FishExchangeManager.h"
#include "game/event/FoodExchangeManager.h"
#include "game/event/VegeBonusManager.h"
#include "game/event/screens/farmer/VegeBonusChara.h"
#include "game/event/screens/traders/CardboardForFoodExchange.h"
#include "game/event/screens/traders/HomeFishExchangeChara.h"
#include "game/event/screens/traders/HomeVegeExchangeChara.h"
#include "game/event/screens/traders/dia/HomeDiaExchangeChara.h"
#include "game/guild/HunterGuildManager.h"
#include "game/guild/screens/NpcForHunterGuild.h"
#include "game/home/Events.h"
#include "game/home/HomeItemCommiter.h"
#include "game/home/HomePosition.h"
#include "game/home/HomeVideoBonusManager.h"
#include "game/home/MorningBonusManager.h"
#include "game/home/screens/HomeButtons.h"
#include "game/home/screens/HomeEntryChain.h"
#include "game/home/screens/SkyLayer.h"
#include "game/home/screens/buildings/HomeArenaSprite.h"
#include "game/home/screens/buildings/HomeCookingArenaSprite.h"
#include "game/home/screens/buildings/HomeDogPowerupSprite.h"
#include "game/home/screens/buildings/HomeHunterGuildSprite.h"
#include "game/home/screens/buildings/HomeRestaurantIcon.h"
#include "game/home/screens/buildings/HomeTrapSprite.h"
#include "game/home/screens/floor/HomeFloorLayer.h"
#include "game/home/screens/floor/NewJunkItemPopup.h"
#include "game/home/screens/visitors/Cardboard.h"
#include "game/home/screens/visitors/HomeMole.h"
#include "game/home/screens/visitors/SparrowAnim.h"
#include "game/progress/Events.h"
#include "game/progress/TutorialManager.h"
#include "game/progress/UnlockManager.h"
#include "game/progress/screens/goals/UnlockEffectLayer.h"
#include "game/shop/screens/RedcowGetPopup.h"
#include "game/ui/AlertView.h"
#include "game/ui/ExplainOnce.h"
#include "game/ui/Kit.h"
#include "game/ui/Routes.h"
#include "game/ui/effects/LeafLayer.h"

namespace dov {
namespace {

constexpr Vec2 chefPlace{226, 358};
constexpr Vec2 dogPlace{545, 307};
constexpr Vec2 molePlace{575, 541};
constexpr Vec2 farmerPlace{514, 669};
constexpr float farmerScale = 0.7f;
constexpr Vec2 traderPlace{704, 321};
constexpr Vec2 basketPlace{669, 279};
// Marks the middle of the figure's lower edge, because showNPCForHunterGuild moves the anchor
// there.
constexpr Vec2 assistantPlace{704, 227};
// At full size, the traders and the guild's assistant would be cut off in a narrow window.
constexpr float visitorScale = 0.62f;
// Shared by both kinds of entrance, so a box that slides in stops where a waiting box would stand.
constexpr float cardboardY = 350;

// The home's layers from back to front. BaseScene's layers are in front of them.
enum HomeDepth {
    skyZ = 0,
    gardenZ = 1,
    objectsZ = 3,
    floorZ = 4,
    // Traders and the guild's assistant are children of the scene itself, so they stand in front
    // of the floor's items and are not sorted with the objects.
    traderZ = 5,
    leavesZ = 6,
    buttonsZ = 7,
    effectsZ = 8
};

// Used before the effect and again at the start of the growth, so the buildings do not jump in
// size in between.
constexpr float scaleBeforeUnlock = 0.05f;

std::string backgroundOf(int homeId) { return format("images/illust_bg_home_%d.png", homeId); }

/// Until the rebuilding has been shown, the restaurant looks as it did before the goal.
int homeIdOnEntry() {
    // If home 3 was just reached and the effect is still pending, this gives 2. The lower limit
    // keeps home 1 from becoming 0.
    return std::max(1, HomePosition::currentHomeId() - (UnlockManager::shouldShowUnlockEffect() ? 1 : 0));
}

// Returns null if the part could not be created. Otherwise the parent keeps it alive, so the
// returned pointer is valid for as long as the part stays a child.
template <class Part, class... Arguments>
Part* addNew(Node& parent, int z, Arguments&&... arguments) {
    const ref<Part> part = Part::create(std::forward<Arguments>(arguments)...);
    if (part) parent.addChild(part, z);
    return part;
}

}  // namespace

// Has to pick the same picture as init, and therefore uses homeIdOnEntry too. Otherwise the wrong
// background would be loaded in advance.
void routes::preloadHome() { pictures::preload({backgroundOf(homeIdOnEntry())}); }
ref<Scene> routes::home() { return Scene::with<HomeScene>(); }

HomeScene::HomeScene() { CrashlyticsUtils::logClassName(this); }

bool HomeScene::init() {
    if (!BaseScene::init()) return false;
    background = addNew<Sprite>(*this, gardenZ);
    background->setPosition(visibleCenter);
    objectLayer = addNew<Layer>(*this, objectsZ);
    floor = addNew<HomeFloorLayer>(*this, floorZ);
    leafLayer = addNew<LeafLayer>(*this, leavesZ, 0);
    buttons = addNew<HomeButtons>(*this, buttonsZ);
    const ref<DogSprite> companion = DogSprite::create(true);
    // Later code uses both without a check, so the scene is not created without them.
    if (!buttons || !companion) return false;
    dog = companion;
    placeFigure(HomeCharaSprite::create(true), chefPlace);
    placeFigure(companion, dogPlace);
    // While the effect is pending, the restaurant is the only building. The others appear in
    // animateUnlockObjects.
    buildHome(homeIdOnEntry(), !UnlockManager::shouldShowUnlockEffect());
    showStatusHeader(true);

    floor->putHomeFloorItem();
    showVisitorsOfTheDay();
    listen();
    // The chain starts once the transition into the home has finished. It receives the effect as a
    // callback, because the buildings belong to the scene.
    entryChain = addNew<HomeEntryChain>(
        *this, 0, [this](std::function<void()> finished) { showUnlockEffect(std::move(finished)); });
    // Sorts the objects once now, so the order is already right before the first update.
    updateZIndex();
    scheduleUpdate();
    return true;
}

void HomeScene::onEnter() {
    BaseScene::onEnter();
    SoundManager::playBGMHome(false);
}

void HomeScene::onExitTransitionDidStart() {
    BaseScene::onExitTransitionDidStart();
    HomeItemCommiter::getInstance()->commit();  // popups and visitors can change the scene without leaveHome
}

// Repeated every frame, because objects may have moved or been added since the last one.
void HomeScene::update(float) { updateZIndex(); }

void HomeScene::backKey() {
    const AlertView::Texts texts{LocalizedString("home_scene_app_kill_title", "アプリの終了"),
                                 LocalizedString("home_scene_app_kill_body", "アプリを終了しますか？"),
                                 LocalizedString("home_scene_app_kill_cancel", "キャンセル"),
                                 LocalizedString("home_scene_app_kill_ok", "終了する")};
    AlertView::showAlert(
        1, texts,
        [this](int index) {
            // Any answer but the second button clears backKeyPending, so the back key can ask
            // again.
            if (index == AlertView::second) return director().end();
            backKeyPending = false;
        },
        getHudLayer());
}

// Buildings and background

/// Replaces sky, garden, leaves and restaurant with those of the given home, and builds the other buildings
/// if `withBuildings` is set.
void HomeScene::buildHome(int homeId, bool withBuildings) {
    const ref<HomePosition> places = HomePosition::create(homeId);
    // There is no sky yet on the first run. Later it has to be replaced, because it is created for
    // one particular home.
    if (sky) sky->removeFromParent();
    sky = addNew<SkyLayer>(*this, skyZ, homeId, true);
    background->setPicture(backgroundOf(homeId));
    leafLayer->setLeafId(places->getLeafId());

    // The list is emptied before the new buildings are added, so no pointer to a removed building
    // stays in it. The restaurant is in the list too and is replaced even without `withBuildings`.
    for (HomeBuilding* const building : std::exchange(unlockObjects, {})) building->removeFromParent();
    // The restaurant is a child of the background, so it stays behind the figures and is not
    // sorted by updateZIndex.
    addBuilding(HomeRestaurantIcon::create(homeId, *places), *background,
                places->getRestaurantPositionData());
    if (!withBuildings) return;
    if (UnlockManager::isTrapUnlocked())
        addBuilding(HomeTrapSprite::create(*places), *objectLayer, places->getTrapPositionData());
    if (UnlockManager::isArenaUnlocked())
        addBuilding(HomeArenaSprite::create(*places), *objectLayer, places->getArenaPositionData());
    if (UnlockManager::isDogPowerupUnlocked())
        addBuilding(HomeDogPowerupSprite::create(*places), *objectLayer, places->getDogPowerupPositionData());
    if (UnlockManager::isCookingArenaUnlocked())
        addBuilding(HomeCookingArenaSprite::create(*places), *objectLayer,
                    places->getCookingArenaPositionData());
    if (UnlockManager::isHunterGuildUnlocked())
        addBuilding(HomeHunterGuildSprite::create(*places), *objectLayer,
                    places->getHunterGuildPositionData());
}

/// Rebuilds the home for the goal that was just confirmed, with all unlocked buildings.
void HomeScene::refreshUnlockObject() { buildHome(HomePosition::currentHomeId(), true); }

// A building that could not be created is not listed, so loops over unlockObjects need no null
// check.
void HomeScene::addBuilding(const ref<HomeBuilding>& building, Node& parent, Vec2 at) {
    if (!building) return;
    building->setPosition(at);
    parent.addChild(building);
    unlockObjects.push_back(building);
}

// Shrinks the buildings that are there and starts the effect layer. The new buildings come in
// through the event unlockEffectStartForHomeObjects, which listen passes to animateUnlockObjects.
void HomeScene::showUnlockEffect(std::function<void()> finished) {
    for (HomeBuilding* const building : unlockObjects) building->setScale(scaleBeforeUnlock);
    auto* const effect = addNew<UnlockEffectLayer>(*this, effectsZ, HomePosition::currentHomeId());
    effect->setCallback([this, finished = std::move(finished)] {
        if (entered) finished();  // else the player is leaving, and what follows waits for the next visit
    });
    // Started after the callback has been set, so the end of the effect cannot be missed.
    effect->startUnlockEffect();
}

void HomeScene::animateUnlockObjects() {
    // Has to come first, because it replaces the contents of unlockObjects. The loop would
    // otherwise animate the old buildings.
    refreshUnlockObject();
    for (HomeBuilding* const building : unlockObjects) {
        building->setScale(scaleBeforeUnlock);
        // The elastic easing overshoots the full size and swings back within half a second.
        building->run(scaleTo(0.5f, 1).ease(ease::elasticOut(3)));
    }
}

// Accepts null, so callers can pass on the result of create directly.
void HomeScene::placeFigure(const ref<Node>& figure, Vec2 at) {
    if (!figure) return;
    figure->setPosition(at);
    objectLayer->addChild(figure);
}

/// Objects lower on the screen are drawn in front.
void HomeScene::updateZIndex() {
    // With a visible height of 1000, the dog at y = 307 gets 3257 and the chef at 358 gets 2793,
    // so the dog is in front. Without the factor of 1000, close positions such as 307 and 330
    // would both give 3. The lower limit of 1 prevents a division by zero and negative results for
    // objects at or below the edge.
    for (const ref<Node>& object : objectLayer->children())
        object->setZ(static_cast<int>(visibleSize.height * 1000 / std::max(object->position().y, 1.f)));
}

// Visitors

void HomeScene::showVisitorsOfTheDay() {
    const auto isBirdDue = [] { return HomeVideoBonusManager::getInstance()->canGetBonus(); };
    // If the bird is not shown now, the scene listens for the bonus instead. The handler asks
    // again, because the event alone does not prove that the bonus can still be taken.
    if (isBirdDue() && !FeverManager::getInstance()->isFeverEnabled()) {
        showBird();
    } else {
        on(events::birdBonusBecomeActive, [this, isBirdDue] {
            if (isBirdDue()) showBird();
        });
    }
    if (VegeBonusManager::canShowVegeBonus()) showVegeBonus();
    if (MorningBonusManager::getInstance()->checkMorningBonus()) showMole();
    // A box that is already there is put down without its entrance.
    if (UserData::getInstance()->getHasCardboard() == 1) putCardboard();
    showTrader();
}

// The tutorial is checked here and not by the callers, so the check also covers the event and the
// debug menu. showMole and showVegeBonus do the same.
void HomeScene::showBird() {
    if (!TutorialManager::didFinishTutorial()) return;
    if (SparrowAnim* const sparrow = addNew<SparrowAnim>(*objectLayer, 0)) sparrow->startAnimation();
}

void HomeScene::showMole() {
    if (TutorialManager::didFinishTutorial()) placeFigure(HomeMole::create(), molePlace);
}

void HomeScene::showVegeBonus() {
    if (!TutorialManager::didFinishTutorial()) return;
    const ref<VegeBonusChara> farmer = VegeBonusChara::create();
    if (farmer) farmer->setScale(farmerScale);
    placeFigure(farmer, farmerPlace);
}

/// Only one visitor fits beside the dog. Shows the first one that is due: the guild's assistant, a trader's
/// basket or a trader. Calls every canShowCharacter, because that also begins and ends visits.
void HomeScene::showTrader() {
    using Basket = CardboardForFoodExchange;
    FishExchangeManager& fish = *FishExchangeManager::getInstance();
    FoodExchangeManager& vegetables = *FoodExchangeManager::getInstance();
    const bool isDiaTraderDue = DiaExchangeManager::getInstance()->canShowCharacter();
    const bool isFishTraderDue = fish.canShowCharacter();
    const bool isVegetableTraderDue = vegetables.canShowCharacter();

    if (HunterGuildManager::getInstance()->shouldShowCpuUserOnHome()) return showNPCForHunterGuild();
    // The order of these lines is the priority. If a fish basket is ready and the diamond trader
    // is due as well, the basket is shown and the trader is not.
    if (fish.canGetReturnFood()) return placeFigure(Basket::create(Basket::Type::Fish), basketPlace);
    if (vegetables.canGetReturnFood()) return placeFigure(Basket::create(Basket::Type::Food), basketPlace);
    if (isDiaTraderDue) return showExchangeChara(HomeDiaExchangeChara::create());
    if (isFishTraderDue) return showExchangeChara(HomeFishExchangeChara::create());
    if (isVegetableTraderDue) showExchangeChara(HomeVegeExchangeChara::create());
}

void HomeScene::showExchangeChara(const ref<Node>& trader) {
    // The trader is null if it could not be created, so the callers need no check of their own.
    if (!trader || !TutorialManager::didFinishTutorial()) return;
    trader->setPosition(traderPlace);
    trader->setScale(visitorScale);
    addChild(trader, traderZ);
}

void HomeScene::showNPCForHunterGuild() {
    Node* const assistant = kit::add(this, NpcForHunterGuild::create(), assistantPlace, traderZ);
    if (!assistant) return;
    // With the anchor at the feet, scaling shrinks the figure towards the ground, and it does not
    // seem to float.
    assistant->setAnchor({0.5f, 0});
    assistant->setScale(visitorScale);
}

void HomeScene::putCardboard() {
    Cardboard* const box = addNew<Cardboard>(*floor, 0);
    if (!box) return;
    box->setPosition(visibleCenter.x, cardboardY);
    // Without an entrance animation, the box can be tapped right away.
    box->setCanTap(true);
    cardboard = box;
}

void HomeScene::showHunterGuildDailyBonus() {
    Cardboard* const box = addNew<Cardboard>(*floor, 0);
    if (!box) return;
    // Starts just outside the right edge. With an origin of 0, a width of 640 and a box 200 wide,
    // its middle is at 740 and its left side at 640.
    box->setPosition(visibleOrigin.x + visibleSize.width + box->size().width / 2, cardboardY);
    box->startAnimation({visibleCenter.x, cardboardY});
    cardboard = box;
}

void HomeScene::showHunterGuildDailyBonusItems() {
    // The gifts fly out of the box, so its position is needed. The pointer is cleared when the
    // floor has already been refilled with them, and then nothing is thrown.
    if (cardboard)
        floor->throwGifts(cardboard->position(), HunterGuildManager::getInstance()->getBonusFoodData());
}

// Events

void HomeScene::listen() {
    const auto flash = [this] { flashScreen(); };
    // Shared by a fever that runs out and one that is called off. The music changes only while the
    // home is entered, so that it does not replace the music of the next scene.
    const auto endFever = [this] {
        setPlaying(isFeverPlaying, false);
        if (entered) SoundManager::playBGMHome(false);
    };

    on(events::dogAutoBonusRefreshed, [this] {
        floor->putHomeFloorItem();
        // The gifts of a box that is still opening are already on the floor, so it must not throw them again.
        if (UserData::getInstance()->getHasCardboard() == 0) cardboard = nullptr;
    });
    // The dog's position is read when the event arrives, so the items land where it is at that
    // moment.
    on(events::dogPickupItem,
       [this](const HomeItemId& item) { floor->putDogPickedItems(item, dog->position()); });
    on(events::homeItemFlicked, [this] { checkToShowHomeItemTutorial(); });
    // The system may end an app in the background without further notice, so the collected items
    // are committed now.
    on(events::applicationDidEnterBackground, [] { HomeItemCommiter::getInstance()->commit(); });
    // The id is copied, because the popup is made later, when the event's data may no longer
    // exist.
    on(events::junkItemNewOneGet, [this](const events::NewJunkItem& found) {
        announce([id = found.itemId] { return NewJunkItemPopup::create(id); });
    });
    on(events::redcowGet, [this] {
        announce([] {
            return RedcowGetPopup::create(LocalizedString("home_scene_redcow_get_title", "レッドカウ"),
                                          LocalizedString("home_scene_redcow_get_body",
                                                          "レッドカウをGET！\n飲んでまたハントにいこう！"));
        });
    });

    // Taps are switched off at the pre-start already, before the fever itself and its music begin.
    on(events::feverPreStart, [this] { setPlaying(isFeverPlaying, true); });
    on(events::feverStart, [this] {
        if (entered && FeverManager::getInstance()->getIsFever()) SoundManager::playBGMFever(false);
    });
    on(events::feverThrowFood,
       [this, flash](const HomeItemId& item) { floor->throwFoodForFever(item, flash); });
    on(events::feverFinish, endFever);
    on(events::feverCalledOff, endFever);

    on(events::moleBonusStart, [this] { setPlaying(isMolePlaying, true); });
    on(events::moleBonusEffect, flash);
    on(events::moleBonusFinish, [this] { setPlaying(isMolePlaying, false); });
    on(events::homeUfoTapped, flash);
    on(events::unlockEffectStartForHomeObjects, [this] { animateUnlockObjects(); });
    on(events::showCardboard, [this] { showHunterGuildDailyBonus(); });
    on(events::getHunterGuildBonusItems, [this] { showHunterGuildDailyBonusItems(); });
    using Basket = CardboardForFoodExchange;
    on(events::cardboardForFoodExchangeOpen, [] { Basket::getReturnFoods(Basket::Type::Food); });
    on(events::cardboardForFishExchangeOpen, [] { Basket::getReturnFoods(Basket::Type::Fish); });
    on(events::homeDebugMenuTapped,
       [this](const events::DebugMenuItem& tapped) { showForDebug(tapped.item); });
}

/// The fever and the mole's bonus can run at the same time. Buttons and buildings that lead out of the home
/// stay disabled until both have ended.
void HomeScene::setPlaying(bool& show, bool isPlaying) {
    // `show` refers to one of the two flags and has to be updated before they are combined. If the
    // mole finishes during a fever, isFeverPlaying is still true and everything stays disabled.
    show = isPlaying;
    toggleHomeObjectsEnable(!isFeverPlaying && !isMolePlaying);
}

void HomeScene::toggleHomeObjectsEnable(bool on) {
    buttons->setButtonsEnabled(on);
    if (statusHeader) statusHeader->setIsEnabled(on);
    for (HomeBuilding* const building : unlockObjects) {
        // Buildings that do not lead away stay tappable during a bonus.
        if (building->leadsAway()) building->setIsEnable(on);
    }
}

void HomeScene::flashScreen() {
    // A white layer with an opacity of 50 out of 255, about 20%. It removes itself after a tenth
    // of a second, so repeated flashes do not pile up.
    addNew<ColorLayer>(*this, effectsZ, Color{255, 255, 255, 50})->run(sequence(fadeOut(0.1f), removeSelf()));
}

/// Shows the popup for a picked-up item, unless the player is leaving the home. The check has to wait until
/// the current tap has been handled, because that tap may start the transition.
void HomeScene::announce(std::function<ref<PopupBaseLayer>()> makePopup) {
    if (!entered) return;
    // The action receives a function instead of a finished popup, so no popup is created if the
    // player turns out to be leaving.
    run(call([makePopup = std::move(makePopup)] {
        if (director().isInTransition()) return;
        if (const ref<PopupBaseLayer> popup = makePopup()) popup->show();
    }));
}

/// When the player clears the floor for the first time, explains how it fills again and gives a golden bone.
/// If the chef still has a bone, a second one would be lost, so this waits until the floor is cleared again.
void HomeScene::checkToShowHomeItemTutorial() {
    FeverManager& fever = *FeverManager::getInstance();
    // The cardboard box is a child of the floor too, so while it stands there the floor does not
    // count as cleared.
    if (director().isInTransition() || !floor->children().empty() || fever.isFeverTimePast()) return;
    // The bone is tied to the explanation, so it is given once and not at every cleared floor.
    if (explainOnce(TutorialManager::emptyHomeFloor)) fever.enableFever();
}

// Skips the conditions under which these things normally appear. The tutorial checks inside
// showBird, showMole and showExchangeChara still apply, so before the end of the tutorial those
// items do nothing.
void HomeScene::showForDebug(int item) {
    using Item = events::DebugMenuItem;
    switch (item) {
        case Item::ufo:
            return sky->showUFO();
        case Item::bird:
            return showBird();
        case Item::mole:
            return showMole();
        case Item::airship:
            return sky->showAdAirship();
        case Item::unlockEffect:
            // Goes through the chain rather than the scene's own showUnlockEffect, so a world
            // event that is due follows as it would on a normal visit.
            return entryChain->showUnlockEffect();
        case Item::cardboard:
            return showHunterGuildDailyBonus();
        case Item::foodTrader:
            return showExchangeChara(HomeVegeExchangeChara::create());
        case Item::guildAssistant:
            return showNPCForHunterGuild();
        case Item::airplane:
            return sky->showAirplane();
        default:
            return;
    }
}

}  // namespace dov
