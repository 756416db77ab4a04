/*
 * Takes objects from a pool per template, hangs them on pivots and passes animation values on to
 * them. Attach looks up the animator, so before the first Attach triggers and values go nowhere.
 */
#include "game/actors/parts/AttachObject.h"

#include "game/framework/PluginUtil.h"
#include "game/framework/pool/InstancePoolManager.h"

COMPONENT(AttachObject)

void AttachObject::Prepare(const Asset<Template>& prefab, int count, int growth) {
    if (prefab) InstancePoolManager::Instance().RegistPool(prefab, count, growth);
}

Ref<AttachObject> AttachObject::Take(const Asset<Template>& prefab) {
    // Makes sure that there is a pool to spawn from. One prepared earlier with a larger count
    // stays as it is.
    Prepare(prefab, 1);
    return prefab ? InstancePoolManager::Instance().Spawn<AttachObject>(prefab) : nullptr;
}

void AttachObject::Attach(Ref<Object> attachPivot) {
    if (attachPivot) Pebblestone::PluginUtil::AttachTransform(object(), *attachPivot);
    animationController = object().find<Animator>();
}

void AttachObject::SetTrigger(Name hashId) const {
    if (animationController) animationController->fire(hashId);
}

void AttachObject::SetFloat(Name hashId, float value) const {
    if (animationController) animationController->set(hashId, value);
}
