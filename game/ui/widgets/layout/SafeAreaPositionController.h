#pragma once

#include "game/Engine.h"

/// Fits a part of a screen to the display: all of it with `setToFullSize`, and with `setToSafeAreaRect` what a notch
/// and round corners leave. `safe-area` of the kit is the latter.
class SafeAreaPositionController : public Component {
public:
    FIELDS(SafeAreaPositionController, setToSafeAreaRect, setToFullSize, sizeRate, _isFullWidth, _isFullHeight)

    /// With `isNotch` and `ScreenScale` of Pebblestone::Util. It does so itself when it is first shown.
    void Init(bool isSafeAreaOn, float scale);

protected:
    void onCreate() override;

private:
    void _MoveToMiddleOfScreen();

    bool setToSafeAreaRect = false, setToFullSize = false;
    bool _isFullWidth = false, _isFullHeight = false; ///< one way alone
    float sizeRate = 1;                               ///< of its size
    std::optional<Vec2> _ownSize;
};
