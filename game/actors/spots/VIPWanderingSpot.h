#pragma once

#include "game/actors/spots/SequenceSpot.h"

/// One of the spots between which a special guest wanders. Nobody else is ever called there.
class VIPWanderingSpot : public SequenceSpot {
public:
    FIELDS(VIPWanderingSpot, targetVipID)

    int targetVipID = 0;

    using SequenceSpot::RequestMovement;
    void RequestMovement(BaseSpot& subject, BaseActor& actor) override;
    void RequestAction(BaseActor& actor) override;

protected:
    void onEnable() override;
    void onDisable() override;
};
