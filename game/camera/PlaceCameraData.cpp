#include "game/camera/PlaceCameraData.h"

COMPONENT(PlaceCameraData)
