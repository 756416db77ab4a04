#pragma once

#include "game/actors/spots/DynamicSpotController.h"

namespace Pebblestone::Interaction {

/// A group that calls one actor at a time: to the spot that is kept for it, else to that for anybody.
class ConditionSpotController : public DynamicSpotController {
public:
    FIELDS(ConditionSpotController, spotConditionDic)

    struct TargetSpot {
        int travelerId = 0; ///< 0 is anybody
        Ref<ActionSpot> spot;
        FIELDS(TargetSpot, travelerId, spot)
    };
    std::vector<TargetSpot> spotConditionDic;

    void UpdateChild() override;
    void CallActors() override;

protected:
    void onFieldsSet() override {} // `spots` is the choice of the last call

private:
    Ref<ActionSpot> _SpotFor(int travelerId) const;
};

} // namespace Pebblestone::Interaction

using Pebblestone::Interaction::ConditionSpotController;
