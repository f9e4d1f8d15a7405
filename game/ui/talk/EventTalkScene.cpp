/*
 * Opens an event's talk with a background chosen by the last unlocked id and music chosen by the
 * mood.
 */
#include "game/ui/talk/EventTalkScene.h"

#include "engine/base/Format.h"
#include "engine/graphics/Sprite.h"
#include "engine/scene/Timers.h"
#include "game/app/SoundManager.h"
#include "game/core/UserData.h"

namespace dov {
namespace {

constexpr double fanfareSeconds = 2;

}  // namespace

bool EventTalkScene::init(const std::string& scriptFile, int talkId, const std::string& title, Mood mood) {
    // The base creates `background` and the title label, so it has to succeed before they are
    // used.
    if (!TalkBaseScene::init(scriptFile, homeStage, talkId)) return false;
    const int goal = UserData::getInstance()->getLastUnlockedId();
    background->setPicture(format("images/illust_bg_talk_home_%d.png", goal));
    setTitle(title);

    SoundManager::pauseBGM();
    if (mood == Mood::cheerful) {
        SoundManager::playBGM("sounds/3_bgm_hunt.mp3", 3, false);
    } else {
        // The sound effect plays at once, and the music follows after 2 seconds.
        SoundManager::playSEVidazoEnter(false);
        timers().once("PlaySE", fanfareSeconds, [] { SoundManager::playBGMVidazo(false); });
    }
    return true;
}

}  // namespace dov
