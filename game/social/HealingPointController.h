#pragma once

#include "game/framework/loop/GameController.h"

class HealingPointElement;

/// Healing points, which friends help to grow.
class HealingPointController : public GameController<HealingPointController> {
public:
    FIELDS(HealingPointController)

    void LoadHomeHealingPoint() {}                                                                 // unbuilt
    void CheckNextDay() {}                                                                         // unbuilt
    std::shared_ptr<HealingPointElement> GetHealingPointElementData(int) const { return nullptr; } // unbuilt
    /// The first whose harvest is ready.
    std::shared_ptr<HealingPointElement> GetHealingPointElementDataByComplete() const { return nullptr; } // unbuilt
    void OpenHealingPointRecoveryUI(int) {}                                                               // unbuilt
};
