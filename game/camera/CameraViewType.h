#pragma once

#include "engine/fields/EnumType.h"

/// What the camera makes room for.
ENUM(CameraViewType, Normal, Menu, NeglectMode)
