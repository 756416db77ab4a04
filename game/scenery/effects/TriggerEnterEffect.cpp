/*
 * Registers a pool for the effect at the start, then spawns one for each collider that enters.
 * When the pool yields none, the entry passes without effect.
 */
#include "game/scenery/effects/TriggerEnterEffect.h"

#include "game/framework/pool/InstancePoolManager.h"
#include "game/scenery/effects/DurableEffect.h"

COMPONENT(TriggerEnterEffect)

void TriggerEnterEffect::onStart() {
    InstancePoolManager::Instance().RegistPool(effectPrefab, 5, 3);
    get<Collider>()->entered.add(this, &TriggerEnterEffect::_OnTriggerEnter);
}

void TriggerEnterEffect::_OnTriggerEnter(Ref<Collider> other) {
    Ref<DurableEffect> effect = InstancePoolManager::Instance().Spawn<DurableEffect>(effectPrefab);
    if (!effect) return;
    const Vec3 here = transform().position();
    effect->object().setParent(&object());
    // With the trigger at x 0 and a body spanning 2 to 4, the effect sits at 2 and faces +x.
    effect->transform().setPose(other->bounds().nearest(here), Quat::look(other->transform().position() - here));
}
