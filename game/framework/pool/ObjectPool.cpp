/*
 * Keeps instances in two lists, lent and parked. Spawn moves one from parked to lent and shows it;
 * both ways of despawning park it again through _AddToDespawnQueue, hidden.
 */
#include "game/framework/pool/ObjectPool.h"

#include "game/data/DefsLayer.h"
#include "game/framework/PluginUtil.h"

namespace Pebblestone {

COMPONENT(ObjectPool)

void ObjectPool::InitPool(Asset<Template> prefab, int defaultPoolSize, int increasementSize) {
    _prefab = std::move(prefab);
    _increasementSize = increasementSize;
    IncreasePoolInstance(defaultPoolSize);
}

void ObjectPool::IncreasePoolInstance(int count) {
    for (int i = 0; i < count; i++) {
        auto& made = _prefab->make<BaseObject>(&object());
        // BaseObject::Despawn finds its way back through this reference.
        made._instancePool = this;
        _AddToDespawnQueue(made);
    }
}

BaseObject& ObjectPool::Spawn() {
    // Some end with what they were attached to.
    std::erase(_spawnedPool, nullptr);
    std::erase(_despawnedQueue, nullptr);
    // The increment must be at least 1, because front() needs an entry.
    if (_despawnedQueue.empty()) IncreasePoolInstance(_increasementSize);
    BaseObject& next = *_despawnedQueue.front();
    _despawnedQueue.pop_front();
    _spawnedPool.push_back(&next);
    next.object().show();
    return next;
}

void ObjectPool::Despawn(BaseObject& instance) {
    // Only a lent instance is parked, so a second despawn can't queue it twice and lend it to two
    // users.
    if (std::erase(_spawnedPool, &instance)) _AddToDespawnQueue(instance);
}

void ObjectPool::DespawnAll() {
    for (const Ref<BaseObject>& instance : std::exchange(_spawnedPool, {}))
        if (instance) _AddToDespawnQueue(*instance);
}

void ObjectPool::_AddToDespawnQueue(BaseObject& instance) {
    Object& parked = instance.object();
    // A borrower may have attached it elsewhere; it returns below the pool, so it no longer ends
    // with that parent.
    if (parked.parent() != &object()) PluginUtil::AttachTransform(parked, object());
    PluginUtil::SetLayerMaskChild(parked, DefsLayer::Effect);
    parked.hide();
    _despawnedQueue.push_back(&instance);
}

} // namespace Pebblestone
