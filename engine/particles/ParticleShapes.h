#pragma once

#include "engine/render/MeshRenderer.h"

namespace engine {

/// Draws the particles of the emitter beside it as copies of a template's shapes, all at once.
class ParticleShapes : public MeshRenderer {
public:
    FIELDS(ParticleShapes)

protected:
    void onCreate() override;
    void onLateFrame() override;
    void update() const override {}
    std::span<const MeshInstance> instances() const override { return instances_; }

private:
    Mat4 drawn_; ///< how the shapes stand in their template
    std::vector<MeshInstance> instances_;
};

} // namespace engine
