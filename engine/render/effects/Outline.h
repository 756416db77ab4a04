#pragma once

#include "engine/math/Color.h"
#include "engine/object/Layers.h"
#include "engine/render/effects/PostEffect.h"

namespace engine {

/// Draws a line around all that is on some layers, also where something stands before it. With all layers and creases
/// the world looks drawn.
class Outline : public PostEffect {
public:
    FIELDS(Outline, color, layers, width, creases)
    Color color{0.25f, 0.17f, 0.14f, 1};
    LayerMask layers = allLayers;
    float width = 1.5f; ///< in units of the screen
    float creases = 0;  ///< how clearly it also shows the edges inside of them, up to 1
    void addTo(PictureLook& look) const override;
};

} // namespace engine
