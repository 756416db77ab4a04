#pragma once

#include "engine/device/Window.h"

/// Opened when it is first needed, and never closed.
inline engine::Window& benchmarkWindow() {
    static auto& window = *new engine::Window({.width = 720, .height = 1280, .offscreen = true});
    return window;
}
