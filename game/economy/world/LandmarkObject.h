#pragma once

#include "game/scenery/FHLandObject.h"

class WanderingExceptionObject;
namespace Pebblestone::Interaction {
class BaseSpot;
}

/// The model of a landmark in the world. Its spots open as its level rises.
class LandmarkObject : public FHLandObject {
public:
    FIELDS(LandmarkObject, targetViewPivot, landmarkCenter, spots, defaultSpotController, wanderingExceptionObject)

    Ref<Object> targetViewPivot; ///< what its result looks at
    Ref<Object> landmarkCenter;  ///< where the camera flies to, and its skill is seen

    void Init(int id) override;
    E_LandObjectType LandObjectType() const override { return E_LandObjectType::LandMark; }
    void SetLevel(int level);
    /// Lets it rise for the first time.
    void Appear(Callback<void()> onComplete);

private:
    Ref<Object> spots; ///< hidden in a model that is only looked at
    OptionalRef<Pebblestone::Interaction::BaseSpot> defaultSpotController;
    OptionalRef<WanderingExceptionObject> wanderingExceptionObject;
};
