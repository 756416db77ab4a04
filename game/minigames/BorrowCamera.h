#pragma once

#include "engine/object/Hold.h"

/// When this is let go, all flights end and the player has the camera back where it was.
engine::Hold borrowCamera();
