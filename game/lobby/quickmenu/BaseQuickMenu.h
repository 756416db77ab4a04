#pragma once

#include "game/Engine.h"

/// A part of the quick menu whose motions can be played by hand, or held still.
class BaseQuickMenu : public Component {
public:
    FIELDS(BaseQuickMenu)

    void SetMotionLock(bool bLock);
    /// Each motion calls back at its end; without any that happens at once.
    void ShowMotion(const Callback<void()>& onComplete);
    void HideMotion(const Callback<void()>& onComplete);
};
