#pragma once

#include "game/home/screens/HomeObject.h"
#include "game/progress/TutorialManager.h"
#include "game/ui/YesNoPopup.h"
#include "game/ui/characters/SACBase.h"

namespace dov {

class Scene;
class TraderVisit;

/// A trader who stands in the home. The first tap leads to the introduction, later ones open the offer. The
/// trader walks off when the time is up, but not while the offer is open.
class HomeExchangeChara : public Made<HomeExchangeChara, SACBase>, public HomeObject {
  public:
    void onTouchEnded(const Touch& touch) override;

  protected:
    struct Role {
        const char* animation;
        const char* places;
        TraderVisit* visit;
        TutorialManager::TutorialStatus lesson;
        ref<Scene> (*introduction)();
        std::function<ref<YesNoPopup>()> offer;
        Event<>* foodsGiven = nullptr;  // makes the trader celebrate and leave
    };

    bool init(const Role& own);

  private:
    void showPopup();
    void checkleftTime();
    void dismissAnimation();
    void moveOut();

    Role role{};
    bool isPopupOpen = false;
};

}  // namespace dov
