#pragma once

#include "game/framework/localization/Phrase.h"

/// A factor as players read it: 1.05 is "105%".
Phrase asPercent(float factor);

// The banner that tells by which factor all gold, or all hearts, have just grown
void showGoldPowerUp(float factor);
void showHeartPowerUp(float factor);
