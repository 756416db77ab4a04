/*
 * Makes a Bullet triangle mesh of what the MeshRenderer beside it shows. Bullet reads vertices and
 * indices in place, so the shape shares ownership of the mesh.
 */
#include "engine/physics/MeshCollider.h"

#include "engine/render/MeshRenderer.h"

#include <btBulletCollisionCommon.h>

namespace engine {

COMPONENT(MeshCollider)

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

// Triangles is the first base, so its arrays exist before Bullet builds its search tree from them,
// and outlive the Bullet shape.
struct MeshShape final : private Triangles, public btBvhTriangleMeshShape {
    explicit MeshShape(std::shared_ptr<const Mesh> mesh)
        : Triangles(std::move(mesh))
        , btBvhTriangleMeshShape(&parts, true) {}
};

} // namespace

std::unique_ptr<btCollisionShape> MeshCollider::makeShape() const {
    Ref<MeshRenderer> shown = get<MeshRenderer>();
    // Without triangles there is nothing to build a tree from; an empty shape is never hit.
    if (!shown || !shown->mesh() || shown->mesh()->data().indices.empty()) return std::make_unique<btEmptyShape>();
    return std::make_unique<MeshShape>(shown->mesh());
}

} // namespace engine
