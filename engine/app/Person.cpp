/*
 * Feeds touches to the input and runs whole frames of the game in between. All of it goes through
 * `frame`, so the stutter and the hook after a frame apply to waits, touches and pinches alike.
 */
#include "engine/app/Person.h"

#include "engine/app/App.h"
#include "engine/device/Input.h"
#include "engine/fields/Error.h"
#include "engine/math/Random.h"
#include "engine/time/Clocks.h"

#include <algorithm>
#include <cmath>

namespace engine::person {

void frame() {
    constexpr float longest = 3;
    // The lost time is skipped on the clocks before the frame; the frame itself, and what
    // `afterFrame` is told, keep their usual length.
    if (stutter > 0 && dice().range(0.f, 1.f) < stutter) clocks().skip(double(dice().range(0.f, longest)));
    const float seconds = 1.f / float(framesPerSecond);
    runFrame(seconds, Drawing::Off);
    if (afterFrame) afterFrame(seconds);
}

void wait(float seconds) {
    for (int frames = int(std::lround(seconds * float(framesPerSecond))); frames > 0; frames--) frame();
}

void waitUntil(const std::function<bool()>& holds, const std::string& what) {
    const int patience = 30 * framesPerSecond;
    // Asked before the first frame, so what already holds takes no time. The patience is counted
    // in frames, 1800 at 60 a second.
    for (int frames = 0; !holds(); frames++) {
        if (frames == patience) throw Error("waited half a minute for " + what);
        frame();
    }
}

void touch(Vec2 from, Vec2 to, float seconds) {
    constexpr int finger = 0;
    if (beforeTouch) beforeTouch(from);
    input().feedTouch(finger, Touch::Phase::Began, from);
    frame();
    // 0.2 seconds at 60 frames make 12 steps. 0 seconds make none, and the touch takes two frames,
    // one down and one up.
    int steps = int(std::lround(seconds * float(framesPerSecond)));
    for (int i = 1; i <= steps; i++) {
        if (from != to) input().feedTouch(finger, Touch::Phase::Moved, lerp(from, to, float(i) / float(steps)));
        frame();
    }
    input().feedTouch(finger, Touch::Phase::Ended, to);
    frame();
}

void pinch(Vec2 middle, float factor, float seconds) {
    constexpr float near = 60; // pixels from the middle
    // The closer pair is 60 pixels from the middle: factor 2 goes from 60 to 120, factor 0.5 from
    // 120 to 60.
    float from = factor > 1 ? near : near / factor;
    int steps = int(std::lround(seconds * float(framesPerSecond)));
    if (beforeTouch)
        for (float way : {-from, from}) beforeTouch(middle + Vec2{way, 0});
    for (int i = 0; i <= steps; i++) {
        Vec2 away{from * lerp(1, factor, float(i) / float(std::max(steps, 1))), 0};
        for (int finger : {0, 1})
            input().feedTouch(finger, i == 0 ? Touch::Phase::Began : Touch::Phase::Moved,
                              finger ? middle + away : middle - away);
        frame();
    }
    for (int finger : {0, 1}) input().feedTouch(finger, Touch::Phase::Ended, middle);
    frame();
}

} // namespace engine::person
