#pragma once

#include "engine/render/effects/PostEffect.h"

namespace engine {

/// Takes the colours away.
class BlackAndWhite : public PostEffect {
public:
    FIELDS(BlackAndWhite, grayScale, shadowTreshold)
    float grayScale = 1;      ///< 0 leaves them all
    float shadowTreshold = 1; ///< the less, the more of the shadows is black
    void addTo(PictureLook& look) const override;
};

} // namespace engine
