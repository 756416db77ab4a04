/*
 * Fires the trigger on the Animator if there is one; otherwise the trigger's text selects the
 * tweens to restart.
 */
#include "game/scenery/effects/AnimatedObject.h"

#include "engine/motion/Animator.h"
#include "engine/motion/TweenGroup.h"

COMPONENT(AnimatedObject)

void AnimatedObject::SetTrigger(Name trigger) {
    if (Ref<Animator> animationController = get<Animator>()) return animationController->fire(trigger);
    TweenGroup(object(), trigger.text()).restart();
}
