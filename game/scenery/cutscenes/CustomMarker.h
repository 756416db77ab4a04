#pragma once

#include "engine/motion/Ease.h"
#include "game/Engine.h"
#include "game/data/Enumerations.h"

namespace TimeLine_CustomMarker {

/// A moment of a timeline at which the game acts. It stands beside a CustomMarkerTrack and its receiver.
class CustomMarker : public Component {
public:
    FIELDS(CustomMarker, at)
    float at = 0;
};

struct CustomMarker_BlackScreen : CustomMarker {
    FIELDS(CustomMarker_BlackScreen, isFadeIn, fadeTime, waitTime, easeType)
    bool isFadeIn = true;
    float fadeTime = 1, waitTime = 0;
    Ease easeType = Ease::InCubic;
};

/// Sends the first traveler, or the one who was invited last, through the event spots of the receiver's object.
struct CustomMarker_CallActor : CustomMarker {
    FIELDS(CustomMarker_CallActor, callInvitedActor)
    bool callInvitedActor = false;
};

struct CustomMarker_CallEventAni : CustomMarker {
    FIELDS(CustomMarker_CallEventAni, eventId, closeUI)
    int eventId = 0;
    bool closeUI = true;
};

struct CustomMarker_ChangeWeather : CustomMarker {
    FIELDS(CustomMarker_ChangeWeather, weatherType)
    DefsValue::WeatherType weatherType{};
};

struct CustomMarker_RainbowRoad : CustomMarker {
    FIELDS(CustomMarker_RainbowRoad, roadLength)
    float roadLength = 4;
};

struct CustomMarker_ShowAndHideUI : CustomMarker {
    FIELDS(CustomMarker_ShowAndHideUI, uIType, isShow)
    E_UIType uIType{};
    bool isShow = true;
};

} // namespace TimeLine_CustomMarker
