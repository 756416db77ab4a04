#pragma once

#include "game/shell/TargetViewData.h"

/// Brings the camera close to a traveler or a thing, and back.
class TargetViewController : public Component {
public:
    FIELDS(TargetViewController)

    TargetViewData targetData;
    bool IsTargetView() const { return bool(targetData.target); }
};
