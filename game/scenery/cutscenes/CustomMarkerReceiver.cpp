/*
 * Turns each marker into a call on the part of the game it concerns, chosen by the marker's
 * dynamic type. Most effects are handed over and forgotten, but weather is held in _weather until
 * the receiver is disabled. The rainbow road has a receiver of its own, and the general one
 * ignores its marker.
 */
#include "game/scenery/cutscenes/CustomMarkerReceiver.h"

#include "engine/particles/Emitter.h"
#include "game/economy/TravelAreaController.h"
#include "game/scenery/Spots.h"
#include "game/scenery/cutscenes/CustomMarker.h"
#include "game/scenery/weather/WeatherController.h"
#include "game/ui/UIManager.h"

namespace TimeLine_CustomMarker {

COMPONENT(CustomMarkerReceiver)
COMPONENT(CustomMarkerReceiver_RainbowRoad)

void CustomMarkerReceiver::OnNotify(const CustomMarker& marker) {
    UIManager& screens = UIManager::Instance();
    if (auto* black = dynamic_cast<const CustomMarker_BlackScreen*>(&marker))
        screens.ShowBlackScreen(black->isFadeIn, black->fadeTime, black->waitTime, black->easeType);
    else if (auto* screen = dynamic_cast<const CustomMarker_ShowAndHideUI*>(&marker))
        screen->isShow ? screens.Show(screen->uIType) : screens.Close(screen->uIType);
    else if (auto* call = dynamic_cast<const CustomMarker_CallActor*>(&marker))
        sendThroughEventSpots(object(), call->callInvitedActor);
    else if (auto* event = dynamic_cast<const CustomMarker_CallEventAni*>(&marker))
        TravelAreaController::Instance()->DoEventAni(event->eventId, event->closeUI);
    else if (auto* weather = dynamic_cast<const CustomMarker_ChangeWeather*>(&marker))
        _weather = WeatherController::Instance()->HoldWeather(weather->weatherType);
}

// Ends the held weather even when the timeline is broken off, since no marker does so.
void CustomMarkerReceiver::onDisable() { _weather.release(); }

// Does not call the base, so other markers have no effect here.
void CustomMarkerReceiver_RainbowRoad::OnNotify(const CustomMarker& marker) {
    auto* road = dynamic_cast<const CustomMarker_RainbowRoad*>(&marker);
    if (!road) return;
    for (const Ref<Emitter>& emitter : rainbowRoad->findAll<Emitter>(Hidden::Skip)) {
        // The length stretches y alone, and is set before play so that the emitter starts at its
        // full size.
        emitter->transform().setLocalScale({1, road->roadLength, 1});
        emitter->play();
    }
}

} // namespace TimeLine_CustomMarker
