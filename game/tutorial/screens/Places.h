#pragma once

#include "game/Engine.h"

// Where the guidance stands, in pixels of the screen.

Vec2 middleOf(const Object& element);
Vec2 seenAt(Vec3 pointOfWorld);
/// `offset` is in units of the screens.
void placeAt(Object& element, Vec2 pixel, Vec2 offset = {});
