/*
 * Blends an area's day and night sounds by the time of day. While enabled, the area is registered
 * with both the sound and the weather controller; disabling it undoes both.
 */
#include "game/framework/sound/AmbientSoundArea.h"
#include "game/framework/sound/AmbientSoundController.h"
#include "game/framework/sound/SoundManager.h"
#include "game/scenery/weather/WeatherController.h"

// The sounds of a place follow the time of day.

void AmbientSoundArea::onEnable() {
    if (auto sounds = SoundManager::Instance()) sounds->ambientController->AddEnvironmentalSoundGroup(this);
    auto weather = WeatherController::Instance();
    if (!weather) return;
    weather->AddDayTimeUpdater({this, &AmbientSoundArea::UpdateDayTime});
    // Sets the weights now, rather than at the controller's next update.
    UpdateDayTime(weather->dayTime);
}

void AmbientSoundArea::onDisable() {
    Stop();
    if (auto sounds = SoundManager::Instance()) sounds->ambientController->RemoveEnvironmentalSoundGroup(this);
    if (auto weather = WeatherController::Instance())
        weather->RemoveDayTimeUpdater({this, &AmbientSoundArea::UpdateDayTime});
}

void AmbientSoundArea::UpdateDayTime(float time) {
    float section = WeatherController::Instance()->changeSection;
    // Full day up to one section, full night from two: with a section of 0.4, a time of 0.6 gives
    // half of each.
    _nightVolumWeight = clamp01((time - section) / section);
    _dayVolumWeight = 1 - _nightVolumWeight;
}
