#pragma once

#include "game/data/Enumerations.h"
#include "game/ui/UIParam.h"

/// Opens the screen of a feature. Of one that the game doesn't have yet the player is told so.
void openFeature(E_UIType uiType, UI::UIParam param = {});
void tellComingSoon();

/// Whether the player is far enough to hear of the makers' next game, and has not had its present.
bool isCrossPromotionOffered();
