/*
 * Connects an object's mesh and material with the renderer. Bounds and instance values are cached
 * and made anew in update() when the transform's matrix, the mesh or the material has changed.
 * Seats in the pages go back to the mesh when it is replaced, for other instances of it to use.
 */
#include "engine/render/MeshRenderer.h"

#include "engine/render/Renderer.h"

namespace engine {

COMPONENT(MeshRenderer)

void MeshRenderer::onEnable() { renderer().add(*this); }

void MeshRenderer::leaveSeats() {
    if (!mesh_) return;
    // Both calls of now() first drop outdated seats, so none of an earlier edition is passed on.
    std::vector<MeshSeat>&own = seats_.now(), &left = mesh_->leftSeats.now();
    left.insert(left.end(), own.begin(), own.end());
    own.clear();
}

void MeshRenderer::setMesh(std::shared_ptr<const Mesh> mesh) {
    // Must come before the change, because the seats hold the old mesh's vertices.
    leaveSeats();
    mesh_ = std::move(mesh);
    changed_ = true;
}

void MeshRenderer::setMaterial(Material material) {
    // The seats can stay, as vertices do not depend on the material.
    material_ = std::move(material);
    changed_ = true;
}

const Bounds& MeshRenderer::bounds() const {
    update();
    return bounds_;
}

void MeshRenderer::update() const {
    const Mat4& place = transform().matrix();
    if (!changed_ && place == place_) return;
    changed_ = false;
    place_ = place;
    bounds_ = mesh_ ? mesh_->bounds().moved(place) : Bounds();

    instance_ = makeInstance(place, material_.color, material_.glow);
}

MeshInstance MeshRenderer::makeInstance(const Mat4& place, Color color, float glow) const {
    MeshInstance instance;
    const float* m = place.m;
    // The matrix lies in columns, so row 1 takes elements 1, 5, 9 and 13, the last being the shift
    // along y.
    for (int row = 0; row < 3; row++) instance.rows[row] = {m[row], m[row + 4], m[row + 8], m[row + 12]};
    instance.color = color;
    instance.glow = glow;
    return instance;
}

} // namespace engine
