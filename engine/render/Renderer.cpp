/*
 * Draws what the cameras see, one camera after the other. Components enter themselves in lists;
 * for each camera, collect sorts the meshes into batches, the shadow map is drawn from the
 * casters, and then come solid things, the sky, see-through things and billboards. A plain camera
 * draws straight to its target or the window, others into a picture that finish_ completes.
 * Batches, lamps and shadow map are shared by the cameras and refilled for each, so they hold only
 * for the camera being drawn.
 */
#include "engine/render/Renderer.h"

#include "engine/device/Window.h"
#include "engine/math/Frustum.h"
#include "engine/render/Billboard.h"
#include "engine/render/Camera.h"
#include "engine/render/Footprint.h"
#include "engine/render/Light.h"
#include "engine/render/effects/PictureLook.h"
#include "engine/render/effects/PostEffect.h"
#include "engine/time/Clocks.h"

#include <GLES3/gl3.h>

namespace engine {

Renderer& renderer() {
    static Renderer& renderer = *new Renderer; // outlives every other static
    return renderer;
}

// The flag keeps a mesh from being listed twice. Meshes have no remove: draw drops those that no
// longer run and resets the flag, without which they could not come back.
void Renderer::add(MeshRenderer& mesh) {
    if (mesh.listed_) return;
    mesh.listed_ = true;
    meshes_.push_back(&mesh);
}

void Renderer::add(Camera& camera) { cameras_.push_back(&camera); }
void Renderer::remove(Camera& camera) { std::erase(cameras_, &camera); }
void Renderer::add(Light& light) { lights_.push_back(&light); }
void Renderer::remove(Light& light) { std::erase(lights_, &light); }
void Renderer::add(Billboard& billboard) { billboards_.push_back(&billboard); }
void Renderer::remove(Billboard& billboard) { std::erase(billboards_, &billboard); }

// The camera for the window with the lowest order; among equals the one listed first, and none if
// all have targets. Covered cameras count too.
Ref<Camera> Renderer::camera() const {
    Ref<Camera> first;
    for (const Ref<Camera>& camera : cameras_)
        if (!camera->target() && (!first || camera->order < first->order)) first = camera;
    return first;
}

void Renderer::add(PostEffect& effect) { effects_.push_back(&effect); }
void Renderer::remove(PostEffect& effect) { std::erase(effects_, &effect); }

void Renderer::draw() {
    if (!hasWindow()) return;
    std::erase_if(meshes_, [](const Ref<MeshRenderer>& mesh) {
        if (mesh && mesh->running()) return false;
        if (mesh) mesh->listed_ = false;
        return true;
    });
    // Later cameras draw over earlier ones in the window. The sort is stable, so those of equal
    // order don't change places from frame to frame.
    std::stable_sort(cameras_.begin(), cameras_.end(), [](auto& a, auto& b) { return a->order < b->order; });
    meshPages().startFrame();
    // Asking for the id later could bind another framebuffer in the middle of a camera's picture.
    for (const Ref<Billboard>& billboard : billboards_) // pictures that must be drawn themselves, before all others
        if (billboard->sprite && billboard->sprite->texture) billboard->sprite->texture->id();
    RenderTarget::emptyWindow();
    for (const Ref<Camera>& camera : cameras_)
        if (!camera->covered) draw(*camera);
    finish_.endFrame();
}

// Replaces the lists instead of adding to them, so nothing of an earlier call is drawn. It may be
// called amid other drawing, and solid things count on blending being off.
void Renderer::drawAlone(const Camera& camera, Light& sun, std::vector<Ref<MeshRenderer>> meshes) {
    meshes_ = std::move(meshes);
    lights_ = {&sun};
    glDisable(GL_BLEND);
    draw(camera);
}

// Members are initialised in the order they stand in: the frustum needs viewProjection, which
// needs the two matrices before it. Without a sun, light directions count from straight above.
struct Renderer::View {
    const Camera& camera;
    const Light* sun;
    Mat4 view = camera.view(), projection = camera.projection(), viewProjection = projection * view;
    Frustum frustum{viewProjection};
    Vec3 eye = camera.transform().position();
    Vec3 toSun = sun ? -sun->transform().forward() : Vec3{0, 1, 0};
    // Wrapped while still a double: at 100000 seconds a float moves in steps of 1/128 second, and
    // motion in the shaders would stutter.
    float time = float(std::fmod(clocks().engine(), roundOfTime));
    float shadows = sun ? sun->shadows : 0;
};

static Vec3 linear(Color color) {
    color = color.linear();
    return {color.r, color.g, color.b};
}

// The first listed sun on a layer that the camera sees, or null, which View copes with.
const Light* Renderer::sunFor(const Camera& camera) const {
    for (const Ref<Light>& light : lights_)
        if (light->kind == LightKind::Sun && camera.layers & layerBit(light->object().layer())) return light.get();
    return nullptr;
}

void Renderer::draw(const Camera& camera) {
    View view{camera, sunFor(camera)};
    PictureLook look;
    if (camera.effects)
        for (const Ref<PostEffect>& effect : effects_) effect->addTo(look);
    collect(view, look.outlined);
    // Zero skips the shadow pass and also makes prepare choose shaders without shadows, so an old
    // shadow map isn't read.
    if (casters_.empty() || quality.shadowTexels == 0) view.shadows = 0;

    glEnable(GL_DEPTH_TEST);
    glDepthFunc(GL_LEQUAL); // the sky lies at the far end
    glFrontFace(GL_CW);     // as the world is left-handed
    // Has to come before the target is bound, as it binds the shadow map to draw into.
    if (view.shadows > 0) drawShadows(view);

    const RenderTarget* target = camera.target().get();
    float scale = target ? 1 : quality.pixels;
    // A window camera with a see-through background must be laid over what earlier cameras drew,
    // which clearing the window directly would wipe out.
    bool overOthers = !target && camera.background && camera.background->a < 1;
    if (scale == 1 && !camera.smoothing && !overOthers && look.isPlain()) {
        target ? target->bind() : RenderTarget::bindWindow();
        drawWorld(view);
        glDisable(GL_DEPTH_TEST);
        return;
    }
    Vec2 size = camera.pixels() * scale;
    // Without fog its range starts at the far plane, beyond all that is seen: 100 to 200 for a far
    // plane at 100.
    const Vec2 fog = surroundings.fog && !camera.background ? Vec2{surroundings.fogStart, surroundings.fogEnd}
                                                            : Vec2{camera.far, camera.far * 2};
    PictureFinish::Source source{int(size.x), int(size.y), camera.near, camera.far, fog, camera.smoothing, overOthers};
    const RenderTarget& world = finish_.world(source);
    world.bind();
    drawWorld(view);
    // Must happen while the world is still bound. Only a look with focus needs the depth
    // afterwards.
    if (look.focus <= 0) world.dropDepth();
    if (look.outlined) {
        finish_.outlined(source).bind();
        drawOutlined(view);
    }
    glDisable(GL_DEPTH_TEST);
    finish_.draw(source, look, target);
}

void Renderer::collect(const View& view, LayerMask outlined) {
    solid_.clear(), clear_.clear(), outlined_.clear(), casters_.clear();
    casterBounds_ = {};
    const Camera& camera = view.camera;
    float pixels = camera.pixels().y;
    for (const Ref<MeshRenderer>& mesh : meshes_) {
        const Bounds& bounds = mesh->bounds();
        LayerMask layer = layerBit(mesh->object().layer());
        if (bounds.empty() || !(camera.layers & layer)) continue;
        // Turns the allowed error from pixels into world units, at the nearest point of the box.
        // If one unit there takes 0.02 of a picture 1000 pixels high, that is 20 pixels, and an
        // allowance of 1.2 pixels becomes 0.06 units.
        float detail = quality.unseen / (pixels * camera.shareOfPicture(bounds.nearest(view.eye), 1));
        // Comes before the frustum test, since a thing out of sight can still throw its shadow
        // into the picture.
        if (mesh->castsShadow()) {
            casters_.push_back({mesh.get(), detail});
            casterBounds_.add(bounds);
        }
        if (!view.frustum.touches(bounds)) continue;
        // Gives 1 when the diagonal of the mesh's own box is above 10 and 0 otherwise: 8 x 8 x 2
        // has about 11.5 and gets 1. The object's scale doesn't count.
        const float order = length(mesh->mesh()->bounds().size()) > 10; // islands lie behind what stands on them
        // See-through meshes are ordered by the depth of their centres, negated: 20 away gives -20
        // and 5 away gives -5, so that the farther one sorts first for blending. They leave here
        // and so get no outline.
        if (mesh->material().color.a < 1) {
            clear_.add(*mesh, -view.view.point(bounds.center()).z, detail);
            continue;
        }
        solid_.add(*mesh, order, detail);
        if (outlined & layer) outlined_.add(*mesh, order, detail);
    }
}

void Renderer::drawShadows(const View& view) {
    const float ground = std::min(surroundings.waterLevel, casterBounds_.min.y);
    sunShadow_.fit(-view.toSun, view.camera.transform().forward(), view.viewProjection, casterBounds_, ground,
                   quality.shadowTexels);
    // With the sun towards (0.6, 0.8, 0) this is (-0.75, -1, 0): from a top 4 above the ground,
    // the shadow reaches 3 sideways. The lower limit of 0.05 keeps a sun at the horizon from
    // making it endless. Casters whose box, swept along this, misses the view are left out.
    const Vec3 fall = -view.toSun / std::max(view.toSun.y, 0.05f); // of a shadow, for each unit down
    shading_.clear();
    for (auto [mesh, detail] : casters_)
        if (view.frustum.touches(mesh->bounds(), fall * (mesh->bounds().max.y - ground)))
            // Not finer than it is seen, or it would shade itself where the two differ.
            shading_.add(*mesh, 0, std::max(detail, sunShadow_.texel()));
    sunShadow_.bind();
    setPlaces(shaders_.depth(), sunShadow_.matrix(), view.time);
    // One shader serves all casters, so there is nothing to prepare for a material.
    shading_.draw([](const Material&) {});
}

/// What decides where a mesh is seen.
void Renderer::setPlaces(const Shader& shader, const Mat4& viewProjection, float time) const {
    shader.set("viewProjection", viewProjection);
    shader.set("wind", surroundings.wind);
    shader.set("time", time);
}

/// The shader for a material, with all that it must know.
void Renderer::prepare(const View& view, const Material& material) {
    const Camera& camera = view.camera;
    // The flags choose the shader's variant and must agree with the conditions below, under which
    // the shadow and footprint values are set.
    const Shader& shader = shaders_.use(material, {view.shadows > 0, footprint != nullptr, quality.toneMapping});
    setPlaces(shader, view.viewProjection, view.time);
    shader.set("eye", view.eye);
    shader.set("toSun", view.toSun);
    shader.set("sunLight", view.sun ? linear(view.sun->color) * view.sun->intensity : Vec3{});
    // A camera's own ambient light replaces that of both sky and ground, which makes it even from
    // all sides.
    shader.set("skyLight", linear(camera.ambient.value_or(surroundings.skyLight)));
    shader.set("groundLight", linear(camera.ambient.value_or(surroundings.groundLight)));
    shader.set("glowing", surroundings.glowing());
    // The alpha is a switch: 1 with fog, 0 without it or when the camera has a background of its
    // own.
    shader.set("fogColor", surroundings.fogColor.withAlpha(surroundings.fog && !camera.background));
    shader.set("fogReach", Vec2{surroundings.fogStart, surroundings.fogEnd});
    shader.set("shallowWater", linear(surroundings.shallowWater));
    shader.set("deepWater", linear(surroundings.deepWater));
    lamps_.apply(shader);
    if (view.shadows > 0) {
        shader.set("toShadow", sunShadow_.toTexture());
        shader.set("shadow", Vec2{view.shadows, sunShadow_.texel()});
        shader.set("sunShadow", sunShadow_.texture());
    }
    if (footprint) {
        shader.set("footprint", footprint->color.linear());
        shader.set("toFootprint", footprint->fromWorld());
        shader.set("footprintSize", footprint->size);
    }
}

void Renderer::drawWorld(const View& view) {
    const Camera& camera = view.camera;
    // Before any drawing, since prepare hands the chosen lamps to each shader. With its own
    // ambient light a camera gets them at 1, whatever the night is.
    lamps_.choose(lights_, camera, view.frustum, camera.ambient ? 1 : surroundings.night);
    auto prepare = [&](const Material& material) { this->prepare(view, material); };
    Color background = camera.background.value_or(transparent);
    // The colour is multiplied by its alpha, as blending leaves it in the picture: half
    // transparent red clears to (0.5, 0, 0, 0.5).
    glClearColor(background.r * background.a, background.g * background.a, background.b * background.a, background.a);
    glClear(GL_COLOR_BUFFER_BIT | GL_DEPTH_BUFFER_BIT);

    glEnable(GL_CULL_FACE);
    solid_.draw(prepare);
    glDisable(GL_CULL_FACE);
    // After the solid things, so that the depth test spares the sky wherever they cover it.
    if (!camera.background) sky_.draw(view.viewProjection, view.eye, view.toSun, surroundings, view.time);

    glEnable(GL_BLEND);
    // Alpha has its own factors so that it adds up as coverage: 0.5 over an empty background stays
    // 0.5, where the colour's factors would make it 0.25.
    glBlendFuncSeparate(GL_SRC_ALPHA, GL_ONE_MINUS_SRC_ALPHA, GL_ONE, GL_ONE_MINUS_SRC_ALPHA);
    // See-through things are still hidden by solid ones but leave no depth, so they don't cut
    // holes into each other.
    glDepthMask(false);
    glEnable(GL_CULL_FACE);
    clear_.draw(prepare);
    // Clearing obeys this mask too; left off, the next clear would keep the old depth.
    glDepthMask(true);
    glDisable(GL_BLEND);
    glDisable(GL_CULL_FACE);
    for (const Ref<Billboard>& billboard : billboards_)
        if (camera.layers & layerBit(billboard->object().layer())) billboard->addTo(billboardBatches_);
    billboardBatches_.draw(view.view, view.projection, surroundings, surroundings.fog && !camera.background);
}

// Starts from an empty depth buffer, so a mesh gives its whole shape here even where something
// solid hides it in the world.
void Renderer::drawOutlined(const View& view) {
    glClearColor(0, 0, 0, 0);
    glClear(GL_COLOR_BUFFER_BIT | GL_DEPTH_BUFFER_BIT);
    setPlaces(shaders_.shapes(), view.viewProjection, view.time);
    outlined_.draw([](const Material&) {});
}

} // namespace engine
