#pragma once

#include "engine/template/Template.h"
#include "game/Engine.h"

class EventContainer;

/// Sounds of a place, heard while the camera looks there: some always, some by day, some by night. No two areas should
/// share a sound event, as there is one copy of it.
class AmbientSoundArea : public Component {
public:
    FIELDS(AmbientSoundArea, commonEvents, dayEvents, nightEvents, range, maxVolumeRange)

    void Play(); ///< unless nothing would be heard
    void Stop();

    void UpdateDayTime(float time);
    // Each says whether it is within range.
    bool UpdateTargetCamera(Vec3 position, Vec3 direction, float halfFov);
    bool UpdateViewCamera(const Transform& view, float halfFov);

protected:
    void onCreate() override;
    void onEnable() override;
    void onDisable() override;

private:
    using Events = std::vector<Asset<Template>>;
    using Containers = std::vector<std::shared_ptr<EventContainer>>;

    bool _Hear(float distance, float volume, float pan);
    Routine _PlayAmbient();
    void _Apply(const Containers& containers, float weight) const;

    Events commonEvents, dayEvents, nightEvents;
    float range = 10;         ///< beyond it is silence
    float maxVolumeRange = 3; ///< within it distance changes nothing

    float _toVolumeRatio = 1, _toPanner = 0;   ///< as the camera asks for
    float _curVolumeRatio = 1, _curPanner = 0; ///< on the way there
    float _dayVolumWeight = 0, _nightVolumWeight = 0;
    Containers _common, _day, _night; ///< that play
    Routine _playingAmbient;
};
