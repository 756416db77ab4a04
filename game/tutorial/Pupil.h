#pragma once

#include "engine/math/Vector.h"

#include <functional>
#include <optional>

/// Plays the tutorial for a script: taps what the hand points at, goes on from a line of the story when it may, and
/// answers no question.
namespace Pupil {

struct Plan {
    int page = 0;                      ///< until this one is cleared and has ended
    std::optional<int> taps;           ///< or after so many
    std::function<void()> seesNewStep; ///< before the first tap on each thing
};

/// The pixel that the tutorial wants touched now.
std::optional<engine::Vec2> pointedAt();

/// Lets the frames run that it takes. Throws an Error when three minutes pass on one page.
void follow(const Plan& plan);

} // namespace Pupil
