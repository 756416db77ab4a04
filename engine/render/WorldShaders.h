#pragma once

#include "engine/fields/Name.h"
#include "engine/render/Shader.h"

#include <array>
#include <optional>
#include <unordered_map>

namespace engine {

class Material;

/// The shaders that draw meshes in the light of the world. All share one text, in which a surface may change what is
/// lit: its color, normal, glow and alpha. What a picture does without is left out of them.
class WorldShaders {
public:
    struct Needs {
        bool shadows, footprint, toneMapping;
    };
    /// In use when this returns, with the material's own values set.
    const Shader& use(const Material& material, Needs needs);
    /// Draws only how far away things are.
    const Shader& depth();
    /// Draws the normals of surfaces.
    const Shader& shapes();

private:
    std::unordered_map<Name, std::array<std::optional<Shader>, 32>> lit_;
    std::optional<Shader> depth_, shapes_;
};

} // namespace engine
