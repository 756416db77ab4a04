/*
 * Adds a line with the gold per second to the money counter, written on creation and again at each
 * onUpdateGold.
 */
#include "game/economy/screens/GoldDisplay.h"

#include "game/economy/MoneyDataController.h"

COMPONENT(GoldDisplay)

void GoldDisplay::onCreate() {
    MoneyDisplay::onCreate();
    MoneyDataController::Instance()->onUpdateGold.add(this, &GoldDisplay::_ShowGoldPerSecond);
    _ShowGoldPerSecond();
}

void GoldDisplay::_ShowGoldPerSecond() {
    _goldPerSecond->show("local_star_per_second", MoneyDataController::Instance()->GetGoldPerSecond());
}
