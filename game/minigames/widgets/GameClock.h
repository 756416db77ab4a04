#pragma once

#include "engine/ui/Slider.h"
#include "game/Engine.h"

class LocalFont;

/// The time that is left of a play; it rings and shakes when that is short: `mini-clock`.
class GameClock : public Component {
public:
    FIELDS(GameClock, timeTxt, timeIconTr, timeBar, limitTimeCheckForSound, countsBegun)

    void Start(float seconds, float passed = 0);
    void Add(float seconds);
    /// False once the time is up.
    bool Run(float dt);
    float Passed() const { return _passedTime; }
    float Left() const { return _maxTime - _passedTime; }
    float Whole() const { return _maxTime; }

private:
    void _Show();

    Ref<LocalFont> timeTxt;
    Ref<Object> timeIconTr;
    Ref<Slider> timeBar;
    float limitTimeCheckForSound = 10;
    bool countsBegun = false; ///< a second that has begun is still shown

    float _maxTime = 1, _passedTime = 0;
    int _shownSeconds = -1;
};
