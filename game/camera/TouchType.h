#pragma once

#include "engine/fields/EnumType.h"

/// What fingers do to the world. ZoomOut is when they move apart, and the world grows.
ENUM(TouchType, Begin, Move, End, ZoomOut, ZoomIn, DoubleClick)
