/*
 * A fixture that gives each test its own canvas and drives the engine by hand. Touches are fed to
 * the shared input and followed by one frame of 1/60 s, so their effect can be checked as soon as
 * a helper returns. What element and build make hangs under the canvas unless element is given
 * another parent, and is destroyed with it.
 */
#pragma once

#include "engine/app/App.h"
#include "engine/device/Input.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/ScreenEvents.h"
#include "tests/engine/ReadTemplate.h"

#include <gtest/gtest.h>

/// A screen of 720 x 1280 pixels, and a finger for it. Positions are pixels from the lower left corner.
class ScreenTest : public testing::Test {
protected:
    engine::Object& screen = engine::Object::make("screen");

    ScreenTest() { screen.add<engine::Canvas>(); }
    ~ScreenTest() override {
        // The screen goes first, so its elements are gone when the remaining touches are
        // cancelled. The input outlives the test, and a finger left down would reach into the next
        // one.
        screen.destroyNow();
        for (const engine::Touch& touch : engine::input().touches())
            engine::input().feedTouch(touch.finger, engine::Touch::Phase::Cancelled, touch.position);
        frame(40);
    }

    /// An element that covers these pixels.
    template <class T = engine::Graphic>
    T& element(const char* name, engine::Vec2 from, engine::Vec2 size, engine::Ref<engine::Object> parent = {}) {
        engine::Object& object = engine::Object::make(name, parent ? parent : &screen);
        // With this pivot the position is the element's lower left corner, so it covers from up to
        // from + size.
        object.transform().setPivot({0, 0});
        object.transform().setSize(size);
        object.transform().setPosition(from);
        return object.add<T>();
    }

    /// What the text of a template describes.
    engine::Object& build(const std::string& text) { return readTemplate(text)->make(&screen); }

    void frame(int count = 1) {
        while (count-- > 0) engine::runFrame(1 / 60.f);
    }
    void touch(engine::Touch::Phase phase, engine::Vec2 at, int finger = 0) {
        engine::input().feedTouch(finger, phase, at);
        frame();
    }
    void down(engine::Vec2 at, int finger = 0) { touch(engine::Touch::Phase::Began, at, finger); }
    void move(engine::Vec2 to, int finger = 0) { touch(engine::Touch::Phase::Moved, to, finger); }
    void up(engine::Vec2 at, int finger = 0) { touch(engine::Touch::Phase::Ended, at, finger); }
    void tap(engine::Vec2 at, int finger = 0) {
        down(at, finger);
        up(at, finger);
    }
};
