/*
 * Paints an emitter's particles into a screen, as sprites or, without one, as round dots.
 * onLateFrame asks for a new painting while particles fly, and paint() reads them from the emitter
 * in its own units.
 */
#include "engine/particles/ScreenParticles.h"

#include "engine/particles/Emitter.h"
#include "engine/ui/RoundedBox.h"

namespace engine {

COMPONENT(ScreenParticles)

void ScreenParticles::onCreate() { setTouchable(false); }

void ScreenParticles::onLateFrame() {
    bool any = !get<Emitter>()->particles().empty();
    // Once the last particle is gone, painted_ is still true for one frame, which wipes the old
    // picture; after that an idle emitter asks for nothing.
    if (any || std::exchange(painted_, any)) changed();
    painted_ = any;
}

static void paintDot(Painter& painter, Vec2 middle, float size, Color color) {
    Vec2 half{size / 2, size / 2};
    // Corners rounded by half the side make the square a circle.
    RoundedBox({middle - half, half * 2}, {half.x, half.x, half.x, half.x}).paintInside(painter, color, color);
}

void ScreenParticles::paint(Painter& painter) const {
    const Emitter& emitter = *get<Emitter>();
    if (!emitter.sprite) {
        for (const Particle& particle : emitter.particles())
            paintDot(painter, particle.position.xy(), emitter.sizeOf(particle), emitter.colorOf(particle) * color());
        return;
    }
    const Sprite& sprite = *emitter.sprite;
    for (const Particle& particle : emitter.particles()) {
        uint32_t ink = painter.ink(emitter.colorOf(particle) * color(), emitter.glow);
        Quat turn = Quat::euler(0, 0, particle.angles.z);
        // A sprite of 200 by 100 at size 10 gives halves of 10 and 5: the size is the height, and
        // the width follows.
        Vec2 half = sprite.size / sprite.size.y * (emitter.sizeOf(particle) / 2);
        auto corner = [&](Vec2 side) {
            // Maps sides of 0 and 1 to -1 and 1, so that the quad turns around its middle.
            Vec3 away = turn * Vec3{half * (side * 2 - Vec2{1, 1})};
            return Painter::Corner{painter.toPixel(particle.position.xy() + away.xy()),
                                   sprite.part.min + sprite.part.size * side, ink};
        };
        painter.addQuad(sprite.texture.get(), {corner({0, 0}), corner({1, 0}), corner({1, 1}), corner({0, 1})});
    }
}

} // namespace engine
