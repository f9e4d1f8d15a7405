/*
 * Puts the game into a known state before a test, carries out what the test does through the
 * robot, and takes everything apart afterwards. The constructor replaces graphics, clock, random
 * numbers, sound and network; the destructor undoes this and counts the nodes in between. Game
 * time moves on when frames are stepped.
 */
#include "tests/support/GameTest.h"

#include <algorithm>
#include <cstdlib>

#include "engine/app/Application.h"
#include "engine/app/Clock.h"
#include "engine/app/FrameLoop.h"
#include "engine/app/Seed.h"
#include "engine/audio/Audio.h"
#include "engine/io/Files.h"
#include "engine/io/Settings.h"
#include "engine/java/Java.h"
#include "game/ui/BaseScene.h"
#include "game/ui/PopupBaseLayer.h"

namespace dov::tests {

GameTest::GameTest() : nodesBefore(Node::alive()) {
    GraphicsDevice::set(&device);
    files::setPack(std::getenv("DOVRELIN_PACK"));
    files::setSearchPaths({});
    // The member `writable` was constructed before this body, so its empty folder is already in
    // place.
    settings().load();
    deviceClock::hold(startOfClock);
    seed::fix(1);
    audio::open(true);
    // Looks the page up when a request comes, so answer() also works after the construction. The
    // function refers to this object, and the destructor has to remove it before `pages` is gone.
    http::answerWith([this](const HttpRequest& request) {
        const auto page = pages.find(request.url);
        return page == pages.end() ? HttpResponse{} : page->second;
    });
    director().setDesignSize({852, 1136});
    director().setWindowShape({3, 4});
}

GameTest::~GameTest() {
    // Has to come before the count, or nodes that the frame loop still refers to would be
    // reported.
    frameLoop::clear();
    EXPECT_EQ(Node::alive() - nodesBefore, 0) << "nodes are left over: a ref to them is kept somewhere";
    http::answerWith({});
    java::forget();
    audio::close();
    seed::release();
    deviceClock::release();
    setPlatform(Platform::android);
    setTilt({});
    GraphicsDevice::set(nullptr);
}

void GameTest::showNode(const ref<Node>& node) {
    // `scene` stays null if the node is no scene and one is already running. The node is then
    // added to that scene, or opened in it as a popup.
    ref<Scene> scene = dynamic_cast<Scene*>(node.get());
    auto* const popup = dynamic_cast<PopupBaseLayer*>(node.get());
    if (!scene && !director().runningScene()) scene = popup ? Scene::with<BaseScene>() : Scene::create();
    if (scene) {
        director().replaceScene(scene);
        frame();
    }
    if (popup) {
        popup->show();
        EXPECT_TRUE(popup->isRunning()) << "the running scene has no layer for popups";
    } else if (node.get() != scene.get()) {
        director().runningScene()->addChild(node);
    }
    frame();
}

void GameTest::frame(int count) {
    for (int i = 0; i < count; ++i) frameLoop::step();
}

void GameTest::tap(const std::string& text) {
    EXPECT_TRUE(robot::tap(text)) << text << " is not on the screen";
}

void GameTest::type(const std::string& text) { EXPECT_TRUE(robot::type(text)) << "no field takes text"; }

void GameTest::press(const std::string& text) {
    tap(text);
    wait(0.5);
}

void GameTest::await(const std::string& text, double seconds) {
    // A failed ASSERT leaves this function but not the test that called it.
    ASSERT_TRUE(until([&] { return sees(text); }, seconds)) << text << " never came";
    wait(0.5);
}

bool GameTest::reaches(const std::string& scene, double seconds) {
    return until([&] { return robot::scene() == scene; }, seconds);
}

long GameTest::timesAsked(const std::string& part) {
    // Counts calls, not occurrences: a call that contains the text twice counts once.
    return std::ranges::count_if(
        java::asked(), [&](const std::string& call) { return call.find(part) != std::string::npos; });
}

}  // namespace dov::tests
