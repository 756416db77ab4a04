#pragma once

#include "engine/render/GpuHandle.h"

#include <cstddef>
#include <cstdint>
#include <initializer_list>
#include <span>
#include <string>
#include <string_view>
#include <vector>

namespace engine {

/// Vertices of any layout that change often, as screens and particles need them. The driver is sent only those lists
/// that it hasn't got: values that often change alone, as places do, are best kept in a list of their own.
class VertexStream {
public:
    /// The values of a vertex, in order; shaders find them at `location` 0, 1 …
    enum class Value { Float = 1, Float2, Float3, Float4, Bytes4 }; ///< Bytes4 are 0 to 1 in the shader
    /// Those of each list.
    explicit VertexStream(std::vector<std::vector<Value>> layouts);

    /// Replaces everything. What a list holds has the size of its layout.
    template <class... List> void set(std::span<const uint32_t> indices, const List&... lists) {
        send(bytesOf(indices), {bytesOf(lists)...});
    }
    /// Triangles, `count` indices from `first` on.
    void draw(size_t first, size_t count) const;

private:
    struct Buffer {
        GpuHandle handle;
        std::string sent; ///< what the driver has
    };
    template <class List> static std::string_view bytesOf(const List& list) {
        return {reinterpret_cast<const char*>(std::data(list)), std::size(list) * sizeof(*std::data(list))};
    }
    void make();
    void send(std::string_view indices, std::initializer_list<std::string_view> lists);
    static void send(unsigned place, Buffer& buffer, std::string_view data);

    std::vector<std::vector<Value>> layouts_;
    GpuHandle array_;
    Buffer indices_;
    std::vector<Buffer> lists_;
};

} // namespace engine
