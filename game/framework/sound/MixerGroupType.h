#pragma once

#include "engine/fields/EnumType.h"

/// The groups of the mixer, by name.
ENUM(MixerGroupType, None, BGM, SFX, DuckBGM, Ambient)
