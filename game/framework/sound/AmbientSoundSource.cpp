/*
 * Starts a sound event for one object on construction, then sets its volume and pan by the
 * distance and direction from the point the camera looks at.
 */
#include "game/framework/sound/AmbientSoundSource.h"

#include "game/framework/sound/Hearing.h"
#include "game/framework/sound/SoundManager.h"

using Pebblestone::Sound::Hearing;

AmbientSoundSource::AmbientSoundSource(const Asset<Template>& prefab, Object& source)
    : _source(&source)
    , _audioEventContainer(SoundManager::Instance()->PlayEvent(prefab, source)) {}

void AmbientSoundSource::Update(Vec3 position, Vec3 direction, float halfFov) {
    constexpr float range = 10;
    float away = _source ? distance(position, _source->transform().position()) : range;
    // A source that has vanished is silent, but its entry stays usable.
    if (!_source || away > range) return UpdateVolumePanner(0, 0);
    if (away <= 1) return UpdateVolumePanner(1, 0);
    Hearing hearing(position, direction, {0, 1, 0}, _source->transform().position(), halfFov);
    // Volume falls with the square of nearness: at a distance of 5 a quarter is left.
    float near = 1 - away / range;
    UpdateVolumePanner(hearing.volume * near * near, hearing.pan());
}

void AmbientSoundSource::UpdateVolumePanner(float volume, float pan) {
    _audioEventContainer->UpdateVolumeRatio(volume);
    _audioEventContainer->UpdatePanner(pan);
}
