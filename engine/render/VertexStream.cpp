/*
 * Keeps vertex lists and their indices in driver buffers and sends again just what has changed.
 * The first send() calls make(), which lays out one buffer for each list, so nothing needs the
 * driver before that. Every buffer remembers the bytes it was last sent, and draw() uses whatever
 * the last set() left.
 */
#include "engine/render/VertexStream.h"

#include <GLES3/gl3.h>

namespace engine {

VertexStream::VertexStream(std::vector<std::vector<Value>> layouts)
    : layouts_(std::move(layouts)) {}

void VertexStream::make() {
    array_ = {glGenVertexArrays, glDeleteVertexArrays};
    glBindVertexArray(array_);
    indices_ = {{glGenBuffers, glDeleteBuffers}};
    lists_.clear();
    // Counts on through all lists: {Float3, Float2} and {Bytes4} get the locations 0, 1 and 2.
    unsigned location = 0;
    for (const std::vector<Value>& layout : layouts_) {
        // Must be bound here, as glVertexAttribPointer ties the location to the buffer bound at
        // that moment.
        glBindBuffer(GL_ARRAY_BUFFER, lists_.emplace_back(Buffer{{glGenBuffers, glDeleteBuffers}}).handle);
        auto sizeOf = [](Value value) { return value == Value::Bytes4 ? 4 : 4 * int(value); };
        int stride = 0;
        for (Value value : layout) stride += sizeOf(value);
        size_t offset = 0;
        for (Value value : layout) {
            bool bytes = value == Value::Bytes4;
            glEnableVertexAttribArray(location);
            glVertexAttribPointer(location++, bytes ? 4 : int(value), bytes ? GL_UNSIGNED_BYTE : GL_FLOAT, bytes,
                                  stride, reinterpret_cast<const void*>(offset));
            offset += size_t(sizeOf(value));
        }
    }
}

void VertexStream::send(std::string_view indices, std::initializer_list<std::string_view> lists) {
    if (!array_) make();
    // The binding of the index buffer belongs to the vertex array, so this one must be bound
    // before indices are sent.
    glBindVertexArray(array_);
    send(GL_ELEMENT_ARRAY_BUFFER, indices_, indices);
    // Reads one list for every layout, so the caller must give at least that many.
    for (size_t i = 0; i < lists_.size(); i++) send(GL_ARRAY_BUFFER, lists_[i], lists.begin()[i]);
}

void VertexStream::send(unsigned place, Buffer& buffer, std::string_view data) {
    if (buffer.sent.starts_with(data)) return; // the indices of a few rectangles are the first ones of many
    buffer.sent = data;
    glBindBuffer(place, buffer.handle);
    glBufferData(place, GLsizeiptr(data.size()), data.data(), GL_STREAM_DRAW);
}

void VertexStream::draw(size_t first, size_t count) const {
    if (!array_ || !count) return;
    glBindVertexArray(array_);
    // The offset is in bytes, 4 for each index: first = 6 starts at byte 24.
    glDrawElements(GL_TRIANGLES, int(count), GL_UNSIGNED_INT, reinterpret_cast<const void*>(first * 4));
}

} // namespace engine
