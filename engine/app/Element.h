#pragma once

#include "engine/object/Object.h"

#include <optional>
#include <string_view>
#include <vector>

namespace engine {

/// Finds what a played script names: `MenuUI/shopBtn` is something called shopBtn anywhere below something called
/// MenuUI, `rows/2` the third child of `rows`. Throws an Error unless just one such object is shown.
Object& findElement(std::string_view path);
/// The first of those with that path that a finger reaches. Throws an Error when there is none.
Object& findWithinReach(std::string_view path);
bool isShown(std::string_view path);

using Elements = std::vector<Ref<Object>>;
/// The elements that a finger on their middle would reach, in the same order.
Elements withinReach(const Elements& elements);
/// All controls that can be used now.
Elements controlsWithinReach();

/// The pixel where a finger touches it. Throws an Error when something covers it.
Vec2 touchPoint(const Object& element);

/// The pixel where a finger touches something among those that has the same picture, which may still lie face down.
/// None while it is out of reach.
std::optional<Vec2> alikePoint(const Object& element, const Object& among);

} // namespace engine
