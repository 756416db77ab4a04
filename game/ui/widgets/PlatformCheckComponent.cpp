#include "game/ui/widgets/PlatformCheckComponent.h"

#include "game/platform/services/DeviceServices.h"

COMPONENT(PlatformCheckComponent)

void PlatformCheckComponent::onStart() { object().setShown(_ios == bool(deviceServices().apple)); }
