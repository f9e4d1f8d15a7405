#pragma once

#include "game/hunt/HuntEventManager.h"
#include "game/hunt/HuntEventTextDataManager.h"
#include "game/ui/BaseScene.h"

namespace dov {

class Farmer;
class HuntStaging;
class HuntTextBox;
class Vidazo;

/// One hunt, in steps that the player goes through by tapping. Its outcome is decided before the scene
/// begins. The scene leads to the chase, to the slaughter or to the home, and ignores the back key.
///
/// This class has the steps, a subclass decides which ones follow the search, and HuntStaging shows them.
class HuntScene : public Made<HuntScene, BaseScene> {
  public:
    using HuntEventType = HuntEventManager::HuntEventType;
    using HuntMemberType = HuntEventManager::HuntMemberType;

    HuntScene();
    bool init(int mapId, HuntEventType outcome, HuntMemberType member);
    void onEnterTransitionDidFinish() override;

  protected:
    /// Called when the player taps while no text is appearing.
    virtual void onProcBtnPressed() {}
    /// Called when the bush has stopped rustling.
    virtual void decideHuntResult() {}
    /// Called when the animal has appeared.
    virtual void afterShowedTarget() {}

    /// Runs the step that waits for a tap, if there is one.
    void proceed();
    void successAnimation();
    void showSelectText();
    void failedAnimation();
    void rareEventAnimation();

    HuntEventType eventType = HuntEventManager::hunting;

  private:
    using Step = void (HuntScene::*)();

    void playMusic() const;
    void beginingAnimation();
    void procToHide();
    void showGasaGasaForResult();

    void showSelectBox();
    void getNormalReward();
    void showHuntMiniGameAnim();

    void farmerSays(const std::string& text, Step next);
    void getVegetable();
    void startRedcowEvent();
    void getRedcow();

    void showRareEventParson();
    void proceedRareEvent();
    void showRareEventSelection();
    void getVisitorsGift();

    const VegetableEvent& vegetableEvent() const;
    static void backToHome();

    int placeId = 0;
    HuntMemberType memberType = HuntEventManager::solo;
    Step onTap = nullptr;  // the step that waits for a tap, or null
    // Stored as soon as it is certain and shown later, because the phone may end the game in between.
    ref<HuntRewardData> reward;
    bool bringsRecipe = false;  // whether the rare visitor's gift is his recipe
    bool hasBegun = false;
    std::optional<HuntEventTextDataManager> talk;
    HuntStaging* staging = nullptr;
    HuntTextBox* textBox = nullptr;
    Node* header = nullptr;
    Farmer* farmer = nullptr;
    Vidazo* visitor = nullptr;
};

}  // namespace dov
