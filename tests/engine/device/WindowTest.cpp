/*
 * Checks that a window shrinks in proportion to fit its room, and keeps its size in a larger or
 * empty one.
 */
#include "engine/device/Window.h"

#include <gtest/gtest.h>

using namespace engine;

TEST(Window, KeepsItsShapeAndFitsTheDisplay) {
    const Vec2 phone{720, 1280};
    const std::pair<Vec2, Vec2> cases[] = {
        {{2560, 1400}, phone}, {{1366, 720}, {360, 640}}, {{540, 1900}, {540, 960}}, {{0, 0}, phone}};
    for (auto [room, size] : cases) EXPECT_EQ(Window::fitted(phone, room), size) << room.x;
}
