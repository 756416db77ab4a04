/*
 * Brings a sheet up over an event's game and puts it away again. Opening from the button first
 * asks the screen whether it may, while closing asks nothing.
 */
#include "game/events/kit/EventSheet.h"

#include "engine/ui/CanvasGroup.h"
#include "game/events/kit/EventBaseUI.h"
#include "game/framework/sound/SoundManager.h"
#include "game/ui/popups/CommonShowHideUI.h"

COMPONENT(EventSheet)
COMPONENT(EventSheetButton)

void EventSheet::Open() {
    get<CanvasGroup>()->setTouchable(true);
    get<CommonShowHideUI>()->Open();
    playSound("open-sound");
}

void EventSheet::Close() {
    // If nothing was open, there is no sound either.
    if (!get<CommonShowHideUI>()->Close()) return;
    playSound("close-sound");
    get<CanvasGroup>()->setTouchable(false); // a quick tap is for what comes to light
}

void EventSheetButton::OnClickOpenSheet() {
    if (object().findAbove<EventBaseUI>()->_CheckCanButtonAction()) sheet->Open();
}
