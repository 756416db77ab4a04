/*
 * Makes a component of the UIShowTween that also seeks its tweens below its object.
 */
#include "game/ui/motion/UIShowTweenAll.h"

COMPONENT(UIShowTweenAll)
