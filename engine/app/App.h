#pragma once

namespace engine {

enum class Drawing { On, Off };

/// One frame of everything, in the order that the game counts on. `delta` is the time since the last one.
void runFrame(float delta, Drawing drawing = Drawing::On);

/// Draws what there is now, without any time going by.
void drawFrame();

/// Lets go of all that can be loaded again and that the last picture did without.
void freeMemory();

/// Frames until the window is closed.
void runUntilClosed();

/// A computer tells nobody that its lid was closed. For the game it is as if it had gone to the background when that
/// happened, that many seconds ago, and were back now.
void tellSleep(double seconds);

/// Tells all that the program ends. What they save then is kept, and what they send still has a moment to go out.
void tellEnd();

/// How many frames a second it shows at most, 60 when nobody asks. Fewer spare the battery.
void setFrameRate(float framesPerSecond);
/// For work that goes step by step, a frame for each, while the player only waits: the next frame follows at once, and
/// is drawn only when a picture is due.
void hurry();

} // namespace engine
