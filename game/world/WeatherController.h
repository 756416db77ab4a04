#pragma once

#include "engine/object/Event.h"
#include "game/data/Enumerations.h"
#include "game/framework/loop/GameController.h"

/// The day clock of the world, and its weather.
class WeatherController : public GameController<WeatherController> {
public:
    FIELDS(WeatherController, dayTime, changeSection)
    using DayTimeUpdater = Callback<void(float)>;

    float dayTime = 0;           ///< 0 is full day, 1 full night
    float changeSection = 0.25f; ///< how far it moves in one step

    void AddDayTimeUpdater(const DayTimeUpdater& updater) { _dayTimeUpdaters.add(updater); }
    void RemoveDayTimeUpdater(const DayTimeUpdater& updater) { _dayTimeUpdaters.remove(updater); }
    /// Shows the world at that time.
    void UpdateTime(float curTime) { _dayTimeUpdaters(curTime); }
    void StartChangeWeather(DefsValue::WeatherType) {} // unbuilt
    void LoadEnd() { UpdateTime(dayTime); }
    /// The world ends: nothing follows the time of day any more.
    void Reset() { _dayTimeUpdaters.removeAll(); }

private:
    Event<float> _dayTimeUpdaters;
};
