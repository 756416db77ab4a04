#pragma once

#include "game/Engine.h"

/// Lays the screens out for the shape of the display. When that changes while the game runs, as of a phone that is
/// unfolded, it offers to build the world and all screens anew.
class ScreenChange : public Component {
public:
    FIELDS(ScreenChange)

    /// Lays the screens out for the display as it is now.
    void Measure();
    /// The world is there again, or the game starts over instead.
    void Finish();

private:
    void onCreate() override;
    void onFrame() override;
    /// Fits the reference of the screens into the display, whichever way is tighter.
    void _Fit();
    void _Ask();
    void _Restart();

    float _originScaleRate = 1; ///< of the shape that the screens were laid out for
};
