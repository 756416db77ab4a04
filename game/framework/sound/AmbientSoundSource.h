#pragma once

#include "game/framework/sound/EventContainer.h"

/// A sound event that a thing in the world makes, heard from near by.
class AmbientSoundSource {
public:
    AmbientSoundSource(const Asset<Template>& prefab, Object& source);

    Ref<Object> SourceTrasnform() const { return _source; }
    const Asset<Template>& TargetEvent() const { return _audioEventContainer->audioPrefab; }

    /// `position` is what the camera looks at, in `direction`.
    void Update(Vec3 position, Vec3 direction, float halfFov);
    void UpdateVolumePanner(float volume, float pan);
    void Stop() const { _audioEventContainer->Stop(); }

private:
    Ref<Object> _source;
    std::shared_ptr<EventContainer> _audioEventContainer;
};
