#pragma once

#include "engine/motion/Motion.h"
#include "game/actors/models/ModelActor.h"

#include <map>

class AccessoryPart;
namespace Pebblestone::Sound {
class AudioEvent;
}

/// An animal in a screen, which wears copies of what the one in the world wears.
class PreviewActor : public ModelActor {
public:
    FIELDS(PreviewActor, audioEvent, hideObject, hideObjectDuration)

    OptionalRef<Pebblestone::Sound::AudioEvent> audioEvent;
    std::vector<Ref<Object>> hideObject; ///< seen for a while when an animation begins
    float hideObjectDuration = 2;

    void PlayAnimation(Name animationName) override;
    void Close();

    void SetEquipedAcc(const BaseActor& actor); ///< all that it wears
    void AttachAccesory(Ref<AccessoryPart> part);
    void DetachAccessory(AttachPivotType type);

private:
    void _ShowExtras(bool isShown);

    std::map<AttachPivotType, Ref<Object>> _accessoryParts;
    Motion _sequence;
};
