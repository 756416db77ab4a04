#include "game/social/SocialController.h"

COMPONENT(SocialController)
