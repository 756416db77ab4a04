#pragma once

#include "engine/fields/EnumType.h"
#include "game/Engine.h"

ENUM(E_LandObjectType, None, TravelArea, LandMark, Custom)

/// A piece of the world that opens as a whole.
class BaseFhLandObject : public Component {
public:
    FIELDS(BaseFhLandObject)

    virtual void Init(int) {}
    virtual void Remove() {}
    virtual E_LandObjectType LandObjectType() const { return E_LandObjectType::None; }
};
