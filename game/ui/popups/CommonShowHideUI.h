#pragma once

#include "engine/motion/Motion.h"
#include "game/Engine.h"

/// A panel within a screen that comes and goes with the tweens called "Show" and "Hide" below it. One that goes is gone
/// afterwards, also when its screen was hidden meanwhile.
class CommonShowHideUI : public Component {
public:
    FIELDS(CommonShowHideUI)
    OPERATIONS(CommonShowHideUI, Close)

    void Open();
    bool Close(); ///< false when it was not open
    bool IsOpen() const { return object().shown() && !_hiding.playing(); }

private:
    Motion _hiding;
};
