#pragma once

#include "game/ui/UIBase.h"

/// Brings in what a play has come to, with the tweens of that id. A finger that was still playing must not choose
/// there: the screen takes touches, and the back key, only after a moment.
Routine revealResult(UIBase& screen, std::string tweens);
