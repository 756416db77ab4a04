#pragma once

#include "engine/object/Object.h"
#include "engine/render/Material.h"
#include "engine/render/Mesh.h"

#include <span>

namespace engine {

/// Shows a mesh where its object is. Many with the same mesh are drawn at once.
class MeshRenderer : public Component {
public:
    FIELDS(MeshRenderer, mesh_, material_, castsShadow_)
    ~MeshRenderer() override { leaveSeats(); }

    const std::shared_ptr<const Mesh>& mesh() const { return mesh_; }
    void setMesh(std::shared_ptr<const Mesh> mesh);
    const Material& material() const { return material_; }
    void setMaterial(Material material);
    bool castsShadow() const { return castsShadow_; }
    void setCastsShadow(bool casts) { castsShadow_ = casts; }

    /// The box around it in the world; empty without a mesh.
    const Bounds& bounds() const;

protected:
    /// Brings what follows from the place of its object up to date.
    virtual void update() const;
    /// An instance for each time that the mesh is drawn.
    virtual std::span<const MeshInstance> instances() const { return {&instance_, 1}; }

    MeshInstance makeInstance(const Mat4& place, Color color, float glow) const;

    mutable Bounds bounds_;

    void onEnable() override;
    void onFieldsSet() override { changed_ = true; }

private:
    friend class Renderer;
    friend class MeshBatches;
    void leaveSeats();

    std::shared_ptr<const Mesh> mesh_;
    Material material_;
    bool castsShadow_ = true;
    bool listed_ = false; ///< the renderer knows it
    // What follows from the above and the place of its object
    mutable bool changed_ = true;
    mutable Mat4 place_;
    mutable MeshInstance instance_;
    mutable MeshSeats seats_; ///< of its instances, for the renderer
};

} // namespace engine
