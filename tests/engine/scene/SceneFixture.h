/*
 * Base for tests that need a running scene but no window. SetUp installs a null device and steps
 * once with a fresh scene. TearDown drops that scene, empties the shared caches and fails the test
 * if a node is still alive.
 */
#pragma once

#include <gtest/gtest.h>

#include "engine/graphics/Frames.h"
#include "engine/graphics/NullDevice.h"
#include "engine/graphics/Pictures.h"
#include "engine/scene/Director.h"
#include "engine/text/Fonts.h"

namespace dov {

/// Runs an empty scene, without a window, the asset pack or the game.
class SceneFixture : public testing::Test {
  protected:
    void SetUp() override {
        GraphicsDevice::set(&device);
        scene = Scene::create();
        director().runScene(scene);
        director().step();
    }
    void TearDown() override {
        // The fixture's own reference goes first, because a scene still held here would count as
        // alive below.
        scene = nullptr;
        director().clear();
        pictures::clear();
        frames::clear();
        fonts::clear();
        EXPECT_EQ(Node::alive(), 0);
    }

    Scene* root() const { return scene; }
    ref<Node> addNode() {
        ref<Node> node = Node::create();
        scene->addChild(node);
        return node;
    }
    static void steps(int count) {
        for (int i = 0; i < count; ++i) director().step();
    }

  private:
    NullDevice device;
    ref<Scene> scene;
};

}  // namespace dov
