/*
 * Adds up elapsed time and fires the prop's trigger at loopTime, then counts from zero again,
 * dropping any overshoot.
 */
#include "game/actors/behaviors/SendTriggerSelfBehavior.h"

#include "game/scenery/effects/AnimatedObject.h"

COMPONENT(SendTriggerSelfBehavior)

void SendTriggerSelfBehavior::Execute(float fElapsed) {
    if ((_passedTime += fElapsed) < loopTime) return;
    _passedTime = 0;
    targetAnimatedObject->SetTrigger(trigger);
}
