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

/// The field of every chase: a slanted road of lanes. Each step takes the dog one row ahead and one
/// lane to the left or right, but not off the road, while the field scrolls back. Rocks and holes stun the
/// dog, food and dia are picked up.
///
/// The layer keeps no score, but sends the events in chase/Events.h. Its owner sets the state to `ready` and
/// later to `finished`.
class ChaseStageLayer final : public Made<ChaseStageLayer, Layer> {
  public:
    using PositionInGrid = ChaseObjectBase::PositionInGrid;
    enum class GAME_STATE { notStarted, ready, stepping, stunned, finished };
    enum class MoveDir { left, right };
    enum class CharaState { wait, run, crash, drop, hold };

    /// `stageType` selects the pictures. Each food cell gets a random food of `foodIds`. If the list is
    /// empty, these cells stay empty.
    bool init(const Stage& stage, int stageType, HuntEventManager::HuntMemberType member,
              const std::vector<int>& foodIds);

    GAME_STATE getState() const { return state; }
    void setState(GAME_STATE next);
    int getLineNum() const { return lineNum; }
    DogGame* getChara() const { return chara; }
    /// The partner's dog; null outside a pair hunt.
    ChaseObject* getCharaPair() const { return charaPair; }
    /// The object on the cell that the dog last stepped on; null when the stage doesn't list that cell.
    ChaseObject* getCollidedObject() const { return collidedObject; }

    /// The position of a cell, for nodes that were added with `addObject`.
    Vec2 convertPositionFromGrid(float lane, float row) const;
    /// Adds a node that scrolls with the field, in front of the rocks and behind the dog.
    void addObject(const ref<Node>& node, float lane, float row);

    /// Makes one step if the dog is ready.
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
    Layer* cellLayer = nullptr;    // the cells' outlines; moved back after each step
    Layer* objectLayer = nullptr;  // dogs, target, obstacles and items; never moved back
    std::multimap<int, ChaseObject*> objectsByRow;
    Node* leftAssist = nullptr;
    Node* rightAssist = nullptr;
    DogGame* chara = nullptr;
    ChaseObject* charaPair = nullptr;
    ChaseObject* collidedObject = nullptr;
    // The effects of the dog's powers in this chase.
    int rockBreaksLeft = 0;
    int holeJumpsLeft = 0;
    float stunFactor = 1;
};

}  // namespace dov
