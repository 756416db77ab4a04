#pragma once

#include "game/actors/parts/AttachPart.h"

/// Stays standing where it is let go, with a spot for those who pass.
class PlantingAttachPart : public AttachPart {
public:
    FIELDS(PlantingAttachPart, spot, standingTime)

    Ref<ActionSpot> spot;
    float standingTime = 0; ///< game seconds; with 0 it stands until somebody takes it away

    void AttachActor(BaseActor& actor, bool playAnimation = false, bool isInstant = false) override;
    void Detach() override;
    using AttachPart::Despawn;
    void Despawn() override;

private:
    void _TakeRoom();
};
