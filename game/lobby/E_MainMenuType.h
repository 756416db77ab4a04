#pragma once

#include "engine/fields/EnumType.h"

/// The pages of the main menu.
ENUM(E_MainMenuType, BaseCamp, Talent, TravelArea, LandMark)
