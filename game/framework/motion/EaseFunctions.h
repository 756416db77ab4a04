#pragma once

#include "engine/motion/Ease.h"

#include <functional>

namespace Pebblestone {

using EaseType = engine::Ease;

/// Curves from one value to another, for what moves itself frame by frame and may come to ask for more than the end.
class EaseFunctions {
public:
    using EasingFunction = std::function<float(float start, float end, float val)>;

    static EasingFunction GetEasingFunction(EaseType type) {
        return [type](float start, float end, float val) {
            return start + (end - start) * engine::easedBeyond(type, val);
        };
    }
};

} // namespace Pebblestone
