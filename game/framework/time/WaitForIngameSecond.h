#pragma once

#include "engine/object/Routines.h"

/// `co_await WaitForIngameSecond(2)` goes on when the time of TimeManager is that much further.
inline auto WaitForIngameSecond(float delay) { return engine::gameSeconds(delay); }
