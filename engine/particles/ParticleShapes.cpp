/*
 * Draws an emitter's particles as instances of a mesh from its template. The mesh, the material
 * and their stand within the template are read once, in onCreate; each late frame then turns the
 * particles into instances and bounds.
 */
#include "engine/particles/ParticleShapes.h"

#include "engine/particles/Emitter.h"
#include "engine/render/Camera.h"
#include "engine/render/Renderer.h"

namespace engine {

COMPONENT(ParticleShapes)

void ParticleShapes::onCreate() {
    const Emitter& emitter = *get<Emitter>();
    // Relies on the shape being set, which holds when the emitter adds this component itself.
    Ref<MeshRenderer> shape = emitter.shape->prototype().find<MeshRenderer>();
    if (!shape) throw Error(object().path() + ": " + emitter.shape.toText() + " has no shapes");
    setMesh(shape->mesh());
    drawn_ = shape->transform().matrix();
    Material material = shape->material();
    bool fades = std::any_of(emitter.alphas.begin(), emitter.alphas.end(), [](float alpha) { return alpha < 1; });
    if (fades) material.color.a = std::min(material.color.a, 0.99f); // drawn after all that is solid
    setMaterial(material);
    setCastsShadow(false);
}

void ParticleShapes::onLateFrame() {
    const Emitter& emitter = *get<Emitter>();
    const Ref<Camera> camera = renderer().camera();
    instances_.clear();
    bounds_ = {};
    for (const Particle& particle : emitter.particles()) {
        float size = emitter.sizeOf(particle);
        // The rightmost matrix acts first: the mesh takes its stand in the template, then is
        // sized, turned and moved as a whole.
        Mat4 place = Mat4::pose(particle.position, Quat::euler(particle.angles), {size, size, size}) * drawn_;
        Color color = emitter.colorOf(particle);
        if (emitter.nearest > 0 && camera) {
            float away = distance(camera->transform().position(), particle.position) / emitter.nearest;
            // With nearest at 4, a particle 3 away gets 2 * 0.75 - 1 = 0.5 of its alpha, and from
            // 2 inward nothing is left.
            color.a *= std::clamp(2 * away - 1, 0.f, 1.f);
        }
        instances_.push_back(makeInstance(place, color, emitter.glow));
        bounds_.add(mesh()->bounds().moved(place));
    }
}

} // namespace engine
