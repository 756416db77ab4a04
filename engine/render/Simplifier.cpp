#include "engine/render/Simplifier.h"

#include <meshoptimizer.h>
#include <numeric>
#include <unordered_set>

namespace engine {

Simplifier::Simplifier(const MeshData& mesh)
    : mesh_(mesh) {
    std::vector<uint32_t> placeOf(mesh.vertices.size());
    meshopt_Stream positions{mesh.vertices.data(), sizeof(Vec3), sizeof(Vertex)};
    places_.resize(meshopt_generateVertexRemapMulti(placeOf.data(), mesh.indices.data(), mesh.indices.size(),
                                                    placeOf.size(), &positions, 1));
    vertices_.resize(places_.size());
    for (uint32_t index : mesh.indices) {
        corners_.push_back(placeOf[index]);
        places_[placeOf[index]] = mesh.vertices[index].position;
        vertices_[placeOf[index]] = index;
    }

    next_.resize(places_.size()), open_.resize(places_.size());
    std::iota(next_.begin(), next_.end(), 0);
    std::unordered_set<uint64_t> edges;
    eachEdge([&](uint32_t from, uint32_t to) {
        edges.insert(uint64_t(from) << 32 | to);
        next_[piece(from)] = piece(to);
    });
    eachEdge([&](uint32_t from, uint32_t to) {
        if (!edges.contains(uint64_t(to) << 32 | from)) open_[piece(from)] = true;
    });
}

template <class Visit> void Simplifier::eachEdge(Visit visit) const {
    for (size_t i = 0; i < corners_.size(); i += 3)
        for (size_t k = 0; k < 3; k++) visit(corners_[i + k], corners_[i + (k + 1) % 3]);
}

uint32_t Simplifier::piece(uint32_t place) {
    while (next_[place] != place) place = next_[place] = next_[next_[place]];
    return place;
}

static void append(std::vector<uint32_t>& to, const std::vector<uint32_t>& triangles, const Vec3* points, size_t count,
                   size_t stride, float error) {
    if (triangles.empty()) return;
    size_t start = to.size();
    to.resize(start + triangles.size());
    float size = meshopt_simplifyScale(&points->x, count, stride);
    to.resize(start + meshopt_simplify(&to[start], triangles.data(), triangles.size(), &points->x, count, stride, 0,
                                       error / size, 0, nullptr));
}

std::vector<uint32_t> Simplifier::simplify(float error, Edges edges) {
    bool soft = edges == Edges::Soft;
    const std::vector<uint32_t>& corners = soft ? corners_ : mesh_.indices;
    std::vector<uint32_t> bodies, skins, result;
    for (size_t i = 0; i < corners.size(); i += 3) {
        std::vector<uint32_t>& kind = open_[piece(corners_[i])] ? skins : bodies;
        kind.insert(kind.end(), &corners[i], &corners[i] + 3);
    }
    const Vec3* points = soft ? places_.data() : &mesh_.vertices[0].position;
    size_t count = soft ? places_.size() : mesh_.vertices.size(), stride = soft ? sizeof(Vec3) : sizeof(Vertex);
    append(result, bodies, points, count, stride, error);
    // Coarser ones would sink into the bodies that they lie on.
    append(result, skins, points, count, stride, std::min(error, soft ? 0.01f : 0.004f));
    if (soft)
        for (uint32_t& corner : result) corner = vertices_[corner];
    return result;
}

} // namespace engine
