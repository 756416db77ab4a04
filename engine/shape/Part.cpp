/*
 * Gathers the surfaces of a template into one mesh. While the template is read, each call of melt
 * adds a piece with its own vertices and with indices that count from 0. onFieldsSet then joins
 * the pieces, hands the mesh to the renderer on the same object and leaves the list empty, so
 * surfaces have to be melted before it runs. Where faces meet at a sharp edge, a point is split
 * into several vertices, one for each distinct normal.
 */
#include "engine/shape/Part.h"

#include "engine/render/MeshRenderer.h"
#include "engine/shape/Solid.h"

#include <numeric>
#include <span>

namespace engine {

COMPONENT(Part)

Part& Part::around(Object& object) {
    // The search starts at the object itself, so the nearest part wins. Without one, the topmost
    // ancestor gets a new part, and so the loop ends in a return.
    for (Object* at = &object;; at = at->parentOrScene()) {
        if (Ref<Part> part = at->get<Part>()) return *part;
        if (!at->parentOrScene()) return at->add<Part>();
    }
}

namespace {

/// For each point of a solid, the corners of triangles that lie on it.
class CornersByPoint {
public:
    explicit CornersByPoint(const Solid& solid)
        : first_(solid.points.size() + 1)
        , corners_(solid.triangles.size()) {
        // A counting sort: the sums give the end of each point's range, and filling from behind
        // moves each end down to its start. For the triangles 0 1 2 and 0 2 3 the sums are 2, 3,
        // 5, 6, 6 and the starts 0, 2, 3, 5, 6, so point 2 owns places 3 and 4, which hold corners
        // 2 and 4.
        for (int point : solid.triangles) first_[size_t(point)]++;
        std::partial_sum(first_.begin(), first_.end(), first_.begin());
        for (size_t corner = corners_.size(); corner-- > 0;)
            corners_[--first_[size_t(solid.triangles[corner])]] = uint32_t(corner);
    }
    std::span<const uint32_t> at(size_t point) const {
        return {corners_.data() + first_[point], corners_.data() + first_[point + 1]};
    }

private:
    std::vector<uint32_t> first_, corners_;
};

struct Face {
    Vec3 normal; ///< large ones weigh more
    float size;
};

std::vector<Face> facesOf(const Solid& solid) {
    std::vector<Face> faces(solid.triangles.size() / 3);
    for (size_t i = 0; i < faces.size(); i++) {
        auto corner = [&](size_t k) { return solid.points[size_t(solid.triangles[3 * i + k])]; };
        // The length of this product is twice the area, which is the weight in smoothNormal.
        const Vec3 normal = cross(corner(1) - corner(0), corner(2) - corner(0));
        faces[i] = {normal, length(normal)};
    }
    return faces;
}

/// Edges of less than 50 degrees are smoothed.
Vec3 smoothNormal(const std::vector<Face>& faces, uint32_t corner, std::span<const uint32_t> around) {
    // The cosine of 50 degrees. Multiplying it by both sizes spares a division, which a triangle
    // without area could not stand.
    constexpr float crease = 0.6428f;
    const Face& own = faces[corner / 3];
    Vec3 sum;
    for (uint32_t other : around)
        if (const Face& face = faces[other / 3]; dot(own.normal, face.normal) >= crease * own.size * face.size)
            sum += face.normal;
    return sum / std::max(length(sum), 1e-20f);
}

} // namespace

void Part::melt(const Solid& solid, bool flat, const std::function<Look(size_t)>& lookAt) {
    // Flat surfaces get zero normals, so each used point yields one vertex and no faces are
    // needed.
    const std::vector<Face> faces = flat ? std::vector<Face>() : facesOf(solid);
    const CornersByPoint corners(solid);
    MeshData& piece = pieces_.emplace_back();
    piece.vertices.reserve(solid.points.size());
    piece.indices.resize(solid.triangles.size());
    std::vector<Vec3> normals; // of the vertices of one point
    for (size_t point = 0; point < solid.points.size(); point++) {
        const Look look = lookAt(point);
        const size_t first = piece.vertices.size();
        normals.clear();
        for (uint32_t corner : corners.at(point)) {
            const Vec3 normal = flat ? Vec3{} : smoothNormal(faces, corner, corners.at(point));
            auto known = std::ranges::find_if(normals, [&](Vec3 n) { return dot(n - normal, n - normal) < 1e-4f; });
            // If no normal matched, this is already the index of the vertex added below. It has to
            // be taken before push_back, which may invalidate `known`.
            piece.indices[corner] = uint32_t(first + size_t(known - normals.begin()));
            if (known != normals.end()) continue;
            normals.push_back(normal);
            piece.vertices.emplace_back(solid.points[point], normal, look.color, look.uv, look.glow, look.sway);
        }
    }
}

static MeshData joined(const std::vector<MeshData>& pieces) {
    size_t vertices = 0, indices = 0;
    for (const MeshData& piece : pieces) vertices += piece.vertices.size(), indices += piece.indices.size();
    MeshData all;
    all.vertices.reserve(vertices);
    all.indices.reserve(indices);
    for (const MeshData& piece : pieces) {
        // Indices are shifted by the vertices of earlier pieces, so they go in before this piece's
        // own vertices.
        for (uint32_t index : piece.indices) all.indices.push_back(uint32_t(all.vertices.size()) + index);
        all.vertices.insert(all.vertices.end(), piece.vertices.begin(), piece.vertices.end());
    }
    return all;
}

void Part::onFieldsSet() {
    if (pieces_.empty()) return; // a copy: its renderer came along
    Ref<MeshRenderer> renderer = get<MeshRenderer>();
    if (!renderer) renderer = &object().add<MeshRenderer>();
    renderer->setMesh(Mesh::shared(joined(std::exchange(pieces_, {}))));
}

} // namespace engine
