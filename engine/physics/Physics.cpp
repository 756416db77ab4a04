/*
 * Keeps a Bullet collision world for questions only: rays and overlaps, no forces. Before each ray
 * cast, and each step with triggers, all colliders in it follow their objects, and those that
 * changed get a fresh box and the stamp of the current step. A step then compares the overlapping
 * pairs with those of the step before and tells both sides what began or ended.
 */
#include "engine/physics/Physics.h"

#include "engine/object/Object.h"

#include <BulletCollision/NarrowPhaseCollision/btRaycastCallback.h>
#include <algorithm>
#include <btBulletCollisionCommon.h>

namespace engine {

Physics& physics() {
    static Physics& physics = *new Physics; // outlives every other static
    return physics;
}

namespace {

Collider& colliderOf(const btCollisionObject* body) { return *static_cast<Collider*>(body->getUserPointer()); }
Collider& colliderOf(const btBroadphaseProxy* proxy) {
    return colliderOf(static_cast<btCollisionObject*>(proxy->m_clientObject));
}

btVector3 bulletVector(Vec3 v) { return {v.x, v.y, v.z}; }
Vec3 vector(const btVector3& v) { return {v.x(), v.y(), v.z()}; }

/// Only what a trigger may notice is worth watching.
struct WatchTriggers final : btOverlapFilterCallback {
    bool needBroadphaseCollision(btBroadphaseProxy* one, btBroadphaseProxy* other) const override {
        return colliderOf(one).trigger() || colliderOf(other).trigger();
    }
};

// Bullet allocates these pools up front, by default for thousands of entries.
btDefaultCollisionConstructionInfo smallPools() {
    btDefaultCollisionConstructionInfo info;
    info.m_defaultMaxPersistentManifoldPoolSize = info.m_defaultMaxCollisionAlgorithmPoolSize = 64;
    return info;
}

} // namespace

struct Physics::World {
    // The order matters: bodies holds pointers to the three above it, so it must be built after
    // them and destroyed before them.
    btDefaultCollisionConfiguration configuration{smallPools()};
    btCollisionDispatcher dispatcher{&configuration};
    btDbvtBroadphase broadphase;
    btCollisionWorld bodies{&dispatcher, &broadphase, &configuration};
    WatchTriggers watchTriggers;

    bool touch(const btCollisionObject* one, const btCollisionObject* other);

    World() { broadphase.getOverlappingPairCache()->setOverlapFilterCallback(&watchTriggers); }
};

Physics::Physics()
    : world_(std::make_unique<World>()) {}
Physics::~Physics() = default;

void Physics::add(Collider& collider) {
    // Comes first because Bullet needs a shape to work out the box of a body that it adds.
    collider.follow();
    world_->bodies.addCollisionObject(collider.body_.get());
    // Stamps the collider as moved, which follow() could not do before the body was in the world.
    // Its pairs are thus tested at the next step.
    moved(collider);
    triggers_ += collider.trigger();
}

void Physics::remove(Collider& collider) {
    world_->bodies.removeCollisionObject(collider.body_.get());
    triggers_ -= collider.trigger();
    // Forgotten without telling anyone; if the collider comes back in the same place, it enters
    // anew.
    std::erase_if(overlaps_, [&](const Overlap& o) { return o.one == &collider || o.other == &collider; });
}

void Physics::moved(Collider& collider) {
    if (!collider.body_->getBroadphaseHandle()) return; // switched off
    world_->bodies.updateSingleAabb(collider.body_.get());
    collider.movedIn_ = steps_;
}

void Physics::followObjects() {
    auto& bodies = world_->bodies.getCollisionObjectArray();
    for (int i = 0; i < bodies.size(); i++) colliderOf(bodies[i]).follow();
}

// Rays

namespace {

struct Hits final : btCollisionWorld::RayResultCallback {
    Hits(const Ray& ray, float length, LayerMask layers)
        : ray(ray)
        , length(length)
        , layers(layers) {
        m_flags = btTriangleRaycastCallback::kF_FilterBackfaces;
    }

    bool needsCollision(btBroadphaseProxy* proxy) const override {
        return layers & layerBit(colliderOf(proxy).object().layer());
    }

    /// Called for each triangle of a mesh, one mesh after the other.
    btScalar addSingleResult(btCollisionWorld::LocalRayResult& result, bool inWorld) override {
        const btTransform& pose = result.m_collisionObject->getWorldTransform();
        // Bullet gives the normal in the world's axes or in the body's; the latter still has to be
        // turned.
        Vec3 normal = vector(inWorld ? result.m_hitNormalLocal : pose.getBasis() * result.m_hitNormalLocal);
        float distance = result.m_hitFraction * length;
        RayHit hit{&colliderOf(result.m_collisionObject), ray.at(distance), normal, distance};
        // So the last entry is the only one to compare with: hits of one mesh at 5, 3 and 4 leave
        // a single entry at 3.
        if (found.empty() || found.back().collider != hit.collider)
            found.push_back(hit);
        else if (hit.distance < found.back().distance)
            found.back() = hit;
        // Still the fraction it started with, so Bullet doesn't shorten the ray and also finds
        // what lies behind this hit.
        return m_closestHitFraction;
    }

    const Ray ray;
    const float length;
    const LayerMask layers;
    std::vector<RayHit> found;
};

} // namespace

std::vector<RayHit> Physics::castRayThrough(const Ray& ray, float length, LayerMask layers) {
    followObjects();
    Hits hits(ray, length, layers);
    world_->bodies.rayTest(bulletVector(ray.origin), bulletVector(ray.at(length)), hits);
    // Bullet doesn't report bodies in order of distance.
    std::ranges::stable_sort(hits.found, {}, &RayHit::distance);
    return std::move(hits.found);
}

std::optional<RayHit> Physics::castRay(const Ray& ray, float length, LayerMask layers) {
    auto hits = castRayThrough(ray, length, layers);
    return hits.empty() ? std::nullopt : std::optional(hits.front());
}

// Overlaps

bool Physics::World::touch(const btCollisionObject* one, const btCollisionObject* other) {
    struct Contacts final : btManifoldResult {
        using btManifoldResult::btManifoldResult;
        bool found = false;
        // The distance is negative where shapes reach into each other. Bullet also reports points
        // that are close but still apart, and those don't count.
        void addContactPoint(const btVector3&, const btVector3&, btScalar apart) override { found |= apart < 0; }
    };
    auto wrapped = [](const btCollisionObject* body) {
        return btCollisionObjectWrapper(nullptr, body->getCollisionShape(), body, body->getWorldTransform(), -1, -1);
    };
    btCollisionObjectWrapper a = wrapped(one), b = wrapped(other);
    btCollisionAlgorithm* test = dispatcher.findAlgorithm(&a, &b, nullptr, BT_CONTACT_POINT_ALGORITHMS);
    Contacts contacts(&a, &b);
    test->processCollision(&a, &b, bodies.getDispatchInfo(), &contacts);
    // The algorithm lies in memory of the dispatcher, so it is destroyed by hand and the memory
    // given back, not deleted.
    test->~btCollisionAlgorithm();
    dispatcher.freeCollisionAlgorithm(test);
    return contacts.found;
}

std::set<Physics::Overlap> Physics::findOverlaps() {
    world_->bodies.computeOverlappingPairs();
    std::set<Overlap> overlaps;
    auto& pairs = world_->broadphase.getOverlappingPairCache()->getOverlappingPairArray();
    for (int i = 0; i < pairs.size(); i++) {
        Collider *one = &colliderOf(pairs[i].m_pProxy0), *other = &colliderOf(pairs[i].m_pProxy1);
        // Gives each pair one form, the lower id first: 7 with 4 and 4 with 7 are the same entry
        // in the set.
        if (one->id() > other->id()) std::swap(one, other);
        Overlap overlap{one, other};
        bool moved = one->movedIn_ == steps_ || other->movedIn_ == steps_;
        // The exact test is run only if one of the two moved since the last step; two that rested
        // keep their last answer.
        if (moved ? world_->touch(one->body_.get(), other->body_.get()) : overlaps_.contains(overlap))
            overlaps.insert(overlap);
    }
    return overlaps;
}

void Physics::step() {
    // Nothing is missed: each overlap involves a trigger, and remove() erased those of the last
    // one. The stamps stay current, too, as steps_ stands still.
    if (triggers_ == 0) return;
    followObjects();
    // The new set is stored before anyone is told, and the loops below use copies, since a
    // listener may remove colliders and so change overlaps_.
    auto now = findOverlaps(), before = std::exchange(overlaps_, now);
    // Raised after the stamps were compared and before the listeners run, so that whatever they
    // move counts for the next step.
    steps_++;
    auto tell = [](const Overlap& o, Event<Ref<Collider>> Collider::*event) {
        // Asked again before the second call, as the first listener may have destroyed or switched
        // off either one.
        auto both = [&] { return o.one && o.other && o.one->running() && o.other->running(); };
        if (both()) (*o.one.*event)(o.other);
        if (both()) (*o.other.*event)(o.one);
    };
    for (const Overlap& overlap : now)
        if (!before.contains(overlap)) tell(overlap, &Collider::entered);
    for (const Overlap& overlap : before)
        if (!now.contains(overlap)) tell(overlap, &Collider::left);
}

} // namespace engine
