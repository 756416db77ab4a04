#pragma once

#include "engine/render/Billboard.h"

namespace engine {

/// Draws the particles of the emitter beside it as sprites in the world.
class ParticleSprites : public Billboard {
public:
    FIELDS(ParticleSprites)

protected:
    void onCreate() override;

private:
    void addTo(BillboardBatches& batches) const override;
};

} // namespace engine
