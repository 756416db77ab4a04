#pragma once

#include "engine/fields/EnumType.h"

/// Who moves the camera.
ENUM(CameraStateType, Normal, TargetView, OnlyShow, DecoMode, FPV)
