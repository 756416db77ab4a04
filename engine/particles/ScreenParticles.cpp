#include "engine/particles/ScreenParticles.h"

#include "engine/particles/Emitter.h"
#include "engine/ui/Painter.h"

namespace engine {

COMPONENT(ScreenParticles)

void ScreenParticles::onCreate() {
    if (!get<Emitter>()->sprite) throw Error(object().path() + ": on a screen an emitter needs a sprite");
    setTouchable(false);
}

void ScreenParticles::onLateFrame() {
    bool any = !get<Emitter>()->particles().empty();
    if (any || std::exchange(painted_, any)) changed();
    painted_ = any;
}

void ScreenParticles::paint(Painter& painter) const {
    const Emitter& emitter = *get<Emitter>();
    const Sprite& sprite = *emitter.sprite;
    for (const Particle& particle : emitter.particles()) {
        uint32_t ink = painter.ink(emitter.colorOf(particle) * color(), emitter.glow);
        Quat turn = Quat::euler(0, 0, particle.angles.z);
        Vec2 half = sprite.size / sprite.size.y * (emitter.sizeOf(particle) / 2);
        auto corner = [&](Vec2 side) {
            Vec3 away = turn * Vec3{half * (side * 2 - Vec2{1, 1})};
            return Painter::Corner{painter.toPixel(particle.position.xy() + away.xy()),
                                   sprite.part.min + sprite.part.size * side, ink};
        };
        painter.addQuad(sprite.texture.get(), {corner({0, 0}), corner({1, 0}), corner({1, 1}), corner({0, 1})});
    }
}

} // namespace engine
