#pragma once

#include "engine/render/BillboardBatches.h"
#include "engine/render/Lamps.h"
#include "engine/render/MeshBatches.h"
#include "engine/render/Quality.h"
#include "engine/render/Sky.h"
#include "engine/render/SunShadow.h"
#include "engine/render/Surroundings.h"
#include "engine/render/WorldShaders.h"
#include "engine/render/effects/PictureFinish.h"

namespace engine {

class Camera;
class Footprint;
class Light;
class PostEffect;

/// Draws the world: what the running cameras see of the running mesh renderers.
class Renderer {
public:
    Surroundings surroundings;
    Quality quality;
    Ref<Footprint> footprint; ///< the one that is painted

    /// Seconds after which the time of shaders begins anew, as they count with few digits. All that moves by whole
    /// hundredths of a radian a second is then where it began, so that nobody sees it.
    static constexpr double roundOfTime = 200 * double(pi);

    /// Every camera after the other, into the window or its own target.
    void draw();
    /// These meshes alone, running or not, in place of all that it knew.
    void drawAlone(const Camera& camera, Light& sun, std::vector<Ref<MeshRenderer>> meshes);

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
    void add(PostEffect& effect);
    void remove(PostEffect& effect);

private:
    /// What follows from a camera for the length of its picture.
    struct View;

    void draw(const Camera& camera);
    void drawWorld(const View& view);
    void collect(const View& view, LayerMask outlined);
    void drawShadows(const View& view);
    void drawOutlined(const View& view);
    void setPlaces(const Shader& shader, const Mat4& viewProjection, float time) const;
    void prepare(const View& view, const Material& material);
    const Light* sunFor(const Camera& camera) const;

    std::vector<Ref<MeshRenderer>> meshes_;
    std::vector<Ref<Camera>> cameras_;
    std::vector<Ref<Light>> lights_;
    std::vector<Ref<Billboard>> billboards_;
    std::vector<Ref<PostEffect>> effects_;

    // What the camera sees that is drawn now
    MeshBatches solid_, clear_, shading_, outlined_;
    struct Caster {
        const MeshRenderer* mesh;
        float detail; ///< that is seen of it
    };
    std::vector<Caster> casters_;
    Bounds casterBounds_;

    WorldShaders shaders_;
    BillboardBatches billboardBatches_;
    SunShadow sunShadow_;
    Sky sky_;
    Lamps lamps_;
    PictureFinish finish_;
};

Renderer& renderer();

} // namespace engine
