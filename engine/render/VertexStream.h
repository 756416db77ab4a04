#pragma once

#include "engine/render/GpuHandle.h"

#include <cstddef>
#include <cstdint>
#include <span>
#include <vector>

namespace engine {

/// Vertices of any layout that change often, as screens and particles need them.
class VertexStream {
public:
    /// The values of a vertex, in order; shaders find them at `location` 0, 1 …
    enum class Value { Float = 1, Float2, Float3, Float4, Bytes4 }; ///< Bytes4 are 0 to 1 in the shader
    explicit VertexStream(std::vector<Value> layout);

    /// Replaces everything. The size of a V is that of the layout.
    template <class V> void set(std::span<const V> vertices, std::span<const uint32_t> indices) {
        set(vertices.data(), vertices.size_bytes(), indices);
    }
    /// Triangles, `count` indices from `first` on.
    void draw(size_t first, size_t count) const;

private:
    void set(const void* vertices, size_t bytes, std::span<const uint32_t> indices);
    void make();

    std::vector<Value> layout_;
    GpuHandle array_, vertices_, indices_;
};

} // namespace engine
