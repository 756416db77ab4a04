#pragma once

#include "game/framework/Singleton.h"

class HealingPointElement;

/// Healing points, which friends help to grow.
class HealingPointController : public Pebblestone::SingletonMB<HealingPointController> {
public:
    FIELDS(HealingPointController)

    void CheckNextDay() {}
    std::shared_ptr<HealingPointElement> GetHealingPointElementData(int) const { return nullptr; }
    void OpenHealingPointRecoveryUI(int) {}
};
