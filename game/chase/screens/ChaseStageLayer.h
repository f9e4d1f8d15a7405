#pragma once

#include <map>
#include <string>
#include <vector>

#include "engine/scene/Layer.h"
#include "game/chase/screens/ChaseObjectBase.h"
#include "game/chase/screens/ChaseScenery.h"
#include "game/hunt/HuntEventManager.h"

namespace dov {

class ChaseObject;
class DogGame;
class Stage;

/// The field of every chase: a slanted road of lanes on which each tap takes the dog one row ahead and one
/// lane aside, while the world slides back under it. Rocks and holes stun the dog, food and dia are picked
/// up.
///
/// It keeps no score. Its scene sets it `ready` and later `finished`, and hears events::huntGameProceed after
/// each landing, events::pickupItem and events::pickupDia.
class ChaseStageLayer final : public Made<ChaseStageLayer, Layer> {
  public:
    using PositionInGrid = ChaseObjectBase::PositionInGrid;
    enum class GAME_STATE { notStarted, ready, stepping, stunned, finished };
    enum class MoveDir { left, right };
    enum class CharaState { wait, run, crash, drop, hold };

    /// The stage type chooses the pictures. Each food cell carries one of the foods, or nothing without any.
    bool init(const Stage& stage, int stageType, HuntEventManager::HuntMemberType member,
              const std::vector<int>& foodIds);

    GAME_STATE getState() const { return state; }
    void setState(GAME_STATE next);
    int getLineNum() const { return lineNum; }
    DogGame* getChara() const { return chara; }
    /// Null unless two hunt together.
    ChaseObject* getCharaPair() const { return charaPair; }
    /// What lies on the dog's cell; null when the stage has no such cell.
    ChaseObject* getCollidedObject() const { return collidedObject; }

    /// The point of a cell, for what `addObject` has put on the field.
    Vec2 convertPositionFromGrid(float lane, float row) const;
    /// Puts something that slides back with the field on it, in front of the rocks and behind the dog.
    void addObject(const ref<Node>& node, float lane, float row);

    /// One step, if the dog is ready for it.
    void move(MoveDir direction);
    void movePairChara(PositionInGrid cell);

  private:
    Layer* addLayer(int z);
    std::string pictureOf(const char* what) const { return ChaseScenery::pictureOf(stageType, what); }
    Vec2 pointOf(PositionInGrid cell) const;
    bool addRunners(HuntEventManager::HuntMemberType member);
    void addCells(const Stage& stage, const std::vector<int>& foodIds);
    ChaseObject* addChaseObject(const std::string& file, ChaseObjectBase::TYPE type, PositionInGrid cell);
    void drawCell();
    void addFooter();

    PositionInGrid landingOf(MoveDir direction) const;
    void setAssist();
    void showRow(int row, bool isShown);
    void changeCharaPosition(MoveDir direction);
    void changeCharaAnim(CharaState look);
    void moveAllObjects();
    void checkCollision();
    void showCollisionAnimation(ChaseObjectBase::TYPE type);
    void recoverAfter(float seconds, bool standsUp);
    void breakRock();
    void getItem(ChaseObject& item);

    void refreshTapTutorialTimer();
    void showTapTutorial();

    GAME_STATE state = GAME_STATE::notStarted;
    int stageType = 0;
    int lineNum = 0;
    Vec2 gridOrigin;
    ChaseScenery scenery;
    Layer* cellLayer = nullptr;    // the lines of the grid, put back after each step
    Layer* objectLayer = nullptr;  // all that has a cell; it slides back for good
    std::multimap<int, ChaseObject*> objectsByRow;
    Node* leftAssist = nullptr;
    Node* rightAssist = nullptr;
    DogGame* chara = nullptr;
    ChaseObject* charaPair = nullptr;
    ChaseObject* collidedObject = nullptr;
    // What is left of the dog's powers.
    int rockBreaksLeft = 0;
    int holeJumpsLeft = 0;
    float stunFactor = 1;
};

}  // namespace dov
