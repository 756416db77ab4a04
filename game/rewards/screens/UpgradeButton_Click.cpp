/*
 * Turns a finished click into one purchase, if it is possible then.
 */
#include "game/rewards/screens/UpgradeButton_Click.h"

COMPONENT(UpgradeButton_Click)

void UpgradeButton_Click::onPointerClick(const Pointer&) {
    if (!IsUpgradeAble()) return;
    _PlaySound();
    _OnUpgrade();
}
