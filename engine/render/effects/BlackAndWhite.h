#pragma once

#include "engine/render/effects/PostEffect.h"

namespace engine {

/// Takes the colours away.
class BlackAndWhite : public PostEffect {
public:
    FIELDS(BlackAndWhite, amount)
    float amount = 1; ///< 0 leaves them all
    void addTo(PictureLook& look) const override;
};

} // namespace engine
