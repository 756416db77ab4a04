#include "engine/render/Simplifier.h"

#include <meshoptimizer.h>
#include <numeric>

namespace engine {

Simplifier::Simplifier(const MeshData& mesh)
    : mesh_(mesh) {
    std::vector<uint32_t> placeOf;
    for (const Vertex& vertex : mesh.vertices) {
        const auto index = uint32_t(placeOf.size());
        if (index == 0 || vertex.position != mesh.vertices[index - 1].position) firstAt_.push_back(index);
        placeOf.push_back(uint32_t(firstAt_.size() - 1));
    }
    const size_t places = firstAt_.size();
    firstAt_.push_back(uint32_t(mesh.vertices.size()));

    // Of the places of a piece one stands for all, to which the others lead.
    std::vector<uint32_t> next(places);
    std::iota(next.begin(), next.end(), 0);
    auto headOf = [&](uint32_t vertex) {
        uint32_t place = placeOf[vertex];
        while (next[place] != place) place = next[place] = next[next[place]];
        return place;
    };
    for (size_t i = 0; i < mesh.indices.size(); i += 3)
        for (size_t k : {1, 2}) next[headOf(mesh.indices[i + k])] = headOf(mesh.indices[i]);

    constexpr uint32_t unknown = ~0u;
    std::vector<uint32_t> pieceOf(places, unknown), pointOf(places, unknown);
    for (uint32_t vertex : mesh.indices) {
        uint32_t &index = pieceOf[headOf(vertex)], &point = pointOf[placeOf[vertex]];
        if (index == unknown) {
            index = uint32_t(pieces_.size());
            pieces_.emplace_back();
        }
        Piece& piece = pieces_[index];
        if (point == unknown) {
            point = uint32_t(piece.points.size());
            piece.points.push_back(mesh.vertices[vertex].position);
            piece.places.push_back(placeOf[vertex]);
        }
        piece.corners.push_back(point);
    }
    for (Piece& piece : pieces_) swell(piece);
}

/// The eye sees light, colours and what a surface makes of its uv sooner than shape. So all count as shape: the piece
/// is simplified as if it were swollen, and more so where it is brighter.
void Simplifier::swell(Piece& piece) const {
    std::vector<Vec3> normals(piece.points.size());
    Vec3 sum;
    float area = 0, volume = 0;
    for (size_t i = 0; i < piece.corners.size(); i += 3) {
        const uint32_t* corners = &piece.corners[i];
        auto side = [&](size_t k) { return piece.points[corners[k]] - piece.points[corners[0]]; };
        const Vec3 normal = cross(side(1), side(2));
        for (size_t k = 0; k < 3; k++) normals[corners[k]] += normal;
        sum += normal;
        area += length(normal);
        volume += dot(piece.points[corners[0]] - piece.points[0], normal);
    }
    const bool isSkin = length(sum) > 0.01f * area;
    const float thickness = 2 * volume / (3 * area);
    const float swelling = isSkin ? 0.12f : std::clamp(2 * thickness, 0.05f, 0.12f); // the hole of a ring stays open
    // A skin would sink into what it lies on: a small one, as on a face, at once.
    const bool isSmall = area < 1;
    piece.mostError = !isSkin ? 1 : isSmall ? 0 : 0.02f;
    auto look = [&](size_t point) {
        const Vertex& vertex = mesh_.vertices[firstAt_[piece.places[point]]];
        const uint8_t* color = vertex.colorAndGlow;
        return float(color[0] + color[1] - color[2]) * 0.002f + vertex.uv.x;
    };
    const float usualLook = look(0);
    for (size_t i = 0; i < piece.points.size(); i++) {
        float height = swelling + look(i) - usualLook;
        if (isSkin) // ground needs corners everywhere, as lamps light those
            height += 0.05f * std::sin(2 * piece.points[i].x) * std::sin(2 * piece.points[i].z);
        piece.points[i] += normals[i] / std::max(length(normals[i]), 1e-20f) * height;
    }
}

/// The one whose light suits a triangle best.
uint32_t Simplifier::vertexAt(uint32_t place, Vec3 normal) const {
    uint32_t best = firstAt_[place];
    for (uint32_t vertex = best + 1; vertex < firstAt_[place + 1]; vertex++)
        if (dot(mesh_.vertices[vertex].normal(), normal) > dot(mesh_.vertices[best].normal(), normal)) best = vertex;
    return best;
}

std::vector<uint32_t> Simplifier::simplify(float error) {
    std::vector<uint32_t> result;
    for (Piece& piece : pieces_) {
        const float* points = &piece.points[0].x;
        const size_t count = piece.points.size(), stride = sizeof(Vec3);
        std::vector<uint32_t>& corners = piece.corners;
        if (error <= piece.mostError && !corners.empty())
            corners.resize(meshopt_simplify(corners.data(), corners.data(), corners.size(), points, count, stride, 0,
                                            error / meshopt_simplifyScale(points, count, stride), 0, nullptr));
        for (size_t i = 0; i < corners.size(); i += 3) {
            auto place = [&](size_t k) { return piece.places[corners[i + k]]; };
            auto point = [&](size_t k) { return mesh_.vertices[firstAt_[place(k)]].position; };
            const Vec3 normal = cross(point(1) - point(0), point(2) - point(0));
            for (size_t k = 0; k < 3; k++) result.push_back(vertexAt(place(k), normal));
        }
    }
    return result;
}

} // namespace engine
