#pragma once

#include "engine/render/effects/PostEffect.h"

namespace engine {

/// Fine noise, as on old films.
class FilmGrain : public PostEffect {
public:
    FIELDS(FilmGrain, strength)
    float strength = 0.1f;
    void addTo(PictureLook& look) const override;
};

} // namespace engine
