#include "game/state/LocalUserInfo.h"

COMPONENT(LocalUserInfo)
