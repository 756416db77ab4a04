#pragma once

#include "game/Engine.h"
#include "game/data/Enumerations.h"

class AlarmComponent;
class LocalFont;
namespace engine {
class Button;
class Image;
} // namespace engine
namespace CSVData {
struct EventData;
}

/// One of the lobby's two buttons that open an event. What is won for an event flies to the one with its id.
class TopButtonMainEventInfo : public Component {
public:
    FIELDS(TopButtonMainEventInfo, eventID, eventBtn, eventBtnImg, eventDot, timeTxt)

    int eventID = 0;

    void Show(const CSVData::EventData& event, E_AlarmType alarm, Callback<void()> open);

private:
    Ref<Button> eventBtn;
    Ref<Image> eventBtnImg;
    Ref<AlarmComponent> eventDot;
    Ref<LocalFont> timeTxt;
};
