#include "game/social/SocialController.h"

#include "game/lobby/OpenFeature.h"

COMPONENT(SocialController)

void SocialController::OpenSocialContent() { tellComingSoon(); }
