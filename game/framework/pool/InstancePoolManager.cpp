/*
 * Keeps a map from template to pool, and passes spawning and the collective return on to those
 * pools.
 */
#include "game/framework/pool/InstancePoolManager.h"

COMPONENT(InstancePoolManager)

void InstancePoolManager::RegistPool(const Asset<Template>& prefab, int defaultPoolSize, int increasementSize) {
    if (!prefab || IsRegistered(prefab)) return;
    // The pool is a child of this object and becomes the parent of the copies it makes.
    auto& pool = Object::make(prefab.toText(), &object()).add<Pebblestone::ObjectPool>();
    pool.InitPool(prefab, defaultPoolSize, increasementSize);
    // The key is the template's address, so assets that yield the same template share one pool.
    _instancePool[prefab.get()] = &pool;
}

bool InstancePoolManager::IsRegistered(const Asset<Template>& prefab) const {
    return _instancePool.contains(prefab.get());
}

Ref<BaseObject> InstancePoolManager::SpawnAny(const Asset<Template>& prefab) {
    auto pool = _instancePool.find(prefab.get());
    return pool == _instancePool.end() ? nullptr : &pool->second->Spawn();
}

void InstancePoolManager::DespawnAll() {
    for (auto& [prefab, pool] : _instancePool) pool->DespawnAll();
}
