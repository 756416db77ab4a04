#pragma once

#include "engine/math/Color.h"
#include "engine/motion/Ease.h"
#include "engine/motion/Property.h"

namespace engine {

class RunningMotion;

/// What a motion with several rounds does after each. A sequence always starts again.
ENUM(Loop, Restart, BackAndForth)
inline constexpr int forever = -1; ///< as a number of rounds

/// A change over time that code has started:
///     move(icon, {0, 40}, 0.3f).ease(Ease::OutBack).then(this, &ShopUI::ready);
/// It runs in engine time, also while its object is hidden, and ends silently when the object is gone. This is a
/// handle: its copies mean the same motion, which goes on without it. One that means none takes all calls.
class Motion {
public:
    Motion() = default;
    explicit Motion(std::shared_ptr<RunningMotion> running)
        : running_(std::move(running)) {}

    // How it runs, said in the line that starts it
    Motion& ease(Ease ease); ///< OutQuad unless said
    Motion& delay(float seconds);
    Motion& loop(int rounds = forever, Loop loop = Loop::Restart);
    Motion& inGameTime();
    /// When it has come to its end by itself or by finish().
    Motion& then(Callback<void()> done);
    template <class... C> Motion& then(C&&... callback) { return then(Callback<void()>(std::forward<C>(callback)...)); }

    void pause();
    void resume();
    void kill();          ///< it stays where it is, and nobody is told
    void finish();        ///< jumps to the end; the callbacks that are left are called
    bool playing() const; ///< also while its delay lasts; not when paused, finished or killed

protected:
    friend class Sequence;
    std::shared_ptr<RunningMotion> running_;
};

/// An object, named by itself or by any component of it.
struct Thing {
    template <class T> Thing(const Ref<T>& thing)
        : Thing(&*thing) {}
    template <class T> Thing(T* thing) {
        if constexpr (std::is_same_v<T, Object>)
            object = thing;
        else
            object = &thing->object();
    }
    Ref<Object> object;
};

/// In a screen the anchored position, in the world the local one.
Motion move(Thing thing, Vec3 to, float seconds);
Motion moveLocal(Thing thing, Vec3 to, float seconds);
Motion moveWorld(Thing thing, Vec3 to, float seconds);
/// As move(), over a hill of that height; a negative one is a valley.
Motion jump(Thing thing, Vec3 to, float height, float seconds);
/// In the world, on a smooth line through the points, at an even pace but for its ease.
Motion follow(Thing thing, std::vector<Vec3> points, float seconds);
Motion scale(Thing thing, Vec3 to, float seconds);
Motion scale(Thing thing, float to, float seconds);
Motion rotate(Thing thing, Vec3 angles, float seconds); ///< local, the shortest way
Motion spin(Thing thing, Vec3 angles, float seconds);   ///< local, to just these angles: 720 is two turns from 0
Motion resize(Thing thing, Vec2 to, float seconds);
Motion tint(Ref<Graphic> graphic, Color to, float seconds);
Motion fade(Ref<Graphic> graphic, float alpha, float seconds);
Motion fade(Ref<CanvasGroup> group, float alpha, float seconds);

/// Any number: animate(0, 100, 0.5f, slider, &Slider::setValue)
Motion animate(float from, float to, float seconds, Callback<void(float)> set);
template <class... C> Motion animate(float from, float to, float seconds, C&&... set) {
    return animate(from, to, seconds, Callback<void(float)>(std::forward<C>(set)...));
}

/// Kills all motions of the object and its components.
void killMotions(Thing thing);

} // namespace engine
