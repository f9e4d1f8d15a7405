/*
 * Lays out the field of a chase and turns button presses into steps of the dog. A press is
 * accepted only in the ready state: the dog gets its new cell at once, the layers scroll, and when
 * the step time is over the cell is checked and huntGameProceed is sent. An obstacle makes the
 * field stunned until recoverAfter returns it to ready; an item is collected with an event of its
 * own. Collisions depend on grid cells alone, never on where the pictures are. The first change to
 * ready must come from outside.
 */
#include "game/chase/screens/ChaseStageLayer.h"

#include <algorithm>

#include "engine/scene/Director.h"
#include "engine/scene/Timers.h"
#include "engine/widget/SpriteItem.h"
#include "game/app/LocalizedString.h"
#include "game/app/SoundManager.h"
#include "game/chase/Events.h"
#include "game/chase/Stage.h"
#include "game/chase/screens/ChaseObject.h"
#include "game/chase/screens/DogGame.h"
#include "game/chase/screens/RockBreaking.h"
#include "game/core/DogPowerManager.h"
#include "game/core/RandManager.h"
#include "game/ui/FoodPicture.h"
#include "game/ui/MenuEx.h"

namespace dov {
namespace {

using TYPE = ChaseObjectBase::TYPE;

// A row further lies to the upper right, a lane further to the lower right. The slope of one half
// must match the one that ChaseScenery uses for road and trees, because the scenery scrolls by
// this step.
constexpr Vec2 rowStep{140, 70};
constexpr Vec2 laneStep{110, -80};
/// The position of the first cell, relative to the middle of the screen.
constexpr Vec2 firstCell(int lanes) {
    // Measured straight down on the slanted road, each lane lies 80 + 110 / 2 = 135 below the one
    // before. Each extra lane therefore raises the start by half of that, 67.5, which keeps the
    // middle of the road on the same line for two, three and four lanes.
    return lanes == 4 ? Vec2{-220, 50} : lanes == 3 ? Vec2{-235, -25} : Vec2{-250, -100};
}
// A stage has hundreds of rows; only those that can be on the screen are drawn.
constexpr int rowsBehind = 6;
constexpr int rowsAhead = 9;

constexpr Vec2 leftButton{260, 107};  // relative to the footer, like `lowerGrass`
constexpr Vec2 rightButton{592, 107};
constexpr Vec2 lowerGrass[] = {{107, 29}, {745, 29}};
constexpr Vec2 upperGrass[] = {{144, 1064}, {708, 1064}};

// These depths order the field's own children; those of ObjectDepth count only inside objectLayer,
// so trees cover the dogs whatever depth the dogs have there.
enum FieldDepth { ofCells = 1, ofObjects = 2, ofTrees = 5, ofControls = 6 };
enum ObjectDepth { ofAssists = 1, ofCellObjects = 2, ofTargets = 3, ofRunners = 4 };

// Times in seconds
constexpr float stepTime = 0.075f;
constexpr float crashTime = 1;
constexpr float dropTime = 1.7f;
constexpr double idleTimeBeforeHint = 5;

constexpr const char* hintName = "tap_tutorial_label";
constexpr const char* hintTimer = "tap_tutorial_timer";

std::string foodPicture(int id) { return kit::foodFile(id, kit::FoodSize::tiny); }

void addGrass(Node* parent, const char* file, const Vec2 (&sides)[2], int z) {
    for (const Vec2 at : sides) {
        Sprite* const grass = kit::picture(parent, file, at);
        // The second position is the right side, which gets the mirrored picture.
        grass->setFlippedX(at == sides[1]);
        grass->setZ(z);
    }
}

}  // namespace

// Building the field

bool ChaseStageLayer::init(const Stage& stage, int type, HuntEventManager::HuntMemberType member,
                           const std::vector<int>& foodIds) {
    if (!Layer::init()) return false;
    stageType = type;
    lineNum = std::max(stage.getLineNum(), 1);
    gridOrigin = director().visibleCenter() + firstCell(lineNum);
    rockBreaksLeft = DogPowerManager::getCurrentPowerupNum(DogPowerManager::rockBreak);
    holeJumpsLeft = DogPowerManager::getCurrentPowerupNum(DogPowerManager::holeJump);
    // A power of 30 gives 0.7, so a crash lasts 0.7 seconds instead of 1, and a fall 1.19 instead
    // of 1.7.
    stunFactor =
        static_cast<float>(100 - DogPowerManager::getCurrentPowerupNum(DogPowerManager::knockDown)) / 100;

    objectLayer = addLayer(ofObjects);
    cellLayer = addLayer(ofCells);
    scenery.build(*this, *addLayer(ofTrees), stageType);
    if (!addRunners(member)) return false;
    addCells(stage, foodIds);
    for (Node** assist : {&leftAssist, &rightAssist}) {
        *assist = kit::picture(objectLayer, pictureOf("cell_assist"), {});
        (*assist)->setZ(ofAssists);
    }
    drawCell();
    // Needs the dog's cell and both markers, so it can't come before addRunners or the loop above.
    setAssist();
    addFooter();
    return true;
}

Layer* ChaseStageLayer::addLayer(int z) {
    const ref<Layer> layer = Layer::create();
    addChild(layer, z);
    return layer;
}

Vec2 ChaseStageLayer::convertPositionFromGrid(float lane, float row) const {
    // Lane 1, row 2 lies at the origin plus (280 + 110, 140 - 80) = (390, 60). Fractions are
    // allowed, so a target can run between two lanes. The result is a position on the unscrolled
    // layer.
    return gridOrigin + rowStep * row + laneStep * lane;
}

Vec2 ChaseStageLayer::pointOf(PositionInGrid cell) const {
    return convertPositionFromGrid(static_cast<float>(cell.x), static_cast<float>(cell.y));
}

void ChaseStageLayer::addObject(const ref<Node>& node, float lane, float row) {
    node->setPosition(convertPositionFromGrid(lane, row));
    objectLayer->addChild(node, ofTargets);
}

// A guest's own dog starts in lane 1, any other player's in lane 0, and in a pair hunt the
// partner's picture takes the remaining lane.
bool ChaseStageLayer::addRunners(HuntEventManager::HuntMemberType member) {
    const bool isGuest = member == HuntEventManager::pairGuest;
    const auto lineUp = [this](auto& runner, int lane, Vec2 anchor) {
        runner.setObjectType(TYPE::runner);
        runner.setPositionInGrid({lane, 0});
        runner.setPosition(pointOf({lane, 0}));
        runner.setAnchor(anchor);
        objectLayer->addChild(&runner, ofRunners);
    };
    const ref<DogGame> dog = DogGame::create();
    if (!dog) return false;
    chara = dog;
    chara->setFlippedX(true);
    const float width = chara->size().width;
    // An anchor is a fraction of the picture's size: with a width of 200 this is (105, 60) / 200 =
    // (0.525, 0.3). The height is taken to equal the width.
    lineUp(*chara, isGuest ? 1 : 0, Vec2{width / 2 + 5, width / 2 - 40} / width);
    if (member == HuntEventManager::solo) return true;

    const ref<ChaseObject> partner =
        ChaseObject::create(isGuest ? pictureOf("dog_wait") : "images/home_dog.png");
    if (!partner) return false;
    charaPair = partner;
    charaPair->setFlippedX(!isGuest);
    lineUp(*charaPair, isGuest ? 0 : 1, {0.5f, 0});
    return true;
}

void ChaseStageLayer::addCells(const Stage& stage, const std::vector<int>& foodIds) {
    const std::string stone = pictureOf("stone");
    const std::string hole = pictureOf("hole");
    for (const auto& [lane, row, type] : stage.getCells()) {
        const PositionInGrid cell{lane, row};
        if (type == Stage::rock) {
            addChaseObject(stone, TYPE::rock, cell);
        } else if (type == Stage::hole) {
            addChaseObject(hole, TYPE::hole, cell);
        } else if (type == Stage::dia) {
            addChaseObject("images/hunt_game_diamond.png", TYPE::dia, cell);
        } else if (type == Stage::food && !foodIds.empty()) {
            // Each piece draws its own id, so one field can mix several foods. An empty list never
            // gets here, since there would be no index to draw; such a cell becomes an empty one.
            const int food =
                foodIds[RandManager::getInstance()->generate(0, static_cast<int>(foodIds.size()) - 1)];
            addChaseObject(foodPicture(food), TYPE::food, cell)->setItemId(food);
        } else {
            // The dog can land on this object, but it is neither obstacle nor item, so the step
            // passes as on a free cell.
            addChaseObject({}, TYPE::empty, cell);
        }
    }
}

ChaseObject* ChaseStageLayer::addChaseObject(const std::string& file, TYPE type, PositionInGrid cell) {
    const ref<ChaseObject> object = ChaseObject::create();
    if (!file.empty()) object->setPicture(file);
    object->setObjectType(type);
    object->setPositionInGrid(cell);
    object->setPosition(pointOf(cell));
    // Objects further ahead stay hidden until moveAllObjects reaches their row.
    object->setVisible(cell.y <= rowsAhead);
    objectLayer->addChild(object, ofCellObjects);
    objectsByRow.emplace(cell.y, object);
    return object;
}

void ChaseStageLayer::drawCell() {
    // Rows -2 to 9 make 12 pictures for each lane. They are enough for the whole chase, because
    // the layer is put back after each step.
    constexpr int firstRow = -2;
    for (int lane = 0; lane < lineNum; ++lane)
        for (int row = firstRow; row <= rowsAhead; ++row)
            kit::picture(cellLayer, pictureOf("cell"), pointOf({lane, row}));
}

void ChaseStageLayer::addFooter() {
    Sprite* const footer = kit::picture(this, "images/hunt_game_footer.png", {});
    footer->setPosition(director().visibleCenter().x, footer->size().height / 2);
    footer->setZ(ofControls);
    const auto addButton = [&](const char* normal, const char* pressed, Vec2 at, MoveDir direction) {
        const ref<SpriteItem> button =
            SpriteItem::create(Sprite::create(normal), Sprite::create(pressed), nullptr,
                               [this, direction](MenuItem&) { move(direction); });
        if (!button) return;
        button->setPosition(at);
        // A menu tracks only one finger. With a menu for each button, the player can press one button before
        // releasing the other.
        const ref<MenuTouchDown> menu = MenuTouchDown::create();
        menu->setPosition(0, 0);
        menu->add(button);
        footer->addChild(menu);
    };
    addButton("images/hunt_game_btn_left.png", "images/hunt_game_btn_left_selected.png", leftButton,
              MoveDir::left);
    addButton("images/hunt_game_btn_right.png", "images/hunt_game_btn_right_selected.png", rightButton,
              MoveDir::right);
    addGrass(footer, "images/hunt_game_grass_bottom.png", lowerGrass, 0);
    addGrass(this, "images/hunt_game_grass_top.png", upperGrass, ofControls);
}

// One step of the dog

void ChaseStageLayer::setState(GAME_STATE next) {
    state = next;
    // Every return to ready, after a step or a stun, starts the wait for the hint afresh.
    if (state == GAME_STATE::ready) refreshTapTutorialTimer();
    if (state == GAME_STATE::finished) timers().cancel(hintTimer);
}

void ChaseStageLayer::move(MoveDir direction) {
    if (state != GAME_STATE::ready) return;
    SoundManager::playSE("sounds/6_se_select.mp3");
    refreshTapTutorialTimer();
    // Blocks further presses until checkCollision has decided how this step ends.
    setState(GAME_STATE::stepping);
    // This must come before moveAllObjects, which looks for a collision in the dog's new cell.
    changeCharaPosition(direction);
    moveAllObjects();
    // The check comes first because ChaseRun reads the resulting state when the event arrives.
    // Events for items are therefore sent before huntGameProceed. If the chase has ended
    // meanwhile, the check does nothing, but the event still goes out.
    timers().once("ChangeState", stepTime, [this] {
        checkCollision();
        events::huntGameProceed.send();
    });
}

void ChaseStageLayer::movePairChara(PositionInGrid cell) {
    if (!charaPair) return;
    // Only the partner's cell and picture change; its steps are not checked for collisions here.
    charaPair->setPositionInGrid(cell);
    charaPair->stopAllActions();  // if two steps arrive at once, only the last move may run
    charaPair->run(moveTo(stepTime, pointOf(cell)));
}

/// The cell that a step leads to. A step that would leave the road goes straight on.
ChaseStageLayer::PositionInGrid ChaseStageLayer::landingOf(MoveDir direction) const {
    const auto [lane, row] = chara->getPositionInGrid();
    // With three lanes, a step to the right from lane 2, row 7 clamps 3 to 2 and leads to lane 2,
    // row 8. init keeps lineNum at 1 or more, so the upper bound never falls below the lower one.
    return {std::clamp(direction == MoveDir::left ? lane - 1 : lane + 1, 0, lineNum - 1), row + 1};
}

// The markers lie on objectLayer, which scrolls on and is never put back, so they need new
// positions after each step. In an outer lane, one of them points straight ahead.
void ChaseStageLayer::setAssist() {
    leftAssist->setPosition(pointOf(landingOf(MoveDir::left)));
    rightAssist->setPosition(pointOf(landingOf(MoveDir::right)));
}

void ChaseStageLayer::showRow(int row, bool isShown) {
    // A row without objects gives an empty range, so asking for rows before the start or past the
    // end does no harm.
    for (auto [entry, end] = objectsByRow.equal_range(row); entry != end; ++entry)
        entry->second->setVisible(isShown);
}

void ChaseStageLayer::changeCharaPosition(MoveDir direction) {
    const bool isOnLand = stageType == 1 || stageType == 3;
    if (isOnLand) {
        SoundManager::playSE("sounds/8_se_bush.mp3");
    } else {
        SoundManager::playSEWater2(false);
    }
    const PositionInGrid landing = landingOf(direction);
    chara->setPositionInGrid(landing);
    changeCharaAnim(CharaState::run);
    chara->run(
        sequence(moveTo(stepTime, pointOf(landing)), call([this] { changeCharaAnim(CharaState::wait); })));
}

void ChaseStageLayer::changeCharaAnim(CharaState look) {
    // CharaState's values are the indexes here, so the names must keep the order of that enum.
    constexpr const char* sections[] = {"wait", "run", "crash", "drop", "hold"};
    chara->playSection(sections[static_cast<int>(look)], true);
}

void ChaseStageLayer::moveAllObjects() {
    const PositionInGrid cell = chara->getPositionInGrid();
    // Without this reset, a step to a free cell would meet the previous obstacle or item again.
    collidedObject = nullptr;
    for (auto [entry, end] = objectsByRow.equal_range(cell.y); entry != end; ++entry)
        if (entry->second->getPositionInGrid() == cell) collidedObject = entry->second;
    // With the dog in row 10, this shows row 19 and the next line hides row 4. One row each is
    // enough because a step always leads exactly one row ahead.
    showRow(cell.y + rowsAhead, true);
    showRow(cell.y - rowsBehind, false);

    scenery.scroll(stepTime, -rowStep);
    // All rows of cells look alike, so after moving by one row the layer can jump back without a
    // visible change. The markers follow at the same moment.
    cellLayer->run(sequence(moveBy(stepTime, -rowStep), call([this] {
                                cellLayer->setPosition(0, 0);
                                setAssist();
                            })));
    // This layer keeps its offset, since its objects stand at fixed grid positions: after 10 steps
    // it is at (-1400, -700). The dog advances on it by the same amount, so on the screen it only
    // changes lanes.
    objectLayer->run(moveBy(stepTime, -rowStep));
}

// Obstacles and items that the dog reaches

void ChaseStageLayer::checkCollision() {
    // The time may have run out during the step; going on would replace the finished state and let
    // the dog run again.
    if (state == GAME_STATE::finished) return;
    if (collidedObject && collidedObject->isObstacle()) {
        setState(GAME_STATE::stunned);
        showCollisionAnimation(collidedObject->getObjectType());
        return;
    }
    // Set before the item's event is sent, so a handler that finishes the chase isn't overruled.
    setState(GAME_STATE::ready);
    if (collidedObject && collidedObject->isItem()) getItem(*collidedObject);
}

void ChaseStageLayer::showCollisionAnimation(TYPE type) {
    const bool isHole = type == TYPE::hole;
    // A reference, so that the decrement below reaches the right one of the two counters.
    int& powerLeft = isHole ? holeJumpsLeft : rockBreaksLeft;
    if (powerLeft < 1) {
        SoundManager::playSERock(false);
        changeCharaAnim(isHole ? CharaState::drop : CharaState::crash);
        recoverAfter((isHole ? dropTime : crashTime) * stunFactor, true);
        return;
    }
    --powerLeft;
    SoundManager::playSE(isHole ? "sounds/05_se_abs.mp3" : "sounds/06_se_rock.mp3");
    if (isHole) {
        // For a hole recoverAfter gets false for `standsUp`, so it doesn't replace this pose with
        // the waiting one.
        changeCharaAnim(CharaState::hold);
    } else {
        breakRock();
    }
    chara->showBreakRockNotif();
    // The dog recovers one frame later, because ChaseRun must see it as stunned after this step.
    recoverAfter(0, !isHole);
}

void ChaseStageLayer::recoverAfter(float seconds, bool standsUp) {
    chara->run(sequence(delay(seconds), call([this, standsUp] {
                            // The chase can end while the dog is stunned, and it must then stay
                            // finished.
                            if (state == GAME_STATE::finished) return;
                            if (standsUp) changeCharaAnim(CharaState::wait);
                            setState(GAME_STATE::ready);
                        })));
}

void ChaseStageLayer::breakRock() {
    // The rock stays in objectsByRow, but steps only lead forward, so the dog can't meet it again.
    collidedObject->setOpacity(0);
    const ref<RockBreaking> pieces = RockBreaking::create();
    if (!pieces) return;
    pieces->setPosition(collidedObject->position());
    objectLayer->addChild(pieces, ofCellObjects);
    pieces->playSection("break", false);
}

void ChaseStageLayer::getItem(ChaseObject& item) {
    // A row is shown only once, when it comes within rowsAhead, so the item doesn't reappear.
    item.setVisible(false);
    const bool isFood = item.getObjectType() == TYPE::food;
    if (isFood) {
        SoundManager::playSEItem(false);
        events::pickupItem.send(item.getItemId());
    } else {
        SoundManager::playSE("sounds/105_se_dia.mp3");
        events::pickupDia.send();
    }
    const std::string file = isFood ? foodPicture(item.getItemId()) : "images/common_icon_diamond.png";
    // The flying picture belongs to the field itself, because objectLayer goes on scrolling.
    // worldPoint accounts for the distance that the layer has scrolled so far.
    kit::picture(this, file, objectLayer->worldPoint(item.position()))
        ->run(sequence(jumpTo(0.75f, director().visibleOrigin(), 400, 1), removeSelf()));
}

// The hint for a player who doesn't tap the buttons

void ChaseStageLayer::refreshTapTutorialTimer() {
    // A press removes the hint at once, even before the step has ended.
    if (Node* const hint = childByName(hintName)) hint->removeFromParent();
    timers().once(hintTimer, idleTimeBeforeHint, [this] { showTapTutorial(); });
}

void ChaseStageLayer::showTapTutorial() {
    constexpr Color orange{225, 108, 21};
    const std::string words = LocalizedString("chase_stage_layer_tap_tutorial", "↓一番下のボタンをタップ↓");
    Label* const hint = kit::caption(this, words, director().visibleCenter(), {40, orange});
    hint->setName(hintName);
    hint->setZ(ofControls);
    // The second move takes no time: the words glide down by 50, jump back and start again, so
    // they don't drift away.
    hint->run(sequence(moveBy(0.8f, {0, -50}), moveBy(0, {0, 50})).forever());
}

}  // namespace dov
