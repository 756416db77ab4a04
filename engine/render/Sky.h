#pragma once

#include "engine/math/Mat4.h"
#include "engine/render/Shader.h"

#include <optional>

namespace engine {

struct Surroundings;

/// What is seen where nothing stands: the sky, with stars at night and a rainbow on some days.
class Sky {
public:
    /// To be called when all that is solid was drawn, so that it costs only where it is seen.
    void draw(const Mat4& viewProjection, Vec3 eye, Vec3 toSun, const Surroundings& surroundings, float time);

private:
    std::optional<Shader> shader_;
};

} // namespace engine
