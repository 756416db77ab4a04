#include "engine/particles/ParticleSprites.h"

#include "engine/particles/Emitter.h"
#include "engine/ui/Painter.h"

namespace engine {

COMPONENT(ParticleSprites)

void ParticleSprites::paint(Painter& painter) const {
    Ref<Emitter> emitter = get<Emitter>();
    if (!emitter->sprite) return;
    const Sprite& sprite = *emitter->sprite;
    for (const Particle& particle : emitter->particles()) {
        uint32_t ink = painter.ink(emitter->colorOf(particle) * color());
        Quat turn = Quat::euler(0, 0, particle.angles.z);
        Vec2 half = sprite.size * (emitter->sizeOf(particle) / 2);
        auto corner = [&](Vec2 side) {
            Vec3 away = turn * Vec3{half * (side * 2 - Vec2{1, 1})};
            Vec2 part = sprite.part.min + sprite.part.size * side;
            return Painter::Corner{painter.toPixel(particle.position.xy() + away.xy()), part, ink};
        };
        painter.addQuad(sprite.texture.get(), {corner({0, 0}), corner({1, 0}), corner({1, 1}), corner({0, 1})});
    }
}

} // namespace engine
