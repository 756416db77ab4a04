#pragma once

#include "engine/render/MeshData.h"

namespace engine {

/// Fewer triangles between the same vertices, whose surface strays no further than `error` from the true one.
std::vector<uint32_t> simplify(const MeshData& mesh, float error);

} // namespace engine
