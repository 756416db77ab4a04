/*
 * Restarts or resets the tweens of its own object that match the id passed in.
 */
#include "game/events/kit/EventAniBox.h"

#include "engine/motion/TweenGroup.h"

COMPONENT(EventAniBox)

void EventAniBox::Play(std::string checker) { TweenGroup(object(), checker).restart(); }
void EventAniBox::Stop(std::string checker) { TweenGroup(object(), checker).reset(); }
