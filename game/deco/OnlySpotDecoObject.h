#pragma once

#include "game/Engine.h"

namespace Pebblestone::Interaction {
class EventSpotController;
}

/// Stands in the world for a moment, for what a traveler does there.
class OnlySpotDecoObject : public Component {
public:
    FIELDS(OnlySpotDecoObject, eventSpotController, building, aniTime)

    Ref<Pebblestone::Interaction::EventSpotController> eventSpotController;
    Ref<Object> building; ///< comes and goes by itself: the traveler hangs on the spot
    float aniTime = 0;    ///< seconds that this takes

    void SetSpotInteractable(bool enable);
};
