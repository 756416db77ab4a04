#pragma once

#include "engine/device/Window.h"

inline engine::Window* theTestWindow = nullptr;

/// The one window of all tests that draw.
inline engine::Window& testWindow() {
    if (!theTestWindow) theTestWindow = new engine::Window({.offscreen = true});
    return *theTestWindow;
}

/// As when a phone takes the graphics driver away and gives another.
inline void renewTestWindow() {
    delete theTestWindow;
    theTestWindow = nullptr;
    testWindow();
}
