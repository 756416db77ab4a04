#pragma once

#include "game/Engine.h"

class TravelPlace;

/// A place as if it were made of cloud: what the player is about to buy, or doesn't decorate just now.
class TravelAreaPreview : public Component {
public:
    FIELDS(TravelAreaPreview, areaId, startPosition, startAngle, startScale)

    int areaId = 0;
    Vec3 startPosition, startAngle, startScale{1, 1, 1};

    /// Hidden, beside the place, whose meshes it shares.
    static TravelAreaPreview& Of(const TravelPlace& place, int areaId);
    void ResetPos();
    void Leave(); ///< for good; where it is seen, it sinks first
};
