#pragma once

#include "game/camera/PlaceCameraData.h"

/// An island, or another part of the world that opens as a whole.
class TravelPlace : public Component {
public:
    FIELDS(TravelPlace, placeCameraData)

    Ref<PlaceCameraData> placeCameraData;
};
