#pragma once

#include "engine/render/MeshData.h"

namespace engine {

/// Finds fewer triangles between the vertices of a mesh that look the same from afar. Each of its pieces, as the eyes
/// of an animal, is simplified by itself and keeps its shape, however small it is.
class Simplifier {
public:
    explicit Simplifier(const MeshData& mesh);

    /// Three indices each. Their surface strays no further than `error` from the true one, which must grow from call to
    /// call: each goes on where the last one ended.
    std::vector<uint32_t> simplify(float error);

private:
    /// Triangles that hang together.
    struct Piece {
        std::vector<Vec3> points;
        std::vector<uint32_t> places, corners;
        float mostError = 0;
    };
    void swell(Piece& piece) const;
    uint32_t vertexAt(uint32_t place, Vec3 normal) const;

    const MeshData& mesh_;
    std::vector<uint32_t> firstAt_; ///< vertex at each place; those of one place follow each other
    std::vector<Piece> pieces_;
};

} // namespace engine
