/*
 * Draws a strip of sky at the top of the screen, keeps clouds looping across it and, if asked,
 * sends visitors over it. init makes the sky picture first, because the cloud batches and the
 * visitors become its children. It then scatters the first clouds and starts timers that add small
 * ones up to a limit. Clouds repeat their flight forever, while visitors remove themselves at the
 * end of theirs. The airship and the airplane schedule their own next flight, and further UFOs
 * answer taps.
 */
#include "game/home/screens/SkyLayer.h"

#include <algorithm>

#include "engine/base/Format.h"
#include "engine/scene/Director.h"
#include "engine/scene/Timers.h"
#include "game/core/RandManager.h"
#include "game/core/UserData.h"
#include "game/home/Events.h"
#include "game/home/screens/visitors/AdAirship.h"
#include "game/home/screens/visitors/Airplane.h"
#include "game/home/screens/visitors/UFO.h"
#include "game/progress/TutorialManager.h"

namespace dov {
namespace {

constexpr float skyHeight = 468;
constexpr size_t fullSky = 29;  // limit of small clouds, so that they never cover the sky

int roll(int low, int high) { return RandManager::getInstance()->generate(low, high); }
float rollSeconds(float low, float high) { return RandManager::getInstance()->generate(low, high); }

/// Sends a cloud on its way. It moves until it is out of sight and comes in again from the right.
void drift(Node& cloud, float sky, int fastest, int slowest) {
    cloud.setAnchor({0, 0.5f});
    // Both limits are seconds for one pass, so `fastest` is the smaller number. The roll is made
    // once and holds for all later passes of this cloud.
    const float seconds = roll(fastest, slowest);
    const float own = cloud.bounds().width;
    // With the left edge as anchor, this distance takes the whole cloud past x = 0. In a sky 640
    // wide, a cloud 200 wide starting at 740 moves 940 and ends at -200. One starting at 100 still
    // moves 840, so it isn't much slower than the others.
    const auto passFrom = [&](float x) { return moveBy(seconds, {-(std::max(x, sky) + own), 0}); };
    const Vec2 again{sky + cloud.size().width, cloud.size().height / 2};
    // The first pass is measured from the present position, so callers must place the cloud before
    // they call this. Later passes start at the right edge and at half the cloud's own height, not
    // at the height it started with.
    cloud.run(sequence(passFrom(cloud.position().x), sequence(placeAt(again), passFrom(again.x)).forever()));
}

}  // namespace

// What sets one kind of small cloud apart. The values are filled in by position: {1, 100, 300,
// 230, 1} means z 1, a height from 100 to 300, opacity 230 and full scale.
struct SkyLayer::SmallCloud {
    int z;
    int lowest, highest;  // range of the starting height
    int opacity;
    float scale;
};

bool SkyLayer::init(int home, bool visitors) {
    if (!Layer::init()) return false;
    const ref<NineSlice> sky =
        NineSlice::create(format("images/illust_bg_home_%d_sky.png", home), Rect{0, 0, 10, skyHeight},
                          Rect{1, 0, 9, skyHeight}, Size{director().windowSize().width, skyHeight});
    if (!sky) return false;
    const float left = director().visibleOrigin().x;
    const float right = left + director().visibleSize().width;
    const float top = director().visibleOrigin().y + director().visibleSize().height;
    // Anchored by the middle of its upper edge, so that the strip hangs from the top whatever the
    // screen height.
    sky->setAnchor({0.5f, 1});
    sky->setPosition(director().visibleCenter().x, top);
    addChild(sky);
    skySprite = sky;
    // Small clouds have a batch of their own, so that counting its children leaves the big cloud
    // out of the limit.
    for (Node** const batch : {&bigCloudBatch, &smallCloudBatch}) {
        const ref<Node> made = Node::create();
        sky->addChild(made);
        *batch = made;
    }

    addMainBigCloud();
    struct Supply {
        const char* key;
        void (SkyLayer::*add)(int x);
        int atFirst;
    };
    // Together these give eight small clouds at the start, spread over the visible width.
    const Supply supplies[] = {{"add_small_cloud_mid", &SkyLayer::addSmallCloudMid, 3},
                               {"add_small_cloud_small", &SkyLayer::addSmallCloudSmall, 3},
                               {"add_small_cloud_big", &SkyLayer::addSmallCloudBig, 2}};
    for (const auto& [key, add, atFirst] : supplies) {
        for (int i = 0; i < atFirst; ++i)
            (this->*add)(static_cast<int>(RandManager::getInstance()->generate(left, right)));
        // `add` is copied into the callback, which outlives this loop and its table.
        timers().every(key, 10, [this, add = add, right] {
            // About one roll in five succeeds, so each kind adds a cloud roughly every 50 seconds
            // until all three together reach the limit. New ones start 100 beyond the right edge,
            // to drift in rather than pop up.
            const bool isDue = roll(0, 100) % 5 == 0;
            if (isDue && smallCloudBatch->children().size() < fullSky)
                (this->*add)(static_cast<int>(right) + 100);
        });
    }
    if (visitors) scheduleVisitors();
    on(events::homeUfoTapped, [this] { countUfoTap(); });
    return true;
}

void SkyLayer::addMainBigCloud() {
    const ref<Sprite> cloud = Sprite::create("images/home_sky_cloud_l.png");
    if (!cloud) return;
    cloud->setPosition(skySprite->size().width / 2 + roll(100, 300), cloud->size().height / 2);
    bigCloudBatch->addChild(cloud, 2);
    drift(*cloud, skySprite->size().width, 160, 260);
}

void SkyLayer::addSmallCloudMid(int x) { addSmallCloud({1, 100, 300, 230, 1}, x); }

void SkyLayer::addSmallCloudSmall(int x) { addSmallCloud({0, 300, 400, 100, 0.6f}, x); }

void SkyLayer::addSmallCloudBig(int x) { addSmallCloud({0, 50, 200, 80, 1.3f}, x); }

void SkyLayer::addSmallCloud(const SmallCloud& kind, int x) {
    const ref<Sprite> cloud = Sprite::create("images/home_sky_cloud_s.png");
    if (!cloud) return;
    cloud->setPosition(x, roll(kind.lowest, kind.highest));
    cloud->setOpacity(kind.opacity);
    cloud->setScale(kind.scale);
    smallCloudBatch->addChild(cloud, kind.z);
    drift(*cloud, skySprite->size().width, 80, 130);
}

void SkyLayer::scheduleVisitors() {
    // About one visit in 200 gets a UFO in place of the airship, and no airship is scheduled then.
    // Otherwise the airship comes after 2 seconds in roughly three of ten cases, else after 7.
    if (roll(0, 1000) <= 4) {
        timers().once("UFO", 3, [this] { showUFO(); });
    } else {
        timers().once("AdAirship", roll(0, 100) < 30 ? 2 : 7, [this] { showAdAirship(); });
    }
    // Independent of the choice above; the first airplane comes after 8 to 12 seconds.
    if (UserData::getInstance()->isWorldModeOn())
        timers().once("show_airplane", 7 + rollSeconds(1, 5), [this] { showAirplane(); });
}

void SkyLayer::enterFromTheRight(const ref<Node>& visitor) {
    const float right = director().visibleOrigin().x + director().visibleSize().width;
    visitor->setPosition(right + visitor->size().width / 2, roll(280, 380));
    skySprite->addChild(visitor);
}

// Covers the visible width plus the visitor's own, matching the start half a width outside. With a
// screen from 0 to 640 and a visitor 100 wide, the centre goes from 690 to -50. `further`
// lengthens the path.
Act SkyLayer::crossing(const Node& visitor, float seconds, float further) {
    return moveBy(seconds, {-(director().visibleSize().width + visitor.size().width + further), 0});
}

void SkyLayer::showUFO() {
    const ref<UFO> ufo = TutorialManager::didFinishTutorial() ? UFO::create() : nullptr;
    if (!ufo) return;
    enterFromTheRight(ufo);
    ufo->setRotation(10);
    // Swings from the initial 10 degrees to -10 and back in 2 seconds, so three rounds fill the 6
    // seconds of the crossing.
    const Act rock = sequence(rotateBy(1, -20).ease(ease::sineInOut), rotateBy(1, 20).ease(ease::sineInOut));
    ufo->run(sequence(together(crossing(*ufo, 6), rock.repeat(3)), removeSelf()));
}

/// Each tap calls another UFO, and the tenth a whole swarm, after which no more come.
void SkyLayer::countUfoTap() {
    constexpr int tapsForSwarm = 10;
    constexpr int swarm = 16;
    ++ufoTapCount;
    // The count is not reset while this layer lives, so from the eleventh tap on neither test
    // holds.
    if (ufoTapCount < tapsForSwarm) showUFO();
    if (ufoTapCount == tapsForSwarm) timers().every("UFO_FEVER", 0.2, [this] { showUFO(); }, swarm, 0.4);
}

void SkyLayer::showAdAirship() {
    const ref<AdAirship> airship = TutorialManager::didFinishTutorial() ? AdAirship::create() : nullptr;
    // Returning here also ends the chain of airships, because the next one is scheduled only when
    // a flight is over.
    if (!airship || !airship->canShowAdAirship()) return;
    enterFromTheRight(airship);
    const Act bob =
        sequence(moveBy(1, {0, 10}).ease(ease::sineInOut), moveBy(1, {0, -10}).ease(ease::sineInOut));
    const auto comeAgain = [this] {
        timers().once("AdAirship", rollSeconds(3, 10), [this] { showAdAirship(); });
    };
    // The bobbing lasts 6 of the 15 seconds, and the rest of the flight is level. The next visit
    // is scheduled before the airship removes itself, as the sequence runs on the airship.
    airship->run(sequence(together(crossing(*airship, 15), bob.repeat(3)), call(comeAgain), removeSelf()));
}

void SkyLayer::showAirplane() {
    const ref<Airplane> airplane = TutorialManager::didFinishTutorial() ? Airplane::create() : nullptr;
    if (!airplane) return;
    enterFromTheRight(airplane);
    // With 10 seconds of flight and a pause of 10 to 15, airplanes start 20 to 25 seconds apart.
    const auto comeAgain = [this] {
        timers().once("Airplane", rollSeconds(10, 15), [this] { showAirplane(); });
    };
    airplane->run(sequence(crossing(*airplane, 10, 100), call(comeAgain), removeSelf()));
}

}  // namespace dov
