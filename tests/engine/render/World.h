/*
 * Gives each drawing test a scene of its own with a black, evenly lit view of 64 by 64 pixels, so
 * that pixel (32, 32) is the middle. Tests place squares, call draw() and judge single pixels of
 * the picture that it reads back.
 */
#pragma once

#include "engine/object/Scenes.h"
#include "engine/render/Camera.h"
#include "engine/render/RenderTarget.h"
#include "engine/render/Renderer.h"
#include "engine/time/Clocks.h"
#include "tests/engine/TestWindow.h"

#include <gtest/gtest.h>

using namespace engine;

/// A camera at the middle that looks along +z into a small picture.
class World : public testing::Test {
protected:
    World() {
        testWindow();
        clocks().play(0);
        scenes().open("World");
        scenes().setActive("World");
        camera = &Object::make("camera").add<Camera>();
        camera->setTarget(std::make_shared<RenderTarget>(64, 64));
        camera->background = Color{0, 0, 0, 1};
        camera->ambient = white;
    }
    ~World() override {
        scenes().close("World");
        // The renderer outlives the test, so what a test changed here would colour the next one.
        renderer().surroundings = {};
    }

    /// A square of a colour, `size` to each side of `middle`, that faces `towards`.
    MeshRenderer& square(Color color, Vec3 middle, float size = 1, Vec3 towards = {0, 0, -1}) {
        static const auto mesh = std::make_shared<Mesh>(
            MeshData{{{{-1, -1, 0}}, {{-1, 1, 0}}, {{1, 1, 0}}, {{1, -1, 0}}}, {0, 1, 2, 0, 2, 3}});
        Object& object = Object::make("square");
        // The mesh itself faces -z, so its +z has to point away from `towards`; the default leaves
        // it unturned.
        object.transform().setPose(middle, Quat::look(-towards));
        object.transform().setLocalScale(size);
        auto& renderer = object.add<MeshRenderer>();
        renderer.setMesh(mesh);
        renderer.setMaterial(color);
        return renderer;
    }
    Picture draw() {
        renderer().draw();
        return camera->target()->read();
    }

    Ref<Camera> camera;
};

// The margin keeps mixtures out: (0.6, 0.5, 0) does not count as red.
inline bool isRed(Color c) { return c.r > c.g + 0.2f && c.r > c.b + 0.2f; }
inline bool isGreen(Color c) { return c.g > c.r + 0.2f && c.g > c.b + 0.2f; }
inline constexpr Color red{1, 0, 0, 1}, green{0, 1, 0, 1};
