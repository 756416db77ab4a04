/*
 * Decides once, at the start, whether its object is shown.
 */
#include "game/ui/widgets/PlatformCheckComponent.h"

#include "game/platform/iOSUserManager.h"

COMPONENT(PlatformCheckComponent)

void PlatformCheckComponent::onStart() { object().setShown(_ios == iOSUserManager::IsAvailable()); }
