#include "game/events/kit/EventSheet.h"

#include "game/events/kit/EventBaseUI.h"
#include "game/ui/Words.h"

COMPONENT(EventSheet)
COMPONENT(EventSheetButton)

void EventSheet::Open() {
    object().show();
    play(object(), "Open");
}

bool EventSheet::Close() {
    if (!object().shown()) return false;
    object().hide();
    return true;
}

void EventSheetButton::OnClickOpenSheet() {
    if (object().findAbove<EventBaseUI>()->_CheckCanButtonAction()) sheet->Open();
}
