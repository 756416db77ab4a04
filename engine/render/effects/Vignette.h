#pragma once

#include "engine/math/Color.h"
#include "engine/render/effects/PostEffect.h"

namespace engine {

/// The corners fade into a colour.
class Vignette : public PostEffect {
public:
    FIELDS(Vignette, color)
    Color color{0.25f, 0.15f, 0.2f, 0.4f}; ///< its alpha tells how far
    void addTo(PictureLook& look) const override;
};

} // namespace engine
