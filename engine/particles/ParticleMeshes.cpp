/*
 * Draws an emitter's particles as instances of a single mesh. The mesh and material are taken
 * once, in onCreate, from a renderer in the emitter's shape, while the instances and their common
 * bounds are built anew in each late frame.
 */
#include "engine/particles/ParticleMeshes.h"

#include "engine/particles/Emitter.h"

namespace engine {

COMPONENT(ParticleMeshes)

void ParticleMeshes::onCreate() {
    Ref<Emitter> emitter = get<Emitter>();
    // An emitter without a shape and a shape without a renderer both end in the error below.
    Ref<MeshRenderer> shape = emitter->shape ? emitter->shape->prototype().find<MeshRenderer>() : nullptr;
    if (!shape) throw Error(object().path() + ": the emitter needs a shape");
    setMesh(shape->mesh());
    Material material = shape->material();
    bool fades = std::any_of(emitter->alphas.begin(), emitter->alphas.end(), [](float alpha) { return alpha < 1; });
    // A material that is already more transparent, such as 0.5, keeps its alpha.
    if (fades) material.color.a = std::min(material.color.a, 0.99f); // drawn after all that is solid
    setMaterial(material);
    setCastsShadow(false);
    setReceivesShadow(false);
}

void ParticleMeshes::onLateFrame() {
    Ref<Emitter> emitter = get<Emitter>();
    instances_.clear();
    bounds_ = {};
    Mat4 around = emitter->staysBelow() ? transform().matrix() : Mat4();
    for (const Particle& particle : emitter->particles()) {
        float size = emitter->sizeOf(particle);
        Quat turn = emitter->along ? Quat::look(particle.velocity) : Quat::euler(particle.angles);
        Mat4 place = around * Mat4::pose(particle.position, turn, {size, size, size});
        instances_.push_back(makeInstance(place, emitter->colorOf(particle), emitter->glow));
        // The bounds grow around each placed copy, so they follow the particles and not the
        // emitter.
        bounds_.add(mesh()->bounds().moved(place));
    }
}

} // namespace engine
