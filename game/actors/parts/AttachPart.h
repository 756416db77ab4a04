#pragma once

#include "game/actors/ActorTypes.h"
#include "game/actors/parts/AttachObject.h"
#include "game/data/Enumerations.h"

/// What an actor holds for an action: a rod, a cup.
class AttachPart : public AttachObject {
public:
    FIELDS(AttachPart, pivot, overlapedParts)

    AttachPivotType pivot = AttachPivotType::Head;
    std::vector<AttachPivotType> overlapedParts; ///< accessories there are hidden meanwhile

    virtual void AttachActor(BaseActor& actor, bool playAnimation = false, bool isInstant = false);
    using AttachObject::Despawn;
    void Despawn() override;

    /// Gives the actor a part of that template; nothing without a template.
    static void Give(const Asset<Template>& prefab, BaseActor& actor);

protected:
    Ref<BaseActor> _owner;
};
