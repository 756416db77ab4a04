/*
 * Holds the COMPONENT entries of the concrete markers; their common base has none, and their data
 * are plain fields.
 */
#include "game/scenery/cutscenes/CustomMarker.h"

namespace TimeLine_CustomMarker {

COMPONENT(CustomMarker_BlackScreen)
COMPONENT(CustomMarker_CallActor)
COMPONENT(CustomMarker_CallEventAni)
COMPONENT(CustomMarker_ChangeWeather)
COMPONENT(CustomMarker_RainbowRoad)
COMPONENT(CustomMarker_ShowAndHideUI)

} // namespace TimeLine_CustomMarker
