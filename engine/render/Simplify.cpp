/*
 * Sorts the triangles of a mesh into closed bodies and open skins, and simplifies the two lists
 * apart, since skins bear less error. Pieces joins all vertices that edges link and calls a piece
 * open when one of its edges lacks a partner. The result holds bodies first, then skins, as
 * indices into the mesh's own vertices.
 */
#include "engine/render/Simplify.h"

#include <meshoptimizer.h>
#include <unordered_set>

namespace engine {

namespace {

/// Which of its triangles are part of a closed body, and which of an open skin.
class Pieces {
public:
    // Only the first sizeof(Vec3) bytes of a Vertex are compared, so its position must come first.
    // Otherwise seams in normals or colours would count as holes.
    explicit Pieces(const MeshData& mesh)
        : corners_(mesh.indices.size())
        , next_(mesh.vertices.size())
        , open_(mesh.vertices.size()) {
        // Vertices at the same place count as one.
        meshopt_generateShadowIndexBuffer(corners_.data(), mesh.indices.data(), corners_.size(), mesh.vertices.data(),
                                          next_.size(), sizeof(Vec3), sizeof(Vertex));
        for (uint32_t i = 0; i < next_.size(); i++) next_[i] = i;
        std::unordered_set<uint64_t> edges;
        eachEdge([&](uint32_t from, uint32_t to) {
            edges.insert(uint64_t(from) << 32 | to);
            next_[piece(from)] = piece(to);
        });
        // Neighbours with the same winding run along their edge in opposite ways: 3 to 7 needs 7
        // to 3. This waits until all edges are known and all pieces joined, as the mark sits at a
        // piece's final head.
        eachEdge([&](uint32_t from, uint32_t to) {
            if (!edges.contains(uint64_t(to) << 32 | from)) open_[piece(from)] = true;
        });
    }
    bool isOpen(size_t index) { return open_[piece(corners_[index])]; }

private:
    template <class Visit> void eachEdge(Visit visit) {
        for (size_t i = 0; i < corners_.size(); i += 3)
            for (size_t k = 0; k < 3; k++) visit(corners_[i + k], corners_[i + (k + 1) % 3]);
    }
    /// One vertex stands for each piece.
    uint32_t piece(uint32_t vertex) {
        while (next_[vertex] != vertex) vertex = next_[vertex] = next_[next_[vertex]];
        return vertex;
    }

    std::vector<uint32_t> corners_, next_;
    std::vector<bool> open_;
};

void append(std::vector<uint32_t>& to, const MeshData& mesh, const std::vector<uint32_t>& triangles, float error) {
    if (triangles.empty()) return;
    const float* points = &mesh.vertices[0].position.x;
    size_t start = to.size(), count = mesh.vertices.size();
    to.resize(start + triangles.size());
    // meshoptimizer wants the error as a share of the mesh's size: 0.1 at size 5 becomes 0.02.
    float size = meshopt_simplifyScale(points, count, sizeof(Vertex));
    to.resize(start + meshopt_simplify(&to[start], triangles.data(), triangles.size(), points, count, sizeof(Vertex), 0,
                                       error / size, 0, nullptr));
}

} // namespace

std::vector<uint32_t> simplify(const MeshData& mesh, float error) {
    std::vector<uint32_t> bodies, skins, result;
    Pieces pieces(mesh);
    for (size_t i = 0; i < mesh.indices.size(); i += 3) {
        // One corner is enough to ask, as edges join all three into one piece.
        std::vector<uint32_t>& kind = pieces.isOpen(i) ? skins : bodies;
        kind.insert(kind.end(), &mesh.indices[i], &mesh.indices[i] + 3);
    }
    append(result, mesh, bodies, error);
    append(result, mesh, skins, std::min(error, 0.004f)); // or they would sink into the bodies that they lie on
    return result;
}

} // namespace engine
