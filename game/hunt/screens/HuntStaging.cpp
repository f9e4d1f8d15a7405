/*
 * Builds the hunting ground on one background picture and plays the stages of a hunt as timed
 * actions, several of which report their end through a `done` callback. Positions come from a
 * layout file for the place, and the depths decide who stands behind the obstacle. Chef and dog
 * exist twice: as full figures, and as one small picture in the hiding place. hideParty hides the
 * figures, showSmallCharas creates the small picture, and moveCharasToFront changes back. So
 * showSmallCharas has to come before moveCharasToFront, and therefore before walkIn and
 * showHuntMiniGameAnim, which call it.
 */
#include "game/hunt/screens/HuntStaging.h"

#include "engine/base/Format.h"
#include "engine/scene/Director.h"
#include "engine/scene/Timers.h"
#include "game/app/SoundManager.h"
#include "game/core/CostumeManager.h"
#include "game/core/tables/Layout.h"
#include "game/hunt/HuntTarget.h"
#include "game/hunt/MapManager.h"
#include "game/hunt/screens/HuntTargetSprite.h"
#include "game/hunt/screens/HuntTextBalloon.h"
#include "game/hunt/screens/results/HuntKingSizeBadge.h"
#include "game/ui/Kit.h"
#include "game/ui/characters/Character.h"
#include "game/ui/characters/Dog.h"
#include "game/ui/characters/Shadow.h"

namespace dov {
namespace {

// Depths, and positions on the background
enum Depth { hiding = 1, obstacle = 2, inTheOpen = 3, bushes = 4 };
constexpr Vec2 dogAt{346, 170};
constexpr Vec2 chefAt{229, 153};
constexpr Vec2 kingBadgeAt{664, 498};
constexpr Vec2 peek{0, 10};  // how far chef and dog rise in their hiding place

// Positions of the balloon on the small picture of chef and dog
constexpr Vec2 dotsAt{121, 122};
constexpr Vec2 surpriseAt{126, 130};

// Positions in the window, and when the bushes rustle
constexpr Vec2 guestAt{585, 591};
constexpr struct {
    const char* timer;
    double delay;
    Vec2 fromCenter;
} rustlings[] = {{"GASAGASA1", 0.6, {160, 50}}, {"GASAGASA2", 1, {-180, 0}}, {"GASAGASA3", 1.2, {-160, 90}}};

/// The id of a place whose chase runs through water, although its animal appears on land.
constexpr int shore = 3;

// Decides only whether the animal gets a shadow; rustle makes its own choice of sound.
bool isOnLand(int bushNumber) { return bushNumber != 2 && bushNumber != 4; }

}  // namespace

bool HuntStaging::init(int mapId) {
    if (!Layer::init()) return false;
    placeId = mapId;
    // The shore ignores its stage type. With 1 it gets the bush sound in rustle and a shadow under
    // the animal, like a place on land.
    bushNumber = mapId == shore ? 1 : MapManager::getInstance()->getMapData(mapId)->getStageTypeId();
    positions = layout::read(format("json/hunt_event/position_%d.json", mapId));

    const Director& screen = director();
    background = kit::picture(this, format("images/illust_bg_hunt_event_%d.png", mapId), {});
    // Joins the picture's upper edge to the top of the window, so a difference in height shows
    // only at the bottom. In a window from 0 to 960, a picture 600 high has its middle at 660.
    background->setPosition(screen.visibleCenter().x, screen.visibleOrigin().y + screen.visibleSize().height -
                                                          background->size().height / 2);
    kit::picture(background, format("images/illust_bg_hunt_event_%d_obstacle.png", mapId),
                 layout::point(positions["obstacle"]))
        ->setZ(obstacle);

    dogFigure = kit::add(background, Dog::create(true), dogAt, inTheOpen);
    chefFigure = kit::add(background, Character::create(true), chefAt, inTheOpen);
    // chef() and dog() dereference these pointers, so the layer must not come into being without
    // both figures.
    if (!dogFigure || !chefFigure) return false;
    for (SACBase* const figure : {dogFigure, chefFigure}) {
        // With the anchor at the bottom, a figure's position marks its feet rather than its
        // middle.
        figure->setAnchor({0.5f, 0});
        figure->setFlippedX(true);
        figure->setCascadesOpacity(true);  // the shadow fades with the figure
    }
    return true;
}

// The search for an animal

void HuntStaging::hideParty() {
    dogFigure->hideTextBalloon();
    for (SACBase* const figure : {chefFigure, dogFigure}) figure->run(sequence(fadeOut(0.2f), vanish()));
    for (const auto& spot : rustlings) {
        // The reference to `spot` outlasts the loop because `rustlings` lives as long as the
        // program. Each entry has its own timer name, which keeps the three timers apart.
        timers().once(spot.timer, spot.delay,
                      [this, &spot] { showGasaGasa(director().visibleCenter() + spot.fromCenter); });
    }
}

Sprite* HuntStaging::addBush(Node* parent, Vec2 at) const {
    Sprite* const bush =
        kit::picture(parent, format("images/hunt_event_onomatopoeia_%d.png", bushNumber), at);
    bush->setZ(bushes);
    return bush;
}

// One shake takes 0.2 s, two shakes and the pause take 0.6 s, and four rounds take 2.4 s. Each
// change of direction plays the sound again, 16 times in all.
Act HuntStaging::rustle() const {
    const char* const sound =
        bushNumber == 1 || bushNumber == 3 ? "sounds/8_se_bush.mp3" : "sounds/9_se_water.mp3";
    const Act play = call([sound] { SoundManager::playSE(sound); });
    const Act shake = sequence(play, rotateTo(0.1f, 15), play, rotateTo(0.1f, -15));
    return sequence(shake.repeat(2), delay(0.2f)).repeat(4);
}

void HuntStaging::showGasaGasa(Vec2 at) {
    // The bush has faded out after 0.9 s, but its rustle goes on to 2.4 s, so the sound outlasts
    // the picture.
    addBush(this, at)->run(sequence(together(rustle(), sequence(delay(0.8f), fadeOut(0.1f))), removeSelf()));
}

void HuntStaging::showSmallCharas() {
    SoundManager::playSEAppear(false);
    const CostumeManager& costumes = *CostumeManager::getInstance();
    // The picture starts 10 below its place and rises by `peek` as it fades in. moveCharasToFront
    // later sinks it by the same amount.
    smallCharas = kit::add(background, Node::create(), layout::point(positions["team"]) - peek, hiding);
    Sprite* const dogPicture = kit::picture(
        smallCharas,
        format("images/illust_costume_huntevent_dog_%d.png", costumes.getCurrentCostumeIdForDog()), {});
    Sprite* const chefPicture = kit::picture(
        smallCharas,
        format("images/illust_costume_huntevent_character_%d.png", costumes.getCurrentCostumeIdForChef()),
        {});
    // A plain node has no size of its own. It takes the chef picture's, so that its centre can
    // serve as the anchor and as the common middle of both pictures.
    smallCharas->setSize(chefPicture->size());
    smallCharas->setAnchor({0.5f, 0.5f});
    for (Sprite* const picture : {dogPicture, chefPicture})
        picture->setPosition(smallCharas->size().center());

    balloon = kit::add(smallCharas, HuntTextBalloon::create(), dotsAt);
    if (balloon) balloon->showDotAnimation();
    // This has to follow the last child, the balloon, so that the whole group fades in together.
    smallCharas->cascadeOpacityToAll();
    smallCharas->setOpacity(0);
    smallCharas->run(together(fadeIn(0.5f), moveBy(0.3f, peek)));
}

void HuntStaging::showGasaGasaForResult(Done done) {
    if (balloon) {
        balloon->showExclamation();
        balloon->setPosition(surpriseAt);
    }
    // The bush swells to 1.3 times its size between 0.6 and 0.7 s, and `done` comes only when the
    // full 2.4 s of rustling are over. It uses the "normal" position even if a king-size animal
    // follows.
    addBush(background, layout::point(positions["hunttarget"]["normal"]))
        ->run(sequence(together(rustle(), sequence(delay(0.6f), scaleTo(0.1f, 1.3f))), removeSelf(),
                       call(std::move(done))));
}

void HuntStaging::hideBalloon() {
    if (balloon) balloon->setVisible(false);
}

void HuntStaging::moveCharasToFront(Done done) {
    const auto comeBack = [](SACBase* figure) {
        // The figure's present position is its goal. It must be read before the figure is moved to
        // the edge, from where it runs back.
        const Vec2 mark = figure->position();
        figure->setPosition(director().visibleOrigin().x, mark.y);
        figure->setVisible(true);
        figure->setOpacity(0);
        return together(fadeIn(0.2f), moveTo(0.5f, mark).ease(ease::sineOut));
    };
    // The figures start only after the small picture has sunk and faded. Both need 0.5 s, so
    // waiting for chef alone is enough before `done`. The lambda copies `comeBack` and `done`
    // because it runs after this method has returned.
    smallCharas->run(sequence(together(moveBy(0.2f, Vec2{} - peek), fadeOut(0.2f)), call([=, this] {
                                  dogFigure->run(comeBack(dogFigure));
                                  chefFigure->run(sequence(comeBack(chefFigure), call(done)));
                              })));
}

// The animal or visitor that appears

void HuntStaging::showHuntTarget(const HuntTarget& animal, bool isKingSize, Done done) {
    SoundManager::playSETargetAppear(false);
    SoundManager::playBGMHuntTarget(false);
    const char* const kind = isKingSize ? "king" : "normal";
    target = kit::add(background, HuntTargetSprite::create(animal.getId(), isKingSize),
                      layout::point(positions["hunttarget"][kind]), inTheOpen);
    if (target) {
        // As a child of the animal, the shadow fades and moves with it; depth -1 puts it
        // underneath.
        if (isOnLand(bushNumber)) target->addChild(makeShadow(layout::box(positions["shadow"][kind]), 1), -1);
        target->setCascadesOpacity(true);
        target->setOpacity(0);
        target->run(fadeIn(0.5f));
    }
    showVoice(animal.getAppearComment(), layout::point(positions["voice"][kind]));
    // The layer itself runs the wait, so `done` comes even if no animal sprite could be made.
    run(sequence(delay(1.5f), call(std::move(done))));
}

void HuntStaging::showVoice(const std::string& words, Vec2 at) {
    BitmapLabel* const label = kit::bitmapText(background, words, at, "fonts/animalVoice.fnt", {0.5f, 1});
    label->setAlign(Align::left);
    label->setZ(inTheOpen);
    label->setName("NodeNameTargetText");
    for (int i = 0; i < label->letterCount(); ++i) {
        Node* const letter = label->letter(i);
        if (!letter) continue;
        letter->setOpacity(0);
        // The letters appear one after another: the third starts at 0.7 s and is complete at 1.0
        // s. From the ninth on, they finish after showHuntTarget has called `done` at 1.5 s.
        letter->run(sequence(delay(0.5f + 0.1f * static_cast<float>(i)), fadeIn(0.3f)));
    }
    voice = label;
}

void HuntStaging::showKingSizeBadge() {
    SoundManager::playSEBigTarget(false);
    HuntKingSizeBadge* const badge =
        kit::add(background, HuntKingSizeBadge::create(), kingBadgeAt, inTheOpen);
    if (badge) badge->startAnimation();
    kingBadge = badge;
}

void HuntStaging::showHuntMiniGameAnim(Done done) {
    // Needs the label from showHuntTarget, which must have run before. The field is cleared so
    // that it doesn't point to a removed node.
    std::exchange(voice, nullptr)->removeFromParent();
    hideBalloon();
    if (kingBadge) kingBadge->run(fadeOut(0.3f));
    if (target) {
        target->setFlippedX(true);
        target->run(sequence(together(moveBy(0.5f, {100, 0}), fadeOut(0.5f)), vanish()));
    }
    const auto dash = [this, done = std::move(done)] {
        for (SACBase* const figure : {chefFigure, dogFigure})
            figure->run(sequence(delay(0.3f), moveBy(0.3f, {700, 0})));
        // The dash ends after 0.6 s, and the timer leaves 0.1 s more before `done`.
        timers().once("MoveToMinigame", 0.7, done);
    };
    // The wait lets the animal get away first. Until `done` it takes 0.5 s here, 0.7 s for
    // moveCharasToFront and 0.7 s for the dash, 1.9 s together.
    run(sequence(delay(0.5f), call([this, dash] { moveCharasToFront(dash); })));
}

void HuntStaging::walkIn(const ref<SACBase>& figure, Done done) {
    kit::add(this, figure, {director().visibleOrigin().x + director().visibleSize().width, guestAt.y});
    figure->setAnchor({0.5f, 0});
    figure->playSection("walk", true);
    figure->setCascadesOpacity(true);
    figure->setOpacity(0);
    // The guest is a child of the layer, not of the background, so these are window coordinates.
    // Only when he has arrived do chef and dog come out, and `done` waits for them too.
    figure->run(sequence(together(moveTo(1.5f, guestAt), fadeIn(0.5f)),
                         call([this, guest = figure.get(), done = std::move(done)] {
                             guest->playSection("wait", true);
                             moveCharasToFront(done);
                         })));
}

void HuntStaging::turnBack(SACBase& figure, Done done) {
    figure.hideTextBalloon();
    figure.setFlippedX(true);
    figure.playSection("walk", true);
    // The two moves cancel out, so the figure ends where it began, facing as before the turn if it
    // wasn't flipped. `done` comes after 2.05 s.
    figure.run(sequence(moveBy(0.5f, {100, 0}), call([&figure] { figure.playSection("wait", true); }),
                        delay(0.75f), call([&figure] { figure.setFlippedX(false); }), delay(0.5f),
                        moveBy(0.3f, {-100, 0}), call(std::move(done))));
}

}  // namespace dov
