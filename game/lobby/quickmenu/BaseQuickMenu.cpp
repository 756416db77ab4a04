/*
 * Passes a lock, a show or a hide on to the motions found on the object. The callback goes to each
 * of them, so three motions call it three times.
 */
#include "game/lobby/quickmenu/BaseQuickMenu.h"

#include "game/ui/motion/UIMotion.h"

void BaseQuickMenu::SetMotionLock(bool bLock) {
    for (const Ref<UIMotion>& motion : object().findAll<UIMotion>()) motion->Lock(bLock);
}

void BaseQuickMenu::ShowMotion(const Callback<void()>& onComplete) {
    // Without motions the loop does nothing, and the caller would wait in vain.
    if (!object().find<UIMotion>()) onComplete();
    for (const Ref<UIMotion>& motion : object().findAll<UIMotion>()) motion->Show(onComplete);
}

void BaseQuickMenu::HideMotion(const Callback<void()>& onComplete) {
    if (!object().find<UIMotion>()) onComplete();
    for (const Ref<UIMotion>& motion : object().findAll<UIMotion>()) motion->Hide(onComplete);
}
