#include "engine/render/Mesh.h"

#include "engine/app/MainThread.h"
#include "engine/render/Simplifier.h"
#include "engine/time/Clocks.h"

#include <GLES3/gl3.h>
#include <cstddef>
#include <string_view>
#include <unordered_map>
#include <utility>

namespace engine {

template <class Index> static void uploadIndices(const std::vector<Index>& indices) {
    glBufferData(GL_ELEMENT_ARRAY_BUFFER, GLsizeiptr(indices.size() * sizeof(Index)), indices.data(), GL_STATIC_DRAW);
}

Mesh::Mesh(MeshData data)
    : data_(std::move(data))
    , bounds_(data_.bounds())
    , levels_{{0, data_.indices}} {}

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

std::vector<Mesh::Level> Mesh::makeLevels() const {
    std::vector<Level> levels{{0, data_.indices}};
    Simplifier simplifier(data_);
    for (float error : {0.008f, 0.012f, 0.017f, 0.024f, 0.034f, 0.05f, 0.07f, 0.1f, 0.14f}) {
        std::vector<uint32_t> fewer = simplifier.simplify(error);
        if (fewer.size() < levels.back().indices.size() * 7 / 8) levels.push_back({error, std::move(fewer)});
    }
    return levels;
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
    std::vector<uint32_t> indices; // all levels, one after the other. They share the vertices.
    for (const Level& level : levels_) indices.insert(indices.end(), level.indices.begin(), level.indices.end());
    hasShortIndices() ? uploadIndices(std::vector<uint16_t>(indices.begin(), indices.end())) : uploadIndices(indices);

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
    if (std::exchange(wantsLevels_, false)) {
        auto take = [mesh = shared_from_this()](std::vector<Level> levels) {
            mesh->levels_ = std::move(levels);
            mesh->array_ = {};
        };
        if (clocks().played()) // its pictures show at once what a player sees after a moment
            take(makeLevels());
        else
            besideMainThread([take, this]() mutable { // the mesh must end on the main thread
                onMainThread([take = std::move(take), levels = makeLevels()] { take(levels); });
            });
    }
    size_t level = levels_.size();
    while (level-- > 1)
        if (levels_[level].error <= error) return int(level);
    return 0;
}

void Mesh::draw(int level, int instances) const {
    size_t first = 0;
    for (int i = 0; i < level; i++) first += levels_[size_t(i)].indices.size();
    const bool isShort = hasShortIndices();
    glDrawElementsInstanced(GL_TRIANGLES, int(levels_[size_t(level)].indices.size()),
                            isShort ? GL_UNSIGNED_SHORT : GL_UNSIGNED_INT,
                            reinterpret_cast<const void*>(first * (isShort ? 2 : 4)), instances);
}

} // namespace engine
