/*
 * Passes the switch for interaction on to its event spot.
 */
#include "game/deco/OnlySpotDecoObject.h"

#include "game/actors/spots/EventSpotController.h"

COMPONENT(OnlySpotDecoObject)

void OnlySpotDecoObject::SetSpotInteractable(bool enable) { eventSpotController->SetInteractable(enable); }
