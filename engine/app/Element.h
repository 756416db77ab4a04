#pragma once

#include "engine/object/Object.h"

#include <optional>

namespace engine {

/// Finds what a played script names: `MenuUI/shopBtn` is something called shopBtn anywhere below something called
/// MenuUI, `rows/2` the third child of `rows`. Throws an Error unless just one such object is shown.
Object& findElement(std::string_view path);
bool isShown(std::string_view path);

/// The pixel where a finger touches it. Throws an Error when something covers it.
Vec2 touchPoint(const Object& element);

/// The pixel where a finger touches something among those that has the same picture, which may still lie face down.
/// None while it is out of reach.
std::optional<Vec2> alikePoint(const Object& element, const Object& among);

} // namespace engine
