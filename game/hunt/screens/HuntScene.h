#pragma once

#include "game/hunt/HuntEventManager.h"
#include "game/hunt/HuntEventTextDataManager.h"
#include "game/ui/BaseScene.h"

namespace dov {

class Farmer;
class HuntStaging;
class HuntTextBox;
class Vidazo;

/// One hunt, step by step and tap by tap: the search in the bushes, and then the animal, the farmer or the
/// rare visitor. The hunt point is spent and the outcome drawn before it begins. It ends at home or in the
/// chase, and nothing else ends it: neither the back key nor a message that opens meanwhile.
///
/// This class has the steps; a subclass says how they follow each other, and HuntStaging shows them.
class HuntScene : public Made<HuntScene, BaseScene> {
  public:
    using HuntEventType = HuntEventManager::HuntEventType;
    using HuntMemberType = HuntEventManager::HuntMemberType;

    HuntScene();
    bool init(int mapId, HuntEventType outcome, HuntMemberType member);
    void onEnterTransitionDidFinish() override;

  protected:
    /// A tap on a text that is complete.
    virtual void onProcBtnPressed() {}
    /// The bush has stopped rustling.
    virtual void decideHuntResult() {}
    /// The animal has shown itself.
    virtual void afterShowedTarget() {}

    /// Takes the step that waits for a tap, if one does.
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
    void getRareEventReward();
    void getRareEventRewardFirst();

    const VegetableEvent& vegetableEvent() const;
    static void backToHome();

    int placeId = 0;
    HuntMemberType memberType = HuntEventManager::solo;
    Step onTap = nullptr;  // none while something plays, a question is open or a popup shown
    bool hasBegun = false;
    std::optional<HuntEventTextDataManager> talk;
    HuntStaging* staging = nullptr;
    HuntTextBox* textBox = nullptr;
    Node* header = nullptr;
    Farmer* farmer = nullptr;
    Vidazo* visitor = nullptr;
};

}  // namespace dov
