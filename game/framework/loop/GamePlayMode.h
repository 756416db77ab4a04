#pragma once

#include "engine/fields/EnumType.h"

/// What the player does in the world. Empty is the passage from one mode to another.
ENUM(GamePlayMode, Normal, DecoObject, VisitFriend, Empty)
