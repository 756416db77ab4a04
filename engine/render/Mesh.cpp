#include "engine/render/Mesh.h"

#include "engine/render/Simplifier.h"
#include "engine/time/Clocks.h"

#include <GLES3/gl3.h>
#include <cstddef>
#include <string_view>
#include <unordered_map>
#include <utility>

namespace engine {

namespace {

template <class Index> void uploadIndices(const std::vector<Index>& indices) {
    glBufferData(GL_ELEMENT_ARRAY_BUFFER, GLsizeiptr(indices.size() * sizeof(Index)), indices.data(), GL_STATIC_DRAW);
}

/// Once a frame, so that a new island in sight doesn't hold the picture up.
bool hasTimeToSimplify() {
    static int lastFrame = -1;
    return std::exchange(lastFrame, clocks().frame()) != clocks().frame();
}

} // namespace

Mesh::Mesh(MeshData data)
    : data_(std::move(data))
    , bounds_(data_.bounds()) {}

std::shared_ptr<const Mesh> Mesh::shared(MeshData data) {
    static std::unordered_map<size_t, std::weak_ptr<const Mesh>> known;
    const std::string_view bytes(reinterpret_cast<const char*>(data.vertices.data()),
                                 data.vertices.size() * sizeof(Vertex));
    std::weak_ptr<const Mesh>& last = known[std::hash<std::string_view>()(bytes)];
    if (auto mesh = last.lock(); mesh && mesh->data() == data) return mesh;
    auto mesh = std::make_shared<const Mesh>(std::move(data));
    last = mesh;
    return mesh;
}

/// Two bytes do for all but the largest meshes.
bool Mesh::hasShortIndices() const { return data_.vertices.size() < 0x10000; }

void Mesh::setIndices(const std::vector<uint32_t>& indices) const {
    hasShortIndices() ? uploadIndices(std::vector<uint16_t>(indices.begin(), indices.end())) : uploadIndices(indices);
}

/// All levels, one after the other. They share the vertices.
std::vector<uint32_t> Mesh::makeLevels() const {
    std::vector<uint32_t> all = data_.indices;
    Simplifier simplifier(data_);
    for (float error : {0.011f, 0.02f, 0.03f, 0.06f}) {
        auto edges = error < 0.03f ? Simplifier::Edges::Sharp : Simplifier::Edges::Soft;
        std::vector<uint32_t> fewer = simplifier.simplify(error, edges);
        if (fewer.size() > levels_.back().count * 3 / 4) continue;
        levels_.push_back({all.size(), fewer.size(), error});
        all.insert(all.end(), fewer.begin(), fewer.end());
    }
    return all;
}

void Mesh::upload() const {
    array_ = {glGenVertexArrays, glDeleteVertexArrays};
    vertices_ = {glGenBuffers, glDeleteBuffers};
    indices_ = {glGenBuffers, glDeleteBuffers};
    glBindVertexArray(array_);
    glBindBuffer(GL_ARRAY_BUFFER, vertices_);
    glBufferData(GL_ARRAY_BUFFER, GLsizeiptr(data_.vertices.size() * sizeof(Vertex)), data_.vertices.data(),
                 GL_STATIC_DRAW);
    glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, indices_);
    setIndices(data_.indices);
    levels_ = {{0, data_.indices.size(), 0}};
    hasAllLevels_ = length(bounds_.size()) > 11; // islands are few, and would lose their painted paths

    auto value = [](unsigned location, int count, unsigned type, size_t offset) {
        glEnableVertexAttribArray(location);
        glVertexAttribPointer(location, count, type, type != GL_FLOAT, sizeof(Vertex),
                              reinterpret_cast<const void*>(offset));
    };
    value(0, 3, GL_FLOAT, offsetof(Vertex, position));
    value(1, 4, GL_BYTE, offsetof(Vertex, normalAndSway));
    value(2, 4, GL_UNSIGNED_BYTE, offsetof(Vertex, colorAndGlow));
    value(3, 2, GL_FLOAT, offsetof(Vertex, uv));
}

void Mesh::bind() const {
    if (!array_) upload();
    glBindVertexArray(array_);
}

int Mesh::levelFor(float error) const {
    if (!array_) upload();
    if (!hasAllLevels_ && hasTimeToSimplify()) {
        hasAllLevels_ = true;
        bind();
        setIndices(makeLevels());
    }
    size_t level = levels_.size();
    while (level-- > 1)
        if (levels_[level].error <= error) return int(level);
    return 0;
}

void Mesh::draw(int level, int instances) const {
    auto [first, count, error] = levels_[size_t(level)];
    const bool isShort = hasShortIndices();
    glDrawElementsInstanced(GL_TRIANGLES, int(count), isShort ? GL_UNSIGNED_SHORT : GL_UNSIGNED_INT,
                            reinterpret_cast<const void*>(first * (isShort ? 2 : 4)), instances);
}

} // namespace engine
