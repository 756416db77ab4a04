#pragma once

#include "game/Engine.h"
#include "game/state/records/PlayRecords.h"

/// The plants that give healing points, and what the points of this season have earned.
class SavedHealingPoints {
public:
    static constexpr const char* HEALING_POINT = "HealingPoint";

    DataObject::LocalHealingPointData HealingPoint;

    void SaveHealingPointData();
    /// A record for each decoration that is such a plant.
    void SetHealingPointData();
    Found<DataObject::LocalHealingPointObjectData> GetHealingPointData(int objectId);
    void UpdateHealingPointData(int objectId, HealingPointState newState);

    /// Sends new points to the server, which counts them.
    void SetCumulativeHealingPoint(int point);
    void UpdateCumulativeReward(int rewardStep);
    void ResetCumulativeReward();
    bool IsCumulativeRewardEnd() const;
    bool IsCumulativeRewardCurrentStep() const; ///< the next reward can be taken
};
