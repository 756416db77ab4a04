#include "game/lobby/banners/BannerManager.h"

COMPONENT(BannerManager)
