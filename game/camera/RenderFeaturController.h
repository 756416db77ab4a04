#pragma once

#include "engine/math/Color.h"

/// The lines around things, for whoever has no camera at hand. Without a world it does nothing.
class RenderFeaturController {
public:
    static RenderFeaturController& Instance();

    /// Also along the edges inside of them.
    void ActiveSobelOutline(bool bActive);
    void SetSobelOutlineColor(engine::Color color);
};
