#pragma once

#include "game/Engine.h"

/// A box in the world with something in it.
class TreasureElement : public Component {
public:
    FIELDS(TreasureElement)

    void GetTreasure() {} // unbuilt
};
