#pragma once

#include <vector>

#include "engine/scene/Scene.h"
#include "game/chase/screens/HuntGameBaseScene.h"

namespace dov {

/// A prototype of a game that could replace the chase: an animal hops over some of eleven marks, and the
/// player catches it by tracing its path in one stroke.
class HuntGameDemoScene final : public Made<HuntGameDemoScene, HuntGameBaseScene> {
  public:
    using Outcome = HuntEventManager::HuntEventType;
    using Member = HuntEventManager::HuntMemberType;

    static ref<Scene> createScene(int place, Outcome outcome, Member member) {
        return Scene::with<HuntGameDemoScene>(place, outcome, member);
    }
    bool init(int place, Outcome outcome, Member member);

    /// The marks that the animal can reach from the given one. Some ways lead in one direction only.
    static std::vector<int> getNextPoints(int mark);

  protected:
    void startGame() override;

  private:
    void followFinger();
    void setupGame();
    void showBanner(const std::string& words, std::function<void()> faded);
    void showOrder();
    void startUserTurn();
    void checkAndMarkPoint(Vec2 position);
    bool didSuccess() const { return trace == path; }
    void showResult() {
        if (didSuccess()) {
            successSelf();
        } else {
            failed();
        }
    }

    Node* cursor = nullptr;
    std::vector<Vec2> marks;
    std::vector<int> path;
    std::vector<int> trace;
    bool isUserTurn = false;
};

}  // namespace dov
