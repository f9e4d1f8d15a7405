#pragma once

#include "game/debug/frame/DebugListScene.h"

namespace dov {

class UserData;

/// Edits the player's values, such as currencies, rank and slots. Every change is stored at once.
class UserDataDebugScene final : public Made<UserDataDebugScene, DebugListScene> {
  public:
    static ref<Scene> createScene() { return Scene::with<UserDataDebugScene>(); }
    bool init();

    /// A value to edit. It has a plus and a minus button for each of its `steps`, or a stepper if there are
    /// none.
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
