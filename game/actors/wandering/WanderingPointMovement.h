#pragma once

#include "game/actors/wandering/WanderingMovementBase.h"

/// From one wandering point to the next.
class WanderingPointMovement : public WanderingMovementBase {
public:
    FIELDS(WanderingPointMovement, wanderingNavGroupIds)

    std::vector<int> wanderingNavGroupIds; ///< where a special guest may be

    std::optional<std::vector<int>> GetAvailableGroupIds() const override { return wanderingNavGroupIds; }
    void PlayWandering() override;
    void Resume(int navGroupId) override;
};
