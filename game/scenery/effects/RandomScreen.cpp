/*
 * Draws a random picture each round, so one may repeat; an empty list ends the routine.
 */
#include "game/scenery/effects/RandomScreen.h"

#include "engine/math/Random.h"

COMPONENT(RandomScreen)

Routine RandomScreen::_CoShow() {
    for (; !basicPictures.empty(); co_await engineSeconds(oneScreenTime))
        get<Billboard>()->sprite = basicPictures[size_t(dice().below(int(basicPictures.size())))];
}
