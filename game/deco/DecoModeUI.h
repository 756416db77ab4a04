#pragma once

#include "game/ui/UIBase.h"

/// The screen of the decorating mode.
class DecoModeUI : public UIBase {
public:
    void ForceToSelectMainMenu(int) {} // unbuilt
    /// Of its slot for making: not open, ready, at work or done.
    int GetMakingState() const { return 0; } // unbuilt
};
