/*
 * Keeps a list of the kinds by rank, which each constructor joins.
 */
#include "game/camera/Tappable.h"

#include <algorithm>

// Built at the first call, so constants of other files can join it whatever order they are
// initialized in.
static std::vector<const Tappable*>& knownKinds() {
    static std::vector<const Tappable*> kinds;
    return kinds;
}

Tappable::Tappable(GamePlayMode mode, Rank rank, Find find, Act act)
    : mode(mode)
    , rank(rank)
    , find(find)
    , act(act) {
    // Kinds of equal rank stay in the order they came. The list keeps the address, so a Tappable
    // has to outlive its use.
    knownKinds().insert(std::ranges::upper_bound(knownKinds(), rank, {}, &Tappable::rank), this);
}

const std::vector<const Tappable*>& Tappable::all() { return knownKinds(); }

Ref<Object> Tappable::nearest(const Ray& ray, const std::function<bool(const Object&)>& isKind) {
    for (const RayHit& hit : physics().castRayThrough(ray, reach))
        if (isKind(hit.collider->object())) return &hit.collider->object();
    return nullptr;
}
