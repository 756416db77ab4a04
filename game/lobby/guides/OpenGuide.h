#pragma once

#include "game/Engine.h"

/// False in the lesson whose screens nothing may cover; `then` is not called either.
bool openGuide(int guideId, Callback<void()> then = {});
