#pragma once

#include "game/app/SoundManager.h"
#include "game/progress/screens/book/NotePopupBase.h"

namespace dov {

/// Plays a piece of music or a sound of the collection book. The close button stops it; after the back key it
/// plays on.
class NoteSoundDetailPopup final : public Made<NoteSoundDetailPopup, NotePopupBase> {
  public:
    bool init(const Note& shown);

  private:
    void playSound();
    void pauseSound();
    void showPlaying(bool isPlaying);
    void closeTapped() override;

    SoundManager::DataForNote sound;
    Node* playButton = nullptr;
    Node* stopButton = nullptr;
};

}  // namespace dov
