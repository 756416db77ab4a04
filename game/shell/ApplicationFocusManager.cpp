/*
 * Passes each change of focus on to the push manager, if there is one.
 */
#include "game/shell/ApplicationFocusManager.h"

#include "game/platform/PushNotiManager.h"

COMPONENT(ApplicationFocusManager)

void ApplicationFocusManager::onFocus(bool focus) {
    if (auto push = PushNotiManager::Instance()) push->PushMessageManagerApplicationFocus(focus);
}
