#pragma once

#include "engine/template/Template.h"
#include "game/framework/pool/BaseObject.h"

#include <deque>

namespace Pebblestone {

/// Copies of one template, made ahead and parked below its own object while nobody needs them.
class ObjectPool : public Component {
public:
    FIELDS(ObjectPool)

    void InitPool(Asset<Template> prefab, int defaultPoolSize, int increasementSize);
    /// The one that was parked the longest, switched on; its user places it.
    BaseObject& Spawn();
    void Despawn(BaseObject& instance);
    void DespawnAll();

private:
    void IncreasePoolInstance(int count);
    void _AddToDespawnQueue(BaseObject& instance);

    Asset<Template> _prefab;
    int _increasementSize = 1;
    std::vector<Ref<BaseObject>> _spawnedPool;
    std::deque<Ref<BaseObject>> _despawnedQueue;
};

} // namespace Pebblestone
