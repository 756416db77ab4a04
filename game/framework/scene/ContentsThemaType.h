#pragma once

#include "engine/fields/EnumType.h"

namespace Scene {

/// What is shown beside the scene that stays. MAX stands for none.
ENUM(ContentsThemaType, Loading, Game, Empty, MAX)

} // namespace Scene
