#pragma once

#include "game/Engine.h"

/// The thing itself or, while that is folded away, the nearest around it that is seen.
Object& seenAround(Object& thing);
