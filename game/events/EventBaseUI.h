#pragma once

#include "engine/ui/Text.h"
#include "game/ui/UIBase.h"

/// The base of the screen of each event.
class EventBaseUI : public UIBase {
public:
    void SetEventSpecialDecoInfo() {} // unbuilt
    FIELDS(EventBaseUI, uiEventId, eventMoneyTxt)

    int uiEventId = 0;
    Ref<Text> eventMoneyTxt; ///< how much the player has of the event's material
};
