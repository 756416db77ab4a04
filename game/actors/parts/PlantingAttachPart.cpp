#include "game/actors/parts/PlantingAttachPart.h"

#include "game/actors/BaseActor.h"
#include "game/actors/spots/ActionSpot.h"

COMPONENT(PlantingAttachPart)

static std::vector<Ref<PlantingAttachPart>> planted;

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
    _TakeRoom();
    spot->object().show();
    if (standingTime > 0) Despawn(standingTime);
}

/// Everybody plants at the same place, and the last one may still stand there.
void PlantingAttachPart::_TakeRoom() {
    constexpr float room = 0.5f;
    for (const Ref<PlantingAttachPart>& older : std::vector(planted))
        if (older && distance(older->transform().position(), transform().position()) < room) older->Despawn();
    planted.push_back(this);
}

void PlantingAttachPart::Despawn() {
    std::erase_if(planted, [this](auto& each) { return !each || each == this; });
    spot->SetActivate(false);
    AttachPart::Despawn();
}
