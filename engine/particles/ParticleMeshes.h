#pragma once

#include "engine/render/MeshRenderer.h"

namespace engine {

/// Draws the particles of the emitter beside it in the world, all at once.
class ParticleMeshes : public MeshRenderer {
public:
    FIELDS(ParticleMeshes)

protected:
    void onCreate() override;
    void onLateFrame() override;
    void update() const override {}
    std::span<const MeshInstance> instances() const override { return instances_; }

private:
    std::vector<MeshInstance> instances_;
};

} // namespace engine
