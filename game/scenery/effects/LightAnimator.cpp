/*
 * Multiplies the intensity stored at the start by a looping curve, so changes do not build up over
 * frames.
 */
#include "game/scenery/effects/LightAnimator.h"

#include "engine/render/Light.h"

COMPONENT(LightAnimator)

void LightAnimator::onStart() { _intensity = get<Light>()->intensity; }

void LightAnimator::onFrame() {
    // A curve without length would make fmod return NaN.
    const double round = intensityCurve.seconds(), time = round > 0 ? std::fmod(clocks().engine() * speed, round) : 0;
    get<Light>()->intensity = _intensity * intensityCurve.at(float(time));
}
