#pragma once

#include <string>
#include <vector>

#include "engine/audio/Audio.h"
#include "engine/base/Instance.h"
#include "game/app/SoundCues.h"

namespace dov {

/// Plays all music and effects, unless the player has switched the sound off. When the current music is
/// requested again, it continues, unless `force` restarts it.
class SoundManager : public Instance<SoundManager> {
  public:
    static constexpr int noMusic = 0;
    static constexpr int homeMusic = 1;
    static constexpr int previewMusic = 10;

    /// A sound that the collection book can play.
    struct DataForNote {
        int id = 1;
        std::string name;
        std::string filename;
        bool is_bgm = false;
        std::string length;  // only set for music
    };
    /// A sound effect that talk scenes play by its id.
    struct SEData {
        int id = 0;
        std::string name;
    };

    static void playSE(const std::string& path, bool loop = false);
    void playSEById(int id);
    static void playBGM(const std::string& path, int number, bool force);
    static void playBGMHome(bool force) { playBGM("sounds/1_bgm_home.mp3", homeMusic, force); }
    static void playBackgroundMusic(const std::string& path, bool force) {
        playBGM(path, previewMusic, force);
    }

    static bool canPlaySound();
    static void toggleSound(bool on);
    /// Pauses all sounds. The next music starts from its beginning.
    static void pauseBGM();
    static void resumeBGM();
    static void stopAllEffects();
    /// Called on a background thread during start-up.
    static void preloadSE() { audio::preload("sounds/1007_se_foodpick.mp3"); }

    static void preloadSECompany() { audio::preload("sounds/se_company.mp3"); }

    const std::vector<DataForNote>& getResourcesForNote() const { return resourcesForNote; }
    DataForNote getDataForSound(int id) const;
    int getCurrentBGM() const { return currentBGM; }

#define DOV_MUSIC(operation, file, number) \
    static void operation(bool force) { playBGM(file, number, force); }
#define DOV_EFFECT(operation, file) \
    static void operation(bool loop) { playSE(file, loop); }
    DOV_MUSIC_CUES(DOV_MUSIC)
    DOV_EFFECT_CUES(DOV_EFFECT)
#undef DOV_MUSIC
#undef DOV_EFFECT

  private:
    friend class Instance<SoundManager>;
    void initData();

    int currentBGM = noMusic;
    int currentBGMID = audio::none;
    std::vector<DataForNote> resourcesForNote;
    std::vector<SEData> seList;
};

}  // namespace dov
