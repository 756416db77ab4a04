#pragma once

#include "engine/motion/Motion.h"

namespace engine {

/// Motions one after another and beside each other. Each starts from what it finds when its time has come:
///     sequence().append(jump(piece, next, 60, 0.4f)).wait(0.2f).call(this, &BoardUI::land);
/// It starts with the next frame. Keep it as a Motion.
class Sequence : public Motion {
public:
    Sequence& append(Motion step);           ///< after all that was added so far
    Sequence& join(Motion step);             ///< beside what was appended last
    Sequence& insert(float at, Motion step); ///< `at` seconds after the start
    Sequence& wait(float seconds);
    template <class... C> Sequence& call(C&&... callback) {
        return append(moment().then(std::forward<C>(callback)...));
    }
    template <class... C> Sequence& callAt(float at, C&&... callback) {
        return insert(at, moment().then(std::forward<C>(callback)...));
    }

private:
    friend Sequence sequence();
    explicit Sequence(Motion motion)
        : Motion(std::move(motion)) {}
    static Motion moment(); ///< changes nothing and is over at once
    Sequence& add(double at, const Motion& step);
};

Sequence sequence();

} // namespace engine
