#pragma once

namespace engine {

enum class Drawing { On, Off };

/// One frame of everything, in the order that the game counts on. `delta` is the time since the last one.
void runFrame(float delta, Drawing drawing = Drawing::On);

/// Draws what there is now, without any time going by.
void drawFrame();

/// Frames at the display's rate, until the player closes the window.
void runUntilClosed();

} // namespace engine
