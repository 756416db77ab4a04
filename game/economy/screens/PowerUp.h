#pragma once

// The banner that tells by which factor all gold, or all hearts, have just grown
void showGoldPowerUp(float factor);
void showHeartPowerUp(float factor);
