#pragma once

#include "engine/math/Frustum.h"
#include "engine/object/Ref.h"

#include <vector>

namespace engine {

class Camera;
class Light;
class Shader;

/// Those lamps that light most of a camera's picture. They do so at the corners of triangles, which costs little.
class Lamps {
public:
    /// `strength` is how brightly they all shine.
    void choose(const std::vector<Ref<Light>>& lights, const Camera& camera, const Frustum& frustum, float strength);
    void apply(const Shader& shader) const;

private:
    std::vector<std::pair<float, const Light*>> seen_; ///< by the size of what they light in the picture
    std::vector<Vec4> places_, colors_;                ///< with 1 / range
};

} // namespace engine
