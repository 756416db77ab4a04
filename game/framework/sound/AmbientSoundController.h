#pragma once

#include "engine/render/Camera.h"
#include "game/framework/sound/AmbientSoundSource.h"

class AmbientSoundArea;
class VolumeController;

/// Lets the player hear what the camera shows: from afar the music, from near by the sounds of the place.
class AmbientSoundController : public Component {
public:
    FIELDS(AmbientSoundController, minBGMVolume, minAmbientVolume, maxNormalAmbientVolume, maxTargetViewAmbientVolume,
           maxAmbientFov, minAmbientFov, angleAttenuattionRange)

    float minBGMVolume = 0.2f; ///< what is left of the music from near by
    float minAmbientVolume = 0.1f;
    float maxNormalAmbientVolume = 0.8f;
    float maxTargetViewAmbientVolume = 1;
    float maxAmbientFov = 45;             ///< a wider view hears only music
    float minAmbientFov = 10;             ///< the view that hears most of the place
    float angleAttenuattionRange = 0.65f; ///< how many fields of view things are heard to either side

    void AddEnvironmentalSoundGroup(Ref<AmbientSoundArea> area);
    void RemoveEnvironmentalSoundGroup(Ref<AmbientSoundArea> area) { std::erase(_ambientSoundGroups, area); }

    void LoadAmbientSound(const Asset<Template>& prefab);
    void PlayAmbientSound(const Asset<Template>& prefab, Object& source);
    void RemoveAmbientSound(const Asset<Template>& prefab, const Object& source);

    /// The view has changed. In the target view the camera is close to one thing.
    void UpdateAmbientSoundGroups(const Camera& camera, bool updateVolume, bool isTargetView, bool isAmbientBgm);
    /// While the camera comes closer, from 0 to 1. The last two limit the volume of the places.
    void UpdateAmbientVolume(float ratio, float maxBgmVolumeRatio, float lowest, float highest);
    float GetAmbientVolumeByFov(bool isTargetView, float fov) const;
    struct BgmLimits {
        float maxBgmVolumeRatio, minAmbientVolume;
    };
    BgmLimits GetAmbientBgmVolumeByFov(float fov) const;

    void ReleaseAll(); ///< forgets all, for a restart

private:
    VolumeController& _Volumes() const;
    void _UpdateSources(Vec3 position, Vec3 direction, float halfFov);
    float _Far(float fov) const { return inverseLerp(minAmbientFov, maxAmbientFov, fov); }

    std::vector<Ref<AmbientSoundArea>> _ambientSoundGroups;
    std::vector<AmbientSoundSource> _playingAmbients;
};
