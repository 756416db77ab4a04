/*
 * Fades the sounds of one place in and out as the camera moves. Each camera update sets a target
 * volume and pan through _Hear(), and Play() starts a routine that moves the current values
 * towards them and hands them to the playing events. Day and night events are also weighted by the
 * time from the WeatherController. The area is registered with the ambient controller from
 * onEnable() to onDisable().
 */
#include "game/framework/sound/AmbientSoundArea.h"

#include "game/framework/sound/AmbientSoundController.h"
#include "game/framework/sound/Hearing.h"
#include "game/framework/sound/SoundManager.h"
#include "game/scenery/weather/WeatherController.h"

COMPONENT(AmbientSoundArea)

using Pebblestone::Sound::Hearing;

void AmbientSoundArea::onCreate() {
    auto sounds = SoundManager::Instance();
    for (const Events& events : {commonEvents, dayEvents, nightEvents})
        for (const Asset<Template>& event : events)
            if (sounds) sounds->LoadEvent(event);
}

void AmbientSoundArea::onEnable() {
    if (auto sounds = SoundManager::Instance()) sounds->ambientController->AddEnvironmentalSoundGroup(this);
    auto weather = WeatherController::Instance();
    if (!weather) return;
    weather->AddDayTimeUpdater({this, &AmbientSoundArea::UpdateDayTime});
    // Both weights begin at 0, which mutes day and night events, so the present time is taken at
    // once.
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
    // Up to changeSection it is all day, from twice that on all night. With a section of 2, a time
    // of 3 gives each half the weight.
    _nightVolumWeight = clamp01((time - section) / section);
    _dayVolumWeight = 1 - _nightVolumWeight;
}

bool AmbientSoundArea::UpdateTargetCamera(Vec3 position, Vec3 direction, float halfFov) {
    Vec3 place = transform().position();
    Hearing hearing(position, direction, {0, 1, 0}, place, halfFov);
    return _Hear(distance(position, place), hearing.volume, hearing.pan());
}

bool AmbientSoundArea::UpdateViewCamera(const Transform& view, float halfFov) {
    Vec3 eye = view.position(), place = transform().position();
    Hearing hearing(eye, view.forward(), view.up(), place, halfFov);
    // Counts how far the place lies beside the line of sight, not how far off it is: an angle of
    // 30 at a distance of 20 gives 10.
    float lateral = std::sin(std::fabs(hearing.angle) * degrees) * distance(eye, place);
    return _Hear(lateral, hearing.volume, hearing.pan());
}

// Out of range the target becomes 0, so a routine that already runs fades out by itself.
bool AmbientSoundArea::_Hear(float distance, float volume, float pan) {
    bool inRange = distance <= range, near = distance < maxVolumeRange;
    // With the default ranges a distance of 8 gives (8 - 3) / 10 = 0.5, which leaves a quarter of
    // the volume.
    float far = near ? 0 : clamp01((distance - maxVolumeRange) / range);
    _toVolumeRatio = inRange ? volume * (1 - far) * (1 - far) : 0;
    _toPanner = inRange && !near ? pan : 0;
    return inRange;
}

void AmbientSoundArea::Play() {
    // A running routine needs no restart, as it reads the new targets every frame.
    if (_toVolumeRatio > 0 && !_playingAmbient.running()) _playingAmbient = _PlayAmbient();
}

Routine AmbientSoundArea::_PlayAmbient() {
    auto play = [](const Events& events, Containers& containers) {
        for (const Asset<Template>& event : events) containers.push_back(SoundManager::Instance()->PlayEvent(event));
    };
    play(commonEvents, _common);
    play(dayEvents, _day);
    play(nightEvents, _night);
    // Goes on while either value can be heard, so a fade to silence is finished before the events
    // are stopped.
    while (_toVolumeRatio > 0.01f || _curVolumeRatio > 0.01f) {
        // A frame of 0.05 seconds closes a fifth of the gap; one of 0.25 or more closes all of it.
        float step = clamp01(clocks().gameDelta() * 4);
        _curVolumeRatio += (_toVolumeRatio - _curVolumeRatio) * step;
        _curPanner += (_toPanner - _curPanner) * step;
        _Apply(_common, 1);
        _Apply(_day, _dayVolumWeight);
        _Apply(_night, _nightVolumWeight);
        co_await nextFrame();
    }
    Stop();
}

void AmbientSoundArea::_Apply(const Containers& containers, float weight) const {
    for (const std::shared_ptr<EventContainer>& container : containers) {
        container->UpdateVolumeRatio(_curVolumeRatio * weight);
        container->UpdatePanner(_curPanner);
    }
}

void AmbientSoundArea::Stop() {
    for (Containers* containers : {&_common, &_day, &_night})
        for (const std::shared_ptr<EventContainer>& container : std::exchange(*containers, {})) container->Stop();
    _playingAmbient.stop();
}
