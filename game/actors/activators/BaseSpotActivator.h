#pragma once

#include "game/actors/spots/BaseSpot.h"
#include "game/data/Enumerations.h"

/// Decides once, at its start, whether spots are there: by what the player has opened or owns.
class BaseSpotActivator : public Component {
public:
    FIELDS(BaseSpotActivator, conditionRevert, condition, conditionId, targetSpots)

    bool conditionRevert = false;
    UnlockCondition condition = UnlockCondition::None;
    int conditionId = 0;
    std::vector<Ref<BaseSpot>> targetSpots;

protected:
    void onStart() override;
};
