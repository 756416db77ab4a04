#pragma once

#include "engine/math/Color.h"
#include "engine/math/Mat4.h"
#include "engine/object/Layers.h"

#include <vector>

namespace engine {

/// All that is done to a finished picture. The effects that run fill it in, one after the other.
struct PictureLook {
    Mat4 colors;     ///< what each colour turns into
    float bloom = 0; ///< how brightly light spreads around what shines
    float blur = 0;
    float focus = 0; ///< how blurred things are far beyond the distance that is sharp
    float focusDistance = 0;
    std::vector<Vec4> discs; ///< where the light of what is out of focus goes, within 1; anywhere softly when empty
    Color outline = transparent;
    LayerMask outlined = 0;
    float outlineWidth = 0;       ///< in units of the screen, as the blur
    float creases = 0;            ///< how clear lines are inside of things
    Color vignette = transparent; ///< towards the corners
    float grain = 0;
    Vec3 drops; ///< on the lens: their size, how far they have run, how strongly they bend the picture

    bool isPlain() const; ///< nothing is done

    // Each changes what the ones before it left of the colours; 1 leaves them as they are.
    void multiply(Vec3 factors);
    void saturate(float amount);
    void contrast(float amount);
    void darken(float black); ///< all up to that turns black; 0 leaves them as they are
};

} // namespace engine
