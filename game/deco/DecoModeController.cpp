#include "game/deco/DecoModeController.h"

#include "game/lobby/OpenFeature.h"

COMPONENT(DecoModeController)

void DecoModeController::EnterDecoMode(const Callback<void()>&, const UI::UIParam&) { tellComingSoon(); }
