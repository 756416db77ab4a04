#pragma once

#include "game/framework/localization/LocalFont.h"
#include "game/ui/words/Asking.h"
#include "game/ui/words/Holds.h"
#include "game/ui/words/Playing.h"
#include "game/ui/words/Server.h"

// What nearly every screen says. README.md beside this file shows them at work.
