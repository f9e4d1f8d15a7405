#pragma once

#include "game/ui/characters/Dog.h"

namespace dov {

class DogRestGauge;

/// The dog in the home. It idles until a tap sends it to fetch something, and then sleeps until its rest is
/// over, which rubbing shortens. In a fever it runs after the golden bone until it is off screen.
class DogSprite : public Made<DogSprite, Dog> {
  public:
    bool init(bool costume);

    bool onTouchBegan(const Touch& touch) override;
    void onTouchMoved(const Touch& touch) override;
    void onTouchEnded(const Touch& touch) override;

  private:
    enum class State {
        waiting,
        fetching,
        fetched,  // back, and about to lie down
        resting,
        storehouseFull,  // asleep
        feverExcited,    // the chef has taken out the bone
        feverAway,       // from running off until it is back
    };
    /// Sets state and animation according to the save.
    void settle();
    void dropEverything();

    void waiting();
    void changeAnimRandomly();
    void showTutorialMessage();

    void moveToGetBonus();
    void showFetcingBonusAlert();
    void rest();
    void updateLeftTimeGauge();
    void showTiredIcon();

    void feverPreAnimation();
    void startFever();
    void finishFever();
    void leap(float direction, std::function<void()> arrived);

    State state = State::waiting;
    DogRestGauge* restGauge = nullptr;
    bool isFingerOutside = true;  // a rub counts when the finger moves onto the dog
};

}  // namespace dov
