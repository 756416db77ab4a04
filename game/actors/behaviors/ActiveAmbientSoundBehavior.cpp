#include "game/actors/behaviors/ActiveAmbientSoundBehavior.h"

#include "game/framework/sound/AmbientSoundArea.h"

COMPONENT(ActiveAmbientSoundBehavior)

void ActiveAmbientSoundBehavior::OnStartAction(BaseActor&, UpperBodyAction action, float) {
    if (activeCheckOn && action == activeAction) _SetActive(true, activeDelay);
    if (inActiveCheckOn && action == inActiveAction) _SetActive(false, inActiveDelay);
}

Routine ActiveAmbientSoundBehavior::_SetActive(bool active, float delay) {
    if (delay > 0) co_await gameSeconds(delay);
    for (const auto& area : targetSounds) {
        area->object().setShown(active);
        active ? area->Play() : area->Stop();
    }
}
