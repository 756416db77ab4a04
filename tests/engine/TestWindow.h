#pragma once

#include "engine/device/Window.h"

/// The one window of all tests that draw, as textures and shaders live and die with theirs.
inline engine::Window& testWindow() {
    static auto& window = *new engine::Window({.offscreen = true});
    return window;
}
