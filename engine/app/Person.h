#pragma once

#include "engine/math/Vector.h"

#include <functional>
#include <string>

/// What somebody in front of the device does. Each lets the frames run that it takes, without drawing them. Places are
/// pixels.
namespace engine::person {

inline int framesPerSecond = 60; ///< how fast the device is; at 10 or less each frame is as long as one can be
inline float stutter = 0;        ///< the share of frames that take up to three seconds
/// Told of each touch before the game is.
inline std::function<void(Vec2 place)> beforeTouch;
/// Told how long each frame was.
inline std::function<void(float seconds)> afterFrame;

void frame();
void wait(float seconds);
/// Throws an Error that says `what` was waited for when half a minute has gone by.
void waitUntil(const std::function<bool()>& holds, const std::string& what);

void touch(Vec2 from, Vec2 to, float seconds);
/// Two fingers, which end `factor` times as far apart as they begin.
void pinch(Vec2 middle, float factor, float seconds);

} // namespace engine::person
