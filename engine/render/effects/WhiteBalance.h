#pragma once

#include "engine/render/effects/PostEffect.h"

namespace engine {

/// Makes the light warmer or colder.
class WhiteBalance : public PostEffect {
public:
    FIELDS(WhiteBalance, temperature, tint)
    float temperature = 0; ///< -1 blue to 1 orange
    float tint = 0;        ///< -1 green to 1 pink
    void addTo(PictureLook& look) const override;
};

} // namespace engine
