/*
 * Draws an emitter's particles as billboards, with sprite and glow copied once at creation and the
 * rest read each time batches are filled.
 */
#include "engine/particles/ParticleSprites.h"

#include "engine/particles/Emitter.h"
#include "engine/render/BillboardBatches.h"

namespace engine {

COMPONENT(ParticleSprites)

void ParticleSprites::onCreate() {
    sprite = get<Emitter>()->sprite;
    glow = get<Emitter>()->glow;
}

void ParticleSprites::addTo(BillboardBatches& batches) const {
    const Emitter& emitter = *get<Emitter>();
    // Only the turn around z is passed on.
    for (const Particle& particle : emitter.particles())
        batches.add(*this, {particle.position, emitter.sizeOf(particle), particle.angles.z, emitter.colorOf(particle)});
}

} // namespace engine
