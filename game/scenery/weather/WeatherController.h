#pragma once

#include "engine/object/Hold.h"
#include "engine/render/Light.h"
#include "engine/render/Surroundings.h"
#include "game/framework/Singleton.h"
#include "game/scenery/weather/WeatherElement.h"

class RandomWind;
class WeatherEffect;

/// The day clock of the world, and its weather. The day swings from 0 to night at 1 and back, a step each minute.
class WeatherController : public Pebblestone::SingletonMB<WeatherController> {
public:
    FIELDS(WeatherController, dayTime, changeSection, changeDuration, ChangeTimeThreshold, totalDayTime,
           weatherElementList, directionalLight, directionalLightPivot, startYAngle, endYAngle, wind,
           weatherChangeDuration, sky, rainSky)
    using DayTimeUpdater = Callback<void(float)>;
    using WeatherType = DefsValue::WeatherType;

    float dayTime = 0;
    float changeSection = 0.25f;    ///< how far it moves in one step,
    float changeDuration = 1;       ///< in this many seconds,
    float ChangeTimeThreshold = 60; ///< after so many without one
    float totalDayTime = 1;
    float weatherChangeDuration = 1;

    void LoadEnd();
    void Init();
    /// The world ends: nothing follows the time of day any more.
    void Reset();

    // The day
    void AddDayTimeUpdater(const DayTimeUpdater& updater);
    void RemoveDayTimeUpdater(const DayTimeUpdater& updater) { _dayTimeUpdaters.remove(updater); }
    /// Shows the world at that time, while the clock stays where it is.
    void UpdateTime(float curTime);
    void ForceUpdate();
    /// Whether the clock goes on. A step that has begun comes to its end.
    void OnOffUpdateTime(bool isOn);
    /// Within a moment, and the clock goes on from there.
    void MoveDayTo(float time);
    void LetNightFall() { MoveDayTo(totalDayTime); }
    /// Makes it night at once and for as long as the hold lasts, whatever the clock says.
    Hold HoldNight();
    DefsValue::DayTimeState CurrentDayState() const { return _currentDayState; }

    // The weather
    /// Brings that weather while it is held. Of several the latest is seen, and without any the sun.
    Hold HoldWeather(WeatherType type);
    /// Lets rain or rainbow come again when the pools took it back with the rest of the world.
    void RenewEffect();
    /// The weather that is seen. It is another one only when a change has come to its end.
    WeatherType CurrentWeartherType() const { return _currentWeatherType; }
    Vec3 Wind() const; ///< its direction times its strength

private:
    void onDestroy() override;
    Routine _UpdateTime();
    Routine _ChangeDayTime(float target, float seconds);
    void _ShowClock();
    void _Surround(const WeatherElement& colors, float t);
    void _TellOfDayAndNight(float t);

    const WeatherElement* _ElementOf(WeatherType type) const;
    void _InitWeatherData(WeatherType type);
    void _FollowWhatGoesOn();
    Routine _StartChangeWeather(WeatherType to);
    void _SwapEffect(WeatherType to);

    std::vector<WeatherElement> weatherElementList;
    OptionalRef<Light> directionalLight;
    OptionalRef<Object> directionalLightPivot;
    float startYAngle = 180, endYAngle = 180; ///< of the sun, by day and by night
    OptionalRef<RandomWind> wind;
    Surroundings sky; ///< all that no weather changes
    Color rainSky;

    float _time = 0, _changeInterval = 0;
    Routine _updateTime, _changeDayTime, _changeWeather;
    DefsValue::DayTimeState _currentDayState{};
    Event<float> _dayTimeUpdaters;
    Holders _night;

    std::vector<std::pair<WeatherType, Holders>> _weathers; ///< what brings one now, the latest last
    WeatherType _currentWeatherType{}, _toWeatherType{};
    std::optional<WeatherElement> _currentWeatherElements;
    float _rainLerpRate = 0, _rainbowLerpRate = 0;
    Ref<WeatherEffect> _weatherEffect;
    std::optional<Surroundings> _originSkyBox;
};
