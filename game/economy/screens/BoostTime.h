#pragma once

#include "game/framework/localization/Phrase.h"

#include <cmath>

/// How long a boost lasts, as its offer says it.
inline Phrase boostTime(float seconds) { return {"local_time_min", int(std::nearbyint(seconds / 60))}; }
