#pragma once

#include "game/actors/spots/ActionSpot.h"

ENUM(BranchDecisionType, Random, RandomWeight, TimeRatio, UserLevel)

namespace Pebblestone::Interaction {

struct SequenceBranchData {
    OptionalRef<ActionSpot> spot;
    float value = 0; ///< its weight, or its time of day
    FIELDS(SequenceBranchData, spot, value)
};

/// A spot from which the actor goes on to one of several others. Where no branches are written, the spots below it are.
class SequenceSpot : public ActionSpot {
public:
    FIELDS(SequenceSpot, sequenceBranchDatas, decisionType, isTeleport, destinationPivot, branchValue)

    std::vector<SequenceBranchData> sequenceBranchDatas;
    BranchDecisionType decisionType = BranchDecisionType::Random;
    bool isTeleport = false; ///< it goes on from the pivot
    OptionalRef<Object> destinationPivot;
    float branchValue = 1; ///< its own, as a branch of the spot above

    void ReleaseActor(BaseActor& actor) override;
    void ReleaseAll() override;
    void UpdateChild() override;
    void UpdateNavGroupIdRecursive(int groupId) override;
    Ref<ActionSpot> _GetNextSpot() const;

protected:
    void onFieldsSet() override;
    void onCreate() override { UpdateChild(); }

private:
    Ref<ActionSpot> _GetRandomWeightSpot() const;
    Ref<ActionSpot> _GetDayTimeSpot() const;
};

} // namespace Pebblestone::Interaction

using Pebblestone::Interaction::SequenceSpot;
