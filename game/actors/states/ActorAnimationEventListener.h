#pragma once

#include "game/actors/ActorTypes.h"
#include "game/data/Enumerations.h"

/// What the events of an actor's clips can call: <event at=".5" call="DetachPart(RightHand)"/>
class ActorAnimationEventListener : public Component {
public:
    FIELDS(ActorAnimationEventListener)
    OPERATIONS(ActorAnimationEventListener, DetachPart, DespawnPart, TriggerSpotAnimator, PlayAttachmentAnimation,
               PlayFootStep, AttachObject, AttachActionPart)

    Ref<BaseActor> target;

    void DetachPart(AttachPivotType type);
    void DespawnPart(AttachPivotType type);
    void TriggerSpotAnimator(std::string trigger);
    void PlayAttachmentAnimation(AttachPivotType type, std::string trigger); ///< of what it holds there
    void PlayFootStep();
    void AttachObject(std::string path, AttachPivotType pivot);
    void AttachActionPart(std::string path);
};
