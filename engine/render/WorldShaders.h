#pragma once

#include "engine/fields/Name.h"
#include "engine/render/Shader.h"

#include <memory>
#include <unordered_map>

namespace engine {

class Material;

/// The shaders that draw meshes in the light of the world. All share one text, in which a surface may change what is
/// lit: its color, normal, glow, gloss and alpha.
class WorldShaders {
public:
    /// In use when this returns, with the material's own values set. `isNew` tells that it was not asked for before.
    const Shader& use(const Material& material);
    /// Draws only how far away things are.
    const Shader& depth();

private:
    std::unordered_map<Name, std::unique_ptr<Shader>> plain_, textured_;
    std::unique_ptr<Shader> depth_;
};

} // namespace engine
