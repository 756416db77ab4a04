/*
 * Provides the one random generator that actors share and small geometry helpers for placing and
 * turning them.
 */
#include "game/actors/ActorTypes.h"

#include "engine/nav/Navigation.h"

Random& worldDice() {
    static Random chance;
    return chance;
}

Vec3 pointAround(Vec3 center, float radius) {
    Vec2 away = worldDice().inCircle() * radius;
    return center + Vec3{away.x, 0, away.y};
}

Vec3 onLand(Vec3 place, const Transform& from) {
    auto land = navigation().nearest(place, from.position());
    return land ? land->point : place;
}

Vec3 quadraticCurve(Vec3 from, Vec3 pull, Vec3 to, float share) {
    // A share of 0.5 mixes a quarter of each end with half of the pull.
    return lerp(lerp(from, pull, share), lerp(pull, to, share), share);
}

Quat headingOf(Vec3 direction) { return Quat::look({direction.x, 0, direction.z}); }
