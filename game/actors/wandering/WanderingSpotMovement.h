#pragma once

#include "game/actors/wandering/WanderingPointMovement.h"

class VIPWanderingSpot;

ENUM(VIPWanderingOrder, Order, RandomNoRepeat, AllRandom)

/// From one of a special guest's own spots to the next. While none of those is there, it strolls like anybody.
class WanderingSpotMovement : public WanderingPointMovement {
public:
    FIELDS(WanderingSpotMovement, orderType)

    VIPWanderingOrder orderType = VIPWanderingOrder::RandomNoRepeat;

    void UpdateData() override;
    void PlayWandering() override;
    void StopWandering() override;
    void Resume(int navGroupId) override;

private:
    Ref<VIPWanderingSpot> _GetCurrentWanderingSpot(bool resume, int curNavGroupId);

    std::vector<Ref<VIPWanderingSpot>> _wanderingSpots;
    Ref<VIPWanderingSpot> _lastWanderingSpot;
};
