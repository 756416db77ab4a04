#include "game/net/ServerInfo.h"

COMPONENT(ServerInfo)
