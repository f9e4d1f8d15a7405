/*
 * Lets the player listen to one entry of the sound list. Music and effects take different ways:
 * music swaps the play button for a stop button and runs until stopped, while an effect plays once
 * per tap and leaves the buttons as they are. The close button silences both.
 */
#include "game/progress/screens/book/NoteSoundDetailPopup.h"

#include "game/progress/screens/book/NoteKind.h"
#include "game/ui/Kit.h"

namespace dov {
namespace {

constexpr Vec2 pictureAt{271, 537};
constexpr Vec2 nameAt{271, 348};
constexpr Vec2 kindAt{271, 301};
constexpr Vec2 buttonAt{271, 103};

}  // namespace

bool NoteSoundDetailPopup::init(const Note& shown) {
    if (!NotePopupBase::init(shown)) return false;
    sound = SoundManager::getInstance()->getDataForSound(note.id);
    kit::picture(panel, "images/illust_sound_l_shadow.png", pictureAt);
    kit::picture(panel, NoteKind::of(NoteTypeSound).largePicture, pictureAt);
    kit::text(panel, note.name, nameAt, {.size = 34, .maxWidth = 480});
    kit::text(panel, sound.is_bgm ? "BGM - " + sound.length : "SE", kindAt, 24, descriptionColor);

    MenuItemFile* const play =
        kit::button(panel, kit::plain("images/note_detail_popup_sound_btn_play.png").repeating(), "",
                    buttonAt, [this] { playSound(); });
    // Keeps the button's own tap sound from mixing with the sound the player wants to hear.
    play->setIsMuted(true);
    playButton = play;
    stopButton = kit::button(panel, kit::plain("images/note_detail_popup_sound_btn_stop.png").repeating(), "",
                             buttonAt, [this] { pauseSound(); });
    showPlaying(false);
    return true;
}

// Both buttons lie at the same place, so exactly one of them may be visible.
void NoteSoundDetailPopup::showPlaying(bool isPlaying) {
    playButton->setVisible(!isPlaying);
    stopButton->setVisible(isPlaying);
}

void NoteSoundDetailPopup::playSound() {
    const std::string path = "sounds/" + sound.filename;
    if (sound.is_bgm) {
        showPlaying(true);
        SoundManager::playBackgroundMusic(path, true);
    } else {
        // Ends the effect of an earlier tap, so that quick taps restart the sound instead of
        // piling up.
        SoundManager::stopAllEffects();
        SoundManager::playSE(path);
    }
}

void NoteSoundDetailPopup::pauseSound() {
    showPlaying(false);
    SoundManager::pauseBGM();
}

// Either kind may be playing, so both are silenced before the popup closes. The scene below keeps
// the restaurant's music paused, so there is none to resume.
void NoteSoundDetailPopup::closeTapped() {
    SoundManager::pauseBGM();
    SoundManager::stopAllEffects();
    closeAlert();
}

}  // namespace dov
