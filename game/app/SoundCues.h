/*
 * Keeps the cues as macro lists, which SoundManager.h expands into one static method per line.
 * `cue(playBGMFever, "sounds/1003_bgm_fever.mp3", 7)` becomes `playBGMFever(bool force)`, which
 * calls `playBGM` with that file, 7 and `force`. New music needs a number that SoundManager
 * doesn't use itself: 0 stands for no music, 1 for the home and 10 for previews. Both hunt world
 * tracks share 3, so without `force` neither replaces the other. Every line of a list except its
 * last must end with a backslash, or the macro stops there.
 */
#pragma once

/// Sounds that have their own function in SoundManager, one per line: function, file and, for music, a
/// number. While music plays, other music with the same number starts only with `force`.

// clang-format off
#define DOV_MUSIC_CUES(cue)                                       \
    cue(playBGMRestaurant, "sounds/2_bgm_restaurant.mp3", 2)      \
    cue(playBGMHuntWorld, "sounds/10012_bgm_hunt_world.mp3", 3)   \
    cue(playBGMHuntWorld2, "sounds/10013_bgm_hunt_world2.mp3", 3) \
    cue(playBGMHuntTarget, "sounds/4_jingle_hunt.mp3", 4)         \
    cue(playBGMMiniGame, "sounds/1001_bgm_minigame.mp3", 5)       \
    cue(playBGMVegeBonus, "sounds/1002_bgm_vegetable.mp3", 6)     \
    cue(playBGMFever, "sounds/1003_bgm_fever.mp3", 7)             \
    cue(playBGMMeatGet, "sounds/1012_bgm_meat_get.mp3", 8)        \
    cue(playBGMVidazo, "sounds/1010_bgm_vidazo_b.mp3", 9)

// Effects have no number because `playSE` neither checks nor changes the current music. Each line
// becomes a method with a `loop` argument and no default, so `playSERock(false)` plays
// "sounds/1006_se_rock.mp3" once. `playSE` also drops the handle of the started sound, so
// SoundManager can't stop a single looping effect; `stopAllEffects` is the call for that. The file
// of `playSEItem` is also named in `SoundManager::preloadSE`, so change both together, or the
// preload loads a file that this cue no longer plays.
#define DOV_EFFECT_CUES(cue)                                               \
    cue(playSEVidazoEnter, "sounds/1010_bgm_vidazo_a.mp3")                 \
    cue(playSEHuntFailed, "sounds/1013_jingle_meat_miss.mp3")              \
    cue(playSEWater2, "sounds/10005_se_minigame_water.mp3")                \
    cue(playSERock, "sounds/1006_se_rock.mp3")                             \
    cue(playSEItem, "sounds/1007_se_foodpick.mp3")                         \
    cue(playSEHuntPointRecover, "sounds/04_se_redcow.mp3")                 \
    cue(playSEExpand, "sounds/19_se_expand.mp3")                           \
    cue(playSENewFood, "sounds/10008_se_newfood.mp3")                      \
    cue(playSECacher, "sounds/23_se_buyshop.mp3")                          \
    cue(playSEDogStep, "sounds/102_se_dogstep.mp3")                        \
    cue(playSEDogNormal, "sounds/5_se_dognormal.mp3")                      \
    cue(playSEDogSad, "sounds/21_se_dogsad.mp3")                           \
    cue(playSEDogHappy, "sounds/22_se_doghappy.mp3")                       \
    cue(playSEBoneApeal, "sounds/10001_se_bone_appeal.mp3")                \
    cue(playSEBoneThrow, "sounds/10002_se_bone_throw.mp3")                 \
    cue(playSEMole, "sounds/10004_se_mole.mp3")                            \
    cue(playSEHuntCutinStart, "sounds/1011_se_cutin_start.mp3")            \
    cue(playSEHuntCutinEnd, "sounds/1008_se_cutin_end.mp3")                \
    cue(playSEHurry, "sounds/10003_se_hurryup.mp3")                        \
    cue(playSEHuntGameStart, "sounds/01_se_whistle.mp3")                   \
    cue(playSECamera, "sounds/03_se_camera.mp3")                           \
    cue(playSEAppear, "sounds/13_b_se_step.mp3")                           \
    cue(playSETargetAppear, "sounds/14_se_appeartarget.mp3")               \
    cue(playSEBigTarget, "sounds/12_se_bigtarget.mp3")                     \
    cue(playSEHuntSuccessChangeMeat, "sounds/10011_se_target_to_meat.mp3") \
    cue(playSEQorbiDeath1, "sounds/se_death_message1.mp3")                 \
    cue(playSEQorbiDeath2, "sounds/se_death_message2.mp3")                 \
    cue(playSEEntrance, "sounds/107_3_se_entrance.mp3")                    \
    cue(playSESlaughterFinish, "sounds/10010_se_end_slaughter.mp3")        \
    cue(playSEDishGet, "sounds/15_se_dishget.mp3")                         \
    cue(playSERankup, "sounds/1005_jingle_lvup.mp3")                       \
    cue(playSESlaughterZoom, "sounds/10009_se_middle_slaughter.mp3")       \
    cue(playSESlaughterCut1, "sounds/1004_se_slaughter_2.mp3")             \
    cue(playSESlaughterCut2, "sounds/1004_se_slaughter_3.mp3")             \
    cue(playSESparrow, "sounds/104_se_sparrow.mp3")                        \
    cue(playSESplashGamePoint, "sounds/003_se_point.mp3")                  \
    cue(playSEStorehouse, "sounds/1009_se_tostorehouse.mp3")               \
    cue(playSETrapTargetFall, "sounds/11_a_se_meatget.mp3")                \
    cue(playSETrapTargetGet, "sounds/11_b_se_meatget.mp3")                 \
    cue(playSETrapLight, "sounds/02_se_trapget.mp3")                       \
    cue(playSEUFOMove, "sounds/10007_se_ufo_move.mp3")                     \
    cue(playSEUFOBeam, "sounds/10006_se_ufo_beam.mp3")
// clang-format on
