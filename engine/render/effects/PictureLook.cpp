/*
 * Gathers colour changes into one matrix by multiplying each new step onto the left, so the order
 * of calls matters.
 */
#include "engine/render/effects/PictureLook.h"

namespace engine {

bool PictureLook::isPlain() const {
    return bloom <= 0 && blur <= 0 && focus <= 0 && !outlined && vignette.a <= 0 && drops.z <= 0 && grain <= 0 &&
           colors == Mat4();
}

void PictureLook::multiply(Vec3 factors) { colors = Mat4::pose({}, {}, factors) * colors; }

void PictureLook::saturate(float amount) {
    // The weights add up to 1, so greys stay as they are at any amount.
    Vec3 grey = Vec3{0.299f, 0.587f, 0.114f} * (1 - amount); // as bright as they look
    colors = Mat4{{grey.x + amount, grey.x, grey.x, 0, grey.y, grey.y + amount, grey.y, 0, grey.z, grey.z,
                   grey.z + amount, 0, 0, 0, 0, 1}} *
             colors;
}

void PictureLook::contrast(float amount) {
    // Keeps 0.5 in place: an amount of 2 turns 0.75 into 1 and 0.25 into 0.
    float middle = (1 - amount) / 2;
    colors = Mat4::pose({middle, middle, middle}, {}, {amount, amount, amount}) * colors;
}

void PictureLook::darken(float black) {
    // `black` must stay below 1, or this divides by zero. With 0.2, 0.2 becomes 0 and 1 stays 1.
    float rest = 1 / (1 - black), start = -black * rest;
    colors = Mat4::pose({start, start, start}, {}, {rest, rest, rest}) * colors;
}

} // namespace engine
