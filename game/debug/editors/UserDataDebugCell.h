#pragma once

#include "game/debug/editors/UserDataDebugScene.h"

namespace dov {

/// One of the player's values and the buttons that change it.
class UserDataDebugCell final : public Made<UserDataDebugCell, DebugCell> {
  public:
    bool init(const UserDataDebugScene::UserDataType& shown);

  private:
    /// Adds two buttons for each step. Returns the x coordinate of their left edge.
    float addStepButtons();
    int current() const;
    void change(int64_t wanted);

    UserDataDebugScene::UserDataType value;
    Label* ownNum = nullptr;
};

}  // namespace dov
