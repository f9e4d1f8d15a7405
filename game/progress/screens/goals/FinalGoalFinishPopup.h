#pragma once

#include <functional>

#include "engine/scene/ColorLayer.h"

namespace dov {

class Character;
class Dog;
class Sprite;

/// The game's ending: chef and dog present their main dishes, then all dishes parade past, and a panel names
/// the reward. It starts by itself, and blocks the screen behind it and the back key until the player taps
/// "OK".
class FinalGoalFinishPopup final : public Made<FinalGoalFinishPopup, ColorLayer> {
  public:
    bool init();
    /// Called as soon as the player taps "OK".
    std::function<void()> onConfirmed;
    /// The callback runs after the popup has faded out.
    void setCallback(std::function<void()> closed) { callback = std::move(closed); }

  private:
    // Each step starts the next one; the "OK" button starts the last.
    void enterCharacters();
    void putDeskAndTitle();
    void showDishOnDesk();
    void startChangeDish();
    void changeDish();
    void showAllClearEffect();
    void showRewardAndButton();
    void close();

    void addSmoke();
    void playDogTrick(const char* section);
    void startMoveDishes();

    std::function<void()> callback;
    Character* chef = nullptr;
    Dog* dog = nullptr;
    Node* titlePlate = nullptr;
    Sprite* desk = nullptr;
    Sprite* dish = nullptr;
    size_t dishIndex = 0;
};

}  // namespace dov
