#pragma once

#include "game/Engine.h"
#include "game/data/Enumerations.h"

/// Stands on the button behind which things of a type are found, so that new ones fly there.
class AcquireTarget : public Component {
public:
    FIELDS(AcquireTarget, itemAcquireType, eventID)

    DefsValue::E_UnlockNoticeType itemAcquireType{};
    int eventID = 0; ///< of a button that opens one event
};
