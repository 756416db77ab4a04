#include "engine/render/VertexStream.h"

#include <GLES3/gl3.h>

namespace engine {

VertexStream::VertexStream(std::vector<Value> layout)
    : layout_(std::move(layout)) {}

void VertexStream::make() {
    array_ = {glGenVertexArrays, glDeleteVertexArrays};
    vertices_ = {glGenBuffers, glDeleteBuffers};
    indices_ = {glGenBuffers, glDeleteBuffers};
    glBindVertexArray(array_);
    glBindBuffer(GL_ARRAY_BUFFER, vertices_);
    glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, indices_);
    auto sizeOf = [](Value value) { return value == Value::Bytes4 ? 4 : 4 * int(value); };
    int stride = 0;
    for (Value value : layout_) stride += sizeOf(value);
    size_t offset = 0;
    for (unsigned i = 0; i < layout_.size(); i++) {
        bool bytes = layout_[i] == Value::Bytes4;
        glEnableVertexAttribArray(i);
        glVertexAttribPointer(i, bytes ? 4 : int(layout_[i]), bytes ? GL_UNSIGNED_BYTE : GL_FLOAT, bytes, stride,
                              reinterpret_cast<const void*>(offset));
        offset += size_t(sizeOf(layout_[i]));
    }
}

void VertexStream::set(const void* vertices, size_t bytes, std::span<const uint32_t> indices) {
    if (!array_) make();
    glBindVertexArray(array_);
    glBindBuffer(GL_ARRAY_BUFFER, vertices_);
    glBufferData(GL_ARRAY_BUFFER, GLsizeiptr(bytes), vertices, GL_STREAM_DRAW);
    glBufferData(GL_ELEMENT_ARRAY_BUFFER, GLsizeiptr(indices.size_bytes()), indices.data(), GL_STREAM_DRAW);
}

void VertexStream::draw(size_t first, size_t count) const {
    if (!array_ || !count) return;
    glBindVertexArray(array_);
    glDrawElements(GL_TRIANGLES, int(count), GL_UNSIGNED_INT, reinterpret_cast<const void*>(first * 4));
}

} // namespace engine
