#pragma once

#include "game/Engine.h"

class TravelArea;
class TravelAreaController;

/// What the player sees of an area that was just bought: it appears, its story is told, and its result opens.
Routine presentOpening(TravelAreaController& owner, Ref<TravelArea> area);
