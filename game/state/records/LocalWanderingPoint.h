#pragma once

#include "engine/fields/Fields.h"

/// A place where a wandering traveler may stop.
struct LocalWanderingPoint {
    int placeId = 0, areaId = 0, pointId = 0;
    engine::Vec3 position;

    FIELDS(LocalWanderingPoint, placeId, areaId, pointId, position)
};
