/*
 * Signs an updater up with the weather controller and off again.
 */
#include "game/scenery/weather/IDayTimeUpdater.h"

#include "game/scenery/weather/WeatherController.h"

void IDayTimeUpdater::FollowTheDay() {
    auto weather = WeatherController::Instance();
    if (!weather) return;
    weather->AddDayTimeUpdater({this, &IDayTimeUpdater::UpdateDayTime});
    // Brings it up to date now, without waiting for the controller's next call.
    UpdateDayTime(weather->dayTime);
}

void IDayTimeUpdater::LeaveTheDay() {
    // The same object and method as in FollowTheDay name the entry to remove.
    if (WeatherController::CheckInstance())
        WeatherController::Instance()->RemoveDayTimeUpdater({this, &IDayTimeUpdater::UpdateDayTime});
}
