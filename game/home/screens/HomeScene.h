#pragma once

#include <functional>
#include <vector>

#include "game/ui/BaseScene.h"

namespace dov {

class DogSprite;
class HomeBuilding;
class HomeButtons;
class HomeEntryChain;
class HomeFloorLayer;
class LeafLayer;
class PopupBaseLayer;
class SkyLayer;
class Sprite;

/// The hub of the game: the restaurant with its garden. The scene places buildings, characters and visitors,
/// which have their own classes, and reacts to their events. It is rebuilt from the save for every visit.
class HomeScene : public Made<HomeScene, BaseScene> {
  public:
    HomeScene();
    bool init();

    void onEnter() override;
    void onExitTransitionDidStart() override;
    void update(float seconds) override;

  protected:
    /// Asks before the app is closed.
    void backKey() override;

  private:
    // Buildings and background
    void buildHome(int homeId, bool withBuildings);
    void refreshUnlockObject();
    void addBuilding(const ref<HomeBuilding>& building, Node& parent, Vec2 at);
    void showUnlockEffect(std::function<void()> finished);
    void animateUnlockObjects();
    /// Adds a figure to the layer that is sorted by depth.
    void placeFigure(const ref<Node>& figure, Vec2 at);
    void updateZIndex();

    // Visitors
    void showVisitorsOfTheDay();
    void showBird();
    void showMole();
    void showVegeBonus();
    void showTrader();
    void showExchangeChara(const ref<Node>& trader);
    void showNPCForHunterGuild();
    void putCardboard();
    void showHunterGuildDailyBonus();
    void showHunterGuildDailyBonusItems();

    // Events
    void listen();
    void setPlaying(bool& show, bool isPlaying);
    void toggleHomeObjectsEnable(bool on);
    void flashScreen();
    void announce(std::function<ref<PopupBaseLayer>()> makePopup);
    void checkToShowHomeItemTutorial();
    void showForDebug(int item);

    Sprite* background = nullptr;
    SkyLayer* sky = nullptr;
    LeafLayer* leafLayer = nullptr;
    Layer* objectLayer = nullptr;
    HomeFloorLayer* floor = nullptr;
    HomeButtons* buttons = nullptr;
    HomeEntryChain* entryChain = nullptr;
    DogSprite* dog = nullptr;
    std::vector<HomeBuilding*> unlockObjects;  // the restaurant and the other buildings
    weak<Node> cardboard;
    bool isFeverPlaying = false;
    bool isMolePlaying = false;
};

}  // namespace dov
