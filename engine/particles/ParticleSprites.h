#pragma once

#include "engine/ui/Graphic.h"

namespace engine {

/// Draws the particles of the emitter beside it on a screen, in the screen's order.
class ParticleSprites : public Graphic {
public:
    FIELDS(ParticleSprites)

    void paint(Painter& painter) const override;

protected:
    void onCreate() override { setTouchable(false); }
    void onLateFrame() override { changed(); }
};

} // namespace engine
