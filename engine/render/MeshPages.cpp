/*
 * Keeps the vertices of many instances in shared buffers. take() hands out a seat, from those the
 * mesh has left or at the end of the last page, where the vertices first wait in memory; set()
 * stores the instance's values, and bind() uploads whatever is new before drawing. startFrame()
 * may drop all pages and begin a new edition, upon which MeshSeats::now() forgets the old seats.
 * It must therefore not run between taking seats and drawing them.
 */
#include "engine/render/MeshPages.h"

#include "engine/device/Window.h"
#include "engine/render/Mesh.h"

#include <GLES3/gl3.h>
#include <cstddef>
#include <cstring>

namespace engine {

bool MeshPage::hasRoomFor(const Mesh& mesh) const {
    return instanceCount_ < mostInstances && cornerCount_ + mesh.data().vertices.size() <= mostCorners;
}

std::pair<uint32_t, uint32_t> MeshPage::add(const Mesh& mesh) {
    // The counts include corners that still wait for upload, so a seat is final before the chip
    // has its vertices.
    const auto number = uint32_t(instanceCount_++), first = uint32_t(cornerCount_);
    if (added_.empty()) added_.reserve(mostCorners - first);
    for (const Vertex& vertex : mesh.data().vertices) added_.push_back({vertex, number});
    cornerCount_ += mesh.data().vertices.size();
    return {number, first};
}

void MeshPage::set(uint32_t number, const MeshInstance& instance) {
    // Leaving equal values alone spares bind() an upload for things that stand still.
    if (instances_[number] == instance) return;
    instances_[number] = instance;
    changed_ = true;
}

/// With what it holds.
void MeshPage::growTo(size_t room) {
    if (!array_) array_ = {glGenVertexArrays, glDeleteVertexArrays};
    GpuHandle larger(glGenBuffers, glDeleteBuffers);
    glBindVertexArray(array_);
    glBindBuffer(GL_ARRAY_BUFFER, larger);
    glBufferData(GL_ARRAY_BUFFER, GLsizeiptr(room * sizeof(Corner)), nullptr, GL_STATIC_DRAW);
    if (vertices_) {
        // No more than was written: the chip copies later than it is told, over what bind() writes behind that.
        const size_t written = cornerCount_ - added_.size();
        glBindBuffer(GL_COPY_READ_BUFFER, vertices_);
        glCopyBufferSubData(GL_COPY_READ_BUFFER, GL_ARRAY_BUFFER, 0, 0, GLsizeiptr(written * sizeof(Corner)));
    }
    // The move swaps the handles, so the old buffer is released at the end of this method, after
    // the copy was ordered.
    vertices_ = std::move(larger);
    room_ = room;
    // A vertex array remembers the buffer bound when an attribute was set, so all are set again
    // for the new one. Offsets within Vertex hold for Corner too, whose first member it is.
    auto value = [](unsigned location, int count, unsigned type, size_t offset) {
        glEnableVertexAttribArray(location);
        // Bytes reach the shader as fractions, from -1 to 1 or from 0 to 1.
        glVertexAttribPointer(location, count, type, type != GL_FLOAT, sizeof(Corner),
                              reinterpret_cast<const void*>(offset));
    };
    value(0, 3, GL_FLOAT, offsetof(Vertex, position));
    value(1, 4, GL_BYTE, offsetof(Vertex, normalAndSway));
    value(2, 4, GL_UNSIGNED_BYTE, offsetof(Vertex, colorAndGlow));
    value(3, 2, GL_FLOAT, offsetof(Vertex, uv));
    glEnableVertexAttribArray(4);
    // The instance number must stay an integer, hence the other call.
    glVertexAttribIPointer(4, 1, GL_UNSIGNED_INT, sizeof(Corner),
                           reinterpret_cast<const void*>(offsetof(Corner, number)));
}

void MeshPage::bind() {
    constexpr size_t step = mostCorners / 8;
    // Rounds up to steps of 8192 corners, so that not each new mesh copies the buffer: 10000
    // corners get room for 16384.
    if (cornerCount_ > room_) growTo((cornerCount_ + step - 1) / step * step);
    if (!uniforms_) uniforms_ = {glGenBuffers, glDeleteBuffers};
    glBindVertexArray(array_);
    if (!added_.empty()) {
        // The waiting corners are the last ones: with 1000 in all and 200 waiting, writing begins
        // at corner 800.
        const size_t bytes = added_.size() * sizeof(Corner), end = cornerCount_ * sizeof(Corner);
        glBindBuffer(GL_ARRAY_BUFFER, vertices_);
        // Nothing was ever drawn from there, so the chip need not be waited for.
        void* room = glMapBufferRange(GL_ARRAY_BUFFER, GLintptr(end - bytes), GLsizeiptr(bytes),
                                      GL_MAP_WRITE_BIT | GL_MAP_INVALIDATE_RANGE_BIT | GL_MAP_UNSYNCHRONIZED_BIT);
        std::memcpy(room, added_.data(), bytes);
        glUnmapBuffer(GL_ARRAY_BUFFER);
        added_ = {};
    }
    // Needed even when no instance changed, as another page may be bound; it also makes this the
    // buffer that the calls below fill.
    glBindBufferBase(GL_UNIFORM_BUFFER, 0, uniforms_);
    if (!std::exchange(changed_, false)) return;
    // Room for as many as the shader could read, though most pages have fewer.
    glBufferData(GL_UNIFORM_BUFFER, GLsizeiptr(instances_.size() * sizeof(MeshInstance)), nullptr, GL_STREAM_DRAW);
    glBufferSubData(GL_UNIFORM_BUFFER, 0, GLsizeiptr(instanceCount_ * sizeof(MeshInstance)), instances_.data());
}

std::vector<MeshSeat>& MeshSeats::now() {
    const unsigned current = meshPages().edition();
    // Seats of another edition point into pages that were dropped.
    if (std::exchange(edition, current) != current) all.clear();
    return all;
}

void MeshPages::startFrame() {
    constexpr size_t mostWaste = 12000;
    // Exactly 12000 wasted vertices are still borne. A new driver start always empties the pages,
    // since their buffers are gone.
    if (driverStart_ == driverStarts() && wasted_ <= mostWaste) return;
    driverStart_ = driverStarts();
    pages_.clear();
    wasted_ = 0;
    edition_++;
}

MeshSeat MeshPages::take(const Mesh& mesh) {
    // Such a seat already has this mesh's vertices in place, so the new instance only needs its
    // values set.
    if (std::vector<MeshSeat>& left = mesh.leftSeats.now(); !left.empty()) {
        const MeshSeat seat = left.back();
        left.pop_back();
        return seat;
    }
    // Only the last page is tried; room left in earlier ones stays unused until the next edition.
    // A new page may move the others, so keep no references to them across this call.
    if (pages_.empty() || !pages_.back().hasRoomFor(mesh)) pages_.emplace_back();
    const auto [number, firstVertex] = pages_.back().add(mesh);
    return {uint32_t(pages_.size() - 1), number, firstVertex};
}

MeshPages& meshPages() {
    static MeshPages& pages = *new MeshPages; // outlives the driver
    return pages;
}

} // namespace engine
