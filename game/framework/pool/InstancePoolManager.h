#pragma once

#include "game/framework/Singleton.h"
#include "game/framework/pool/ObjectPool.h"

#include <unordered_map>

/// The pools of all short-lived things in the world, one for each template.
class InstancePoolManager : public Pebblestone::Singleton<InstancePoolManager> {
public:
    FIELDS(InstancePoolManager)

    /// Makes `defaultPoolSize` copies ahead, and `increasementSize` more whenever none is left. The first call for a
    /// template counts.
    void RegistPool(const Asset<Template>& prefab, int defaultPoolSize, int increasementSize);
    bool IsRegistered(const Asset<Template>& prefab) const;

    /// None when the template has no pool, or is no T.
    template <class T> Ref<T> Spawn(const Asset<Template>& prefab) {
        Ref<BaseObject> spawned = SpawnAny(prefab);
        return spawned.as<T>();
    }
    void DespawnAll();

private:
    Ref<BaseObject> SpawnAny(const Asset<Template>& prefab);

    std::unordered_map<const Template*, Ref<Pebblestone::ObjectPool>> _instancePool;
};
