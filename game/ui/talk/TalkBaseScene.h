#pragma once

#include "game/ui/BaseScene.h"
#include "game/ui/talk/TalkManager.h"

namespace dov {

class Label;
class MenuItemFile;
class NineSlice;
class SACBase;
class Sprite;
class TextBox;

/// The base of all talks: up to three figures on a background, who speak in turn while the player taps from
/// page to page. Most talks are only an `init`:
///
///     bool UnlockEventScene::init(int goalId) {
///         if (!TalkBaseScene::init("unlock_event_text_data.json", homeStage, goalId)) return false;
///         setChangeCostume(true);
///         setTitle(LocalizedString("unlock_event_scene", "目標達成！！"));
///         background->setPicture(format("images/illust_bg_talk_home_%d.png", goalId - 1));
///         return true;
///     }
class TalkBaseScene : public Made<TalkBaseScene, BaseScene> {
  public:
    /// The positions of figures in front of the restaurant.
    static constexpr const char* homeStage = "json/talk/position_home.json";

    bool init(const std::string& scriptFile, const std::string& positionFile, int talkId);
    void onEnterTransitionDidFinish() override;

  protected:
    /// Called when the player sees the scene. By default it shows the first page.
    virtual void begin() { proceed(); }
    /// Lets the current page's figures enter, and shows the page when all of them are there.
    virtual void proceed();
    /// Opens the next scene, by default home.
    virtual void endEvent();
    virtual void shake(int level);
    /// Ends the talk, also early from a skip button. `endEvent` runs once.
    void end();

    void setTitle(const std::string& title);
    /// When on, chef and dog wear their current costumes.
    void setChangeCostume(bool on) { changeCostume = on; }
    /// The figure in a place of the page, counted from 1; nullptr if it is empty.
    SACBase* chara(int place) const { return charas[place - 1]; }
    SACBase* putChara(int place, const TalkData::Chara& wanted);

    TalkManager talkManager;
    Sprite* background = nullptr;  // on which the figures stand
    NineSlice* titlePlate = nullptr;
    MenuItemFile* photoButton = nullptr;

  private:
    ref<SACBase> makeChara(int id) const;
    void bringChara(int place, const TalkData::Chara& wanted);
    void walkIn(SACBase* figure, int entryEffect);
    void arrived();
    void openPage(const TalkData& page);
    void closePage();
    SACBase* speakerWithBalloon() const;

    TextBox* textBox = nullptr;
    Label* titleLabel = nullptr;
    SACBase* charas[3] = {};
    int onTheirWay = 0;
    bool changeCostume = false;
    bool hasBegun = false;
    bool ended = false;
};

}  // namespace dov
