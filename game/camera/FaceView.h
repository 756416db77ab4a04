#pragma once

#include "game/Engine.h"

namespace Pebblestone::Actor {
class BaseActor;
}

/// Whether the face is turned this way, and neither another guest, a fire nor a slope is before it.
bool isFaceSeen(const Pebblestone::Actor::BaseActor& guest, Vec3 subject, Vec3 eye);
/// The angles from which the face of a guest is seen, if possible with nothing and nobody before it, and not far from
/// the usual ones.
Vec3 anglesToFace(const Pebblestone::Actor::BaseActor& guest, Vec3 subject, Vec3 usual, float distance);
