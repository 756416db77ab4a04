#pragma once

namespace engine {

/// One frame of everything, in the order that the game counts on. `delta` is the time since the last one.
void runFrame(float delta);

} // namespace engine
