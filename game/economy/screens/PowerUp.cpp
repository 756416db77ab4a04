#include "game/economy/screens/PowerUp.h"

#include "game/ui/UIManager.h"

#include <fmt/format.h>

Phrase asPercent(float factor) { return Phrase("local_increase_percent", fmt::format("{:.6g}", factor * 100)); }

void showGoldPowerUp(float factor) {
    UIManager::Instance().OpenPowerUP("Money_gold", localText("local_powerup_gold"), asPercent(factor).text(), true);
}

void showHeartPowerUp(float factor) {
    UIManager::Instance().OpenPowerUP("Money_heart", localText("local_powerup_heart"), asPercent(factor).text(), true);
}
