#pragma once

#include "game/ui/UIBase.h"

/// Lets what was found fly to where it is kept.
class TreasureGetUI : public UIBase {
public:
    FIELDS(TreasureGetUI)

    void FlyAdPoint() {} // unbuilt
};
