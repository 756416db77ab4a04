/*
 * Both open the same popup with the factor as a percentage, and differ only in the two keys
 * passed.
 */
#include "game/economy/screens/PowerUp.h"

#include "game/ui/UIManager.h"

void showGoldPowerUp(float factor) {
    UIManager::Instance().OpenPowerUP("Money_gold", "local_powerup_gold", Phrase::percent(factor), true);
}

void showHeartPowerUp(float factor) {
    UIManager::Instance().OpenPowerUP("Money_heart", "local_powerup_heart", Phrase::percent(factor), true);
}
