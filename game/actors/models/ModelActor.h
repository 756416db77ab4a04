#pragma once

#include "engine/fields/Name.h"
#include "game/actors/ActorTypes.h"
#include "game/data/Enumerations.h"

namespace engine {
class Animator;
}

/// Base of the animals that are only shown. It stands on a model or above one, whose states then do nothing but play.
class ModelActor : public Component {
public:
    FIELDS(ModelActor, startPos, startRot, startScale)

    Vec3 startPos, startRot{0, 180, 0}, startScale{1, 1, 1};
    Ref<Animator> animator;

    virtual void Init();
    void SetTransform(Vec3 Rot, Vec3 pos, Vec3 scale);
    void SetTransform(Vec3 pos, Vec3 scale);
    virtual void PlayAnimation(Name animationName);
    Ref<Object> GetAttachPivot(AttachPivotType type) const { return PivotOf(object(), type); }

    /// Where things hang on an animal; none for what it has no place for.
    static Ref<Object> PivotOf(const Object& model, AttachPivotType type);
    /// The hat or the lantern that it came with at a pivot.
    static void ShowOwnBelonging(Ref<Object> pivot, AttachPivotType type, bool isShown);
};
