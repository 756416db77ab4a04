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
    /// Fits all screens into the display. Those that the player goes on with meanwhile stay within reach, too.
    void _Fit();
    void _Ask();
    void _Restart();

    float _originScaleRate = 1;     ///< of the shape that the world was built for
    std::pair<Vec2, Vec4> _display; ///< that the screens fit: its pixels, and those that a notch takes
};
