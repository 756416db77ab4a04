#pragma once

#include "engine/ui/Graphic.h"

namespace engine {

/// Draws the particles of the emitter beside it on a screen, in the screen's order.
class ScreenParticles : public Graphic {
public:
    FIELDS(ScreenParticles)

    void paint(Painter& painter) const override;

protected:
    void onCreate() override;
    void onLateFrame() override;

private:
    bool painted_ = false; ///< any of them, the last time
};

} // namespace engine
