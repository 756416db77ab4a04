#include "engine/physics/MeshCollider.h"

#include <btBulletCollisionCommon.h>

namespace engine {

COMPONENT(MeshCollider)

void MeshCollider::setMesh(std::shared_ptr<const Mesh> mesh) {
    mesh_ = std::move(mesh);
    reshape();
}

namespace {

/// The mesh where it is, as Bullet reads it.
struct Triangles {
    explicit Triangles(std::shared_ptr<const Mesh> from)
        : mesh(std::move(from)) {
        const MeshData& data = mesh->data();
        btIndexedMesh part;
        part.m_numTriangles = int(data.indices.size() / 3);
        part.m_triangleIndexBase = reinterpret_cast<const unsigned char*>(data.indices.data());
        part.m_triangleIndexStride = 3 * sizeof(uint32_t);
        part.m_numVertices = int(data.vertices.size());
        part.m_vertexBase = reinterpret_cast<const unsigned char*>(&data.vertices.data()->position);
        part.m_vertexStride = sizeof(Vertex);
        parts.addIndexedMesh(part);
    }
    std::shared_ptr<const Mesh> mesh;
    btTriangleIndexVertexArray parts;
};

struct MeshShape final : private Triangles, public btBvhTriangleMeshShape {
    explicit MeshShape(std::shared_ptr<const Mesh> mesh)
        : Triangles(std::move(mesh))
        , btBvhTriangleMeshShape(&parts, true) {}
};

} // namespace

std::unique_ptr<btCollisionShape> MeshCollider::makeShape() const {
    if (!mesh_ || mesh_->data().indices.empty()) return std::make_unique<btEmptyShape>();
    return std::make_unique<MeshShape>(mesh_);
}

} // namespace engine
