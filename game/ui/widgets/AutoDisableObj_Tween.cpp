/*
 * Restarts the tweens gathered at creation whenever the object is enabled and pauses them when it
 * is disabled, in addition to the timed hiding of the base class.
 */
#include "game/ui/widgets/AutoDisableObj_Tween.h"

COMPONENT(AutoDisableObj_Tween)

void AutoDisableObj_Tween::onEnable() {
    AutoDisableObj::onEnable();
    for (const Ref<Tween>& tween : _tweens)
        if (tween) tween->restart();
}

void AutoDisableObj_Tween::onDisable() {
    AutoDisableObj::onDisable();
    for (const Ref<Tween>& tween : _tweens)
        if (tween) tween->pause();
}
