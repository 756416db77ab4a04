#pragma once

#include "game/Engine.h"

// Where the guidance stands, in pixels of the screen.

Vec2 middleOf(const Object& element);
Vec2 seenAt(Vec3 pointOfWorld);
/// Lets the camera glide until the point is in the middle, unless it is well within the picture.
void bringIntoView(Vec3 pointOfWorld);
/// Moves the list that it stands in, which the player may not be able to, until all of it is seen.
void scrollIntoView(const Object& element);
/// `offset` is in units of the screens.
void placeAt(Object& element, Vec2 pixel, Vec2 offset = {});
