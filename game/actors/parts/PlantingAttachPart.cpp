#include "game/actors/parts/PlantingAttachPart.h"

#include "game/actors/BaseActor.h"
#include "game/actors/spots/ActionSpot.h"

COMPONENT(PlantingAttachPart)

/// The world files a spot under the land that it is on when it is shown, which is not before it is planted.
void PlantingAttachPart::AttachActor(BaseActor& actor, bool, bool) {
    AttachPart::AttachActor(actor);
    spot->object().hide();
    spot->UpdateNavGroupIdRecursive(actor.CurNavGroupId());
}

void PlantingAttachPart::Detach() {
    AttachPart::Detach();
    _owner = nullptr;
    transform().setPose(onLand(transform().position(), transform()), headingOf(transform().forward()));
    spot->object().show();
    if (standingTime > 0) Despawn(standingTime);
}

void PlantingAttachPart::Despawn() {
    spot->SetActivate(false);
    AttachPart::Despawn();
}
