#pragma once

#include "engine/object/Link.h"
#include "engine/object/Object.h"
#include "engine/object/Routines.h"
#include "engine/object/Scenes.h"

// The game speaks of the engine's things by their plain names.
using namespace engine;
