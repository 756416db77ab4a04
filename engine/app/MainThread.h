#pragma once

#include <functional>

namespace engine {

/// Answers from other threads come to the game through here: `work` runs on the main thread between two frames.
void onMainThread(std::function<void()> work);

/// Work that takes its time, and that nobody waits for. One piece runs after the other, each beside the main thread; it
/// may touch no object, and brings its result through `onMainThread`.
void besideMainThread(std::function<void()> work);

/// Runs what is waiting. The frame loop calls it.
void runMainThreadWork();

} // namespace engine
