/*
 * Runs a jumping game in which the runner stays in place and the world moves left. init() builds
 * the scene and sets timers for crows and rocks; update() moves everything, counts the crows that
 * have left and tests the others for a hit. gameState steers the flow: a tap makes a jump only
 * while it is `running`, and both endings go through finish(), which stops updates and timers and
 * shows the retry menu. The vectors hold plain pointers, so a crow or rock must leave its vector
 * in the same step in which it leaves the scene.
 */
#include "game/app/screens/SplashGameScene.h"

#include "engine/base/Format.h"
#include "engine/graphics/Frames.h"
#include "engine/scene/Director.h"
#include "engine/scene/Timers.h"
#include "game/app/SoundManager.h"
#include "game/core/UserData.h"
#include "game/ui/Kit.h"
#include "game/ui/Routes.h"

namespace dov {
namespace {

constexpr const char* characterSheet = "animation/splash_game_character.plist";
constexpr const char* crowSheet = "animation/splash_game_crow.plist";

// Distances are in design points, times in seconds.
constexpr float floorSpeed = 320;
// Seconds after the start, one crow for each. There are ten, just as many as pointsToClear, so the
// player has to get past every crow; with fewer entries the game could not be cleared.
constexpr double crowTimes[] = {1, 3, 5.5, 8, 10.5, 12.5, 14, 16, 18, 19.5};
constexpr double rockInterval = 2;
constexpr float crowY = 267;
// Rocks are scenery: they move at the speed of the floor, and the hit test looks at crows alone.
constexpr float rockY = 210;
constexpr Vec2 runnerPlace{215, 314};
constexpr Vec2 headline{426, 762};
constexpr int pointsToClear = 10;

// Scores 0 to 5 give 420, 6 to 8 give 445, and 9 gives 470. update() asks once a frame, so crows
// already on the screen speed up too.
float crowSpeed(int score) { return score <= 5 ? 420 : score <= 8 ? 445 : 470; }

// Alternates `name_1.png` and `name_2.png`, 0.2 s each, without end. The caller has to stop the
// action before it shows another picture.
Act flicker(const char* name) {
    const auto frame = [&](int number) { return frames::get(format("%s_%d.png", name, number)); };
    return frameAnimation(0.2f, {frame(1), frame(2)}).forever();
}

}  // namespace

SplashGameScene::~SplashGameScene() {
    frames::remove(characterSheet);
    frames::remove(crowSheet);
}

bool SplashGameScene::init() {
    if (!Layer::init()) return false;
    frames::add(characterSheet);
    frames::add(crowSheet);
    makeWorld();
    // jump(), checkColliding() and finish() use the sprite without a check, so init() fails
    // without it.
    if (!characterSprite) return false;
    makeScore();
    scheduleUpdate();
    touch().began = [this](const Touch&) {
        if (gameState == State::running) jump();
        return false;
    };
    for (const double time : crowTimes)
        timers().once(format("show_crow_%f", time), time, [this] { showCrow(); });
    timers().every("show_rock", rockInterval, [this] { showRock(); });
    return true;
}

void SplashGameScene::makeWorld() {
    kit::picture(this, "images/splash_bg.png", director().visibleCenter());
    characterSprite = kit::picture(this, "images/splash_game_character_1.png", runnerPlace);
    if (characterSprite) runOnTheSpot();
    float x = 0;
    for (int tile = 0; tile < 2; ++tile) {
        Sprite* const floor = kit::picture(this, "images/splash_floor.png", {x, 0});
        if (!floor) return;
        floor->setAnchor({0, 0});
        floorSprites.push_back(floor);
        x += floor->size().width;
    }
}

void SplashGameScene::makeScore() {
    const ref<Layer> layer = Layer::create();
    scoreLayer = layer;
    addChild(layer);
    kit::text(scoreLayer, "SCORE", headline, 42);
    scoreLabel = kit::text(scoreLayer, "00/10", {headline.x, 705}, 30);
}

void SplashGameScene::runOnTheSpot() { characterSprite->run(flicker("splash_game_character")); }

// The state blocks a second jump in the air. The jump has no sideways shift, rises 200 points and
// lands after 0.8 s where it began; only then does the closing call allow the next tap.
void SplashGameScene::jump() {
    gameState = State::jumping;
    SoundManager::playSE("sounds/002_se_jump.mp3");
    characterSprite->stopAllActions();
    characterSprite->setPicture("images/splash_game_character_2.png");
    characterSprite->run(sequence(jumpBy(0.8f, {}, 200, 1), call([this] {
                                      gameState = State::running;
                                      runOnTheSpot();
                                  })));
}

void SplashGameScene::showCrow() {
    Sprite* const crow = kit::picture(this, "images/splash_game_crow_1.png", {});
    if (!crow) return;
    const float edge = director().visibleOrigin().x + director().visibleSize().width;
    // Starts a full width beyond the right edge, so that the crow doesn't pop up in view.
    crow->setPosition(edge + crow->size().width, crowY);
    crow->run(flicker("splash_game_crow"));
    crowSprites.push_back(crow);
}

void SplashGameScene::showRock() {
    Sprite* const rock = kit::picture(this, "images/splash_game_rock.png", {});
    if (!rock) return;
    const float edge = director().visibleOrigin().x + director().visibleSize().width;
    rock->setAnchor({0.5f, 0});
    rock->setPosition(edge + rock->size().width, rockY);
    rockSprites.push_back(rock);
}

void SplashGameScene::update(float seconds) {
    const auto moveLeft = [&](Sprite* sprite, float speed) {
        sprite->setPosition(sprite->position() - Vec2{speed * seconds, 0});
        return sprite->position().x;
    };
    for (Sprite* const floor : floorSprites) {
        const float width = floor->size().width;
        // Puts a tile that has left the screen behind the other one. With tiles 900 wide, the one
        // at -905 goes to 895, where the other, at -5, ends. One tile alone has to fill the screen
        // at that moment.
        if (moveLeft(floor, floorSpeed) < -width) floor->setPosition(floor->position() + Vec2{2 * width, 0});
    }
    std::erase_if(rockSprites, [&](Sprite* rock) {
        const bool isGone = moveLeft(rock, floorSpeed) < -rock->size().width;
        if (isGone) rock->removeFromParent();
        return isGone;
    });
    int passed = 0;
    const float speed = crowSpeed(score);
    std::erase_if(crowSprites, [&](Sprite* crow) {
        // The point comes when the crow has left at the left side, not when the runner clears it.
        // Half a width is enough because its position is its center.
        const bool isGone = moveLeft(crow, speed) < -crow->size().width / 2;
        if (isGone) {
            crow->removeFromParent();
            ++passed;
        }
        return isGone;
    });
    // The point that clears the game makes finish() remove the layer with scoreLabel, so more
    // crows from the same frame must not score. The return below keeps a hit in that frame from
    // turning the win into a loss.
    for (; passed > 0 && gameState != State::cleared; --passed) scoreUp();
    if (gameState == State::cleared) return;
    if (std::any_of(crowSprites.begin(), crowSprites.end(),
                    [&](Sprite* crow) { return checkColliding(*crow); })) {
        gameOver();
    }
}

// Tests a smaller box than the picture: 15% is cut from each side and 40% from the top. A crow of
// 100 x 50 at x = 200 hits with 215 to 285 and its lower 30 points. The runner counts with full
// bounds.
bool SplashGameScene::checkColliding(const Sprite& crow) const {
    const Rect box = crow.bounds();
    const Rect body{box.x + 0.15f * box.width, box.y, 0.7f * box.width, 0.6f * box.height};
    return body.overlaps(characterSprite->bounds());
}

void SplashGameScene::scoreUp() {
    SoundManager::playSESplashGamePoint(false);
    ++score;
    scoreLabel->setText(format("%02d/10", score));
    if (score >= pointsToClear) gameClear();
}

void SplashGameScene::gameOver() {
    finish(State::over, "sounds/001_se_fail.mp3", "GAME OVER");
    // Comes after finish(), which stops the running animation; that would replace this picture
    // again.
    characterSprite->setPicture("images/splash_game_character_death.png");
}

void SplashGameScene::gameClear() {
    // Set at the moment of the win, so it doesn't depend on the button that the player taps next.
    UserData::getInstance()->setDogSpecialItemFlag(1);
    finish(State::cleared, "sounds/16_se_bonus.mp3", "CLEAR!!!");
}

void SplashGameScene::finish(State end, const char* sound, const char* words) {
    SoundManager::playSE(sound);
    gameState = end;
    // Also drops an unfinished jump, whose closing call would set gameState back to `running`.
    characterSprite->stopAllActions();
    unscheduleUpdate();
    timers().cancelAll();  // stops new crows and rocks
    scoreLayer->removeFromParent();
    kit::text(this, words, headline, 58);
    showRetryMenu();
}

// Restart makes a whole new scene, so score, state and timers begin afresh and nothing here has to
// be reset.
void SplashGameScene::showRetryMenu() {
    kit::pictureButton(this, "images/splash_game_button_restart.png", {323, 672},
                       [] { director().replaceScene(Scene::with<SplashGameScene>()); });
    MenuItemFile* const leave = kit::pictureButton(this, "images/splash_game_button_bg.png", {470, 672},
                                                   [] { director().replaceScene(routes::start()); });
    if (leave) kit::text(leave, "Go App", leave->size().center(), 30, colors::white);
}

}  // namespace dov
