#pragma once

#include "engine/math/Ray.h"
#include "engine/object/Layers.h"
#include "engine/physics/Collider.h"

#include <optional>
#include <set>

namespace engine {

struct RayHit {
    Ref<Collider> collider;
    Vec3 point, normal;
    float distance;
};

/// The layers that a ray meets unless it is told others.
inline constexpr LayerMask rayLayers = allLayers & ~layerBit(ignoreRaycastLayer);

/// Knows all colliders that are visible and switched on. An answer is true to everything done before the question.
class Physics {
public:
    Physics();
    ~Physics();

    /// The first collider on the ray's way, triggers included. None within `length`: no answer.
    std::optional<RayHit> castRay(const Ray& ray, float length, LayerMask layers = rayLayers);
    /// Each collider on its way, once, the nearest first.
    std::vector<RayHit> castRayThrough(const Ray& ray, float length, LayerMask layers = rayLayers);

    /// The frame loop calls it at each fixed step: finds what began and ended to overlap.
    void step();

private:
    friend class Collider;
    struct World;
    struct Overlap {
        Ref<Collider> one, other;
        bool operator<(const Overlap& o) const {
            return std::pair(one.id(), other.id()) < std::pair(o.one.id(), o.other.id());
        }
    };

    void add(Collider& collider);
    void remove(Collider& collider);
    void moved(Collider& collider);
    void followObjects();
    std::set<Overlap> findOverlaps();

    std::unique_ptr<World> world_;
    std::set<Overlap> overlaps_;
    int triggers_ = 0;
    uint32_t steps_ = 0;
};

Physics& physics();

} // namespace engine
