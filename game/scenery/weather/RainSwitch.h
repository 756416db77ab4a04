#pragma once

#include "game/Engine.h"
#include "game/data/Enumerations.h"

/// Plays the tweens "Rain" below it when rain comes, and "Dry" when it goes: an umbrella opens and folds.
class RainSwitch : public Component {
public:
    FIELDS(RainSwitch)

private:
    void onStart() override;
    void _OnWeatherComes(DefsValue::WeatherType weather);

    bool _isWet = false;
};
