/*
 * Turns weather changes into tweens, but only where wet turns to dry or back.
 */
#include "game/scenery/weather/RainSwitch.h"

#include "engine/motion/TweenGroup.h"
#include "game/scenery/weather/WeatherController.h"

COMPONENT(RainSwitch)

void RainSwitch::onStart() {
    auto weather = WeatherController::Instance();
    if (!weather) return;
    weather->weatherComes.add(this, &RainSwitch::_OnWeatherComes);
    // It may be raining already, and the event tells only of later changes.
    _OnWeatherComes(weather->CurrentWeartherType());
}

void RainSwitch::_OnWeatherComes(DefsValue::WeatherType weather) {
    const bool isWet = weather == DefsValue::WeatherType::Rain;
    // From Sunny to Rainbow the flag stays false, so nothing plays.
    if (std::exchange(_isWet, isWet) != isWet) TweenGroup(object(), isWet ? "Rain" : "Dry").restart();
}
