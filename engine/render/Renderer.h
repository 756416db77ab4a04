#pragma once

#include "engine/render/BillboardBatches.h"
#include "engine/render/Lamps.h"
#include "engine/render/MeshBatches.h"
#include "engine/render/Sky.h"
#include "engine/render/SunShadow.h"
#include "engine/render/Surroundings.h"
#include "engine/render/WorldShaders.h"

namespace engine {

class Camera;
class Footprint;
class Light;

/// Draws the world: what the running cameras see of the running mesh renderers.
class Renderer {
public:
    Surroundings surroundings;
    Ref<Footprint> footprint; ///< the one that is painted

    /// Every camera after the other, into the window or its own target.
    void draw();

    /// The one that shows the world in the window, none when there is no such.
    Ref<Camera> camera() const;

    // Components join when they start to run.
    void add(MeshRenderer& mesh);
    void add(Camera& camera);
    void remove(Camera& camera);
    void add(Light& light);
    void remove(Light& light);
    void add(Billboard& billboard);
    void remove(Billboard& billboard);

private:
    void draw(const Camera& camera);
    const Light* sunFor(const Camera& camera) const;
    void drawShadow(const Camera& camera, const Light& sun, Vec3 toSun);

    std::vector<Ref<MeshRenderer>> meshes_;
    std::vector<Ref<Camera>> cameras_;
    std::vector<Ref<Light>> lights_;
    std::vector<Ref<Billboard>> billboards_;
    WorldShaders shaders_;
    MeshBatches casters_, solid_, clear_;
    BillboardBatches billboardBatches_;
    SunShadow sunShadow_;
    Sky sky_;
    Lamps lamps_;
};

Renderer& renderer();

} // namespace engine
