#pragma once

#include "game/debug/frame/DebugListScene.h"

namespace dov {

class UserData;

/// The player's currencies, rank and slots. Every change is stored at once.
class UserDataDebugScene final : public Made<UserDataDebugScene, DebugListScene> {
  public:
    static ref<Scene> createScene() { return Scene::with<UserDataDebugScene>(); }
    bool init();

    /// One value that can be edited: by a pair of buttons for each of its `steps`, or else by a stepper.
    struct UserDataType {
        std::string label;
        std::function<int(const UserData&)> read;
        std::function<void(UserData&, int)> write;
        Stepper::Range range;
        std::vector<int> steps = {};
    };

  private:
    static void stepRank(UserData& player, int towards);
};

}  // namespace dov
