#include "game/events/kit/EventSheet.h"

#include "engine/ui/CanvasGroup.h"
#include "game/events/kit/EventBaseUI.h"
#include "game/framework/sound/SoundManager.h"
#include "game/ui/Words.h"

COMPONENT(EventSheet)
COMPONENT(EventSheetButton)

void EventSheet::Open() {
    _closing.stop();
    object().show();
    get<CanvasGroup>()->setTouchable(true);
    play(object(), "Open");
    playSound("open-sound");
}

bool EventSheet::Close() {
    if (!object().shown() || _closing.running()) return false;
    _closing = _Close();
    return true;
}

Routine EventSheet::_Close() {
    playSound("close-sound");
    get<CanvasGroup>()->setTouchable(false); // a quick tap is for what comes to light
    co_await play(object(), "Close");
    object().hide();
}

void EventSheetButton::OnClickOpenSheet() {
    if (object().findAbove<EventBaseUI>()->_CheckCanButtonAction()) sheet->Open();
}
