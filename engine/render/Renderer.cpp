#include "engine/render/Renderer.h"

#include "engine/device/Window.h"
#include "engine/math/Frustum.h"
#include "engine/render/Billboard.h"
#include "engine/render/Camera.h"
#include "engine/render/Footprint.h"
#include "engine/render/Light.h"
#include "engine/time/Clocks.h"

#include <GLES3/gl3.h>

namespace engine {

Renderer& renderer() {
    static Renderer& renderer = *new Renderer; // outlives every other static
    return renderer;
}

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

Ref<Camera> Renderer::camera() const {
    Ref<Camera> first;
    for (const Ref<Camera>& camera : cameras_)
        if (!camera->target() && (!first || camera->order < first->order)) first = camera;
    return first;
}

void Renderer::draw() {
    if (!hasWindow()) return;
    std::erase_if(meshes_, [](const Ref<MeshRenderer>& mesh) {
        if (mesh && mesh->running()) return false;
        if (mesh) mesh->listed_ = false;
        return true;
    });
    std::vector<Ref<Camera>> cameras = cameras_;
    std::stable_sort(cameras.begin(), cameras.end(), [](auto& a, auto& b) { return a->order < b->order; });
    for (const Ref<Camera>& camera : cameras) draw(*camera);
}

static Vec3 linear(Color color) {
    color = color.linear();
    return {color.r, color.g, color.b};
}

const Light* Renderer::sunFor(const Camera& camera) const {
    for (const Ref<Light>& light : lights_)
        if (light->kind == LightKind::Sun && camera.layers & layerBit(light->object().layer())) return light.get();
    return nullptr;
}

void Renderer::draw(const Camera& camera) {
    Mat4 view = camera.view(), viewProjection = camera.projection() * view;
    const float time = float(std::fmod(clocks().engine(), 3600));
    Frustum frustum(viewProjection);
    std::vector<const MeshRenderer*> solid, clear, casters;
    Bounds casterBounds;
    for (const Ref<MeshRenderer>& mesh : meshes_) {
        const Bounds& bounds = mesh->bounds();
        if (bounds.empty() || !(camera.layers & layerBit(mesh->object().layer()))) continue;
        if (mesh->castsShadow()) {
            casters.push_back(mesh.get());
            casterBounds.add(bounds);
        }
        if (frustum.touches(bounds)) (mesh->material().color.a < 1 ? clear : solid).push_back(mesh.get());
    }
    MeshBatches::sort(solid);
    std::stable_sort(clear.begin(), clear.end(), [&](auto* a, auto* b) {
        return view.point(a->bounds().center()).z > view.point(b->bounds().center()).z;
    });

    glEnable(GL_DEPTH_TEST);
    glEnable(GL_CULL_FACE);
    glFrontFace(GL_CW); // as the world is left-handed
    const Light* sun = sunFor(camera);
    Vec3 toSun = sun ? -sun->transform().forward() : Vec3{0, 1, 0};
    float shadows = sun && !casters.empty() ? sun->shadows : 0;
    if (shadows > 0) {
        sunShadow_.fit(-toSun, viewProjection, casterBounds, surroundings.waterLevel, 2048);
        Frustum lit(sunShadow_.matrix());
        std::erase_if(casters, [&](auto* mesh) { return !lit.touches(mesh->bounds()); });
        MeshBatches::sort(casters);
        casters_.set(casters);
        sunShadow_.bind();
        const Shader& depth = shaders_.depth();
        depth.set("viewProjection", sunShadow_.matrix());
        depth.set("wind", surroundings.wind);
        depth.set("time", time);
        casters_.draw([](const Material&) {});
    }

    if (camera.target())
        camera.target()->bind();
    else
        RenderTarget::bindWindow();
    Color background = camera.background.value_or(Color());
    glClearColor(background.r, background.g, background.b, background.a);
    glClear(GL_COLOR_BUFFER_BIT | GL_DEPTH_BUFFER_BIT);

    lamps_.choose(lights_, camera, frustum, surroundings.glowing());
    auto prepare = [&](const Material& material) {
        const Shader& shader = shaders_.use(material);
        shader.set("viewProjection", viewProjection);
        shader.set("toShadow", sunShadow_.toTexture());
        shader.set("wind", surroundings.wind);
        shader.set("time", time);
        shader.set("eye", camera.transform().position());
        shader.set("toSun", toSun);
        shader.set("sunLight", sun ? linear(sun->color) * sun->intensity : Vec3{});
        shader.set("skyLight", linear(camera.ambient.value_or(surroundings.skyLight)));
        shader.set("groundLight", linear(camera.ambient.value_or(surroundings.groundLight)));
        shader.set("shallowWater", linear(surroundings.shallowWater));
        shader.set("deepWater", linear(surroundings.deepWater));
        shader.set("glowing", surroundings.glowing());
        lamps_.apply(shader);
        shader.set("fogColor", surroundings.fogColor.withAlpha(surroundings.fog && !camera.background));
        shader.set("fogReach", Vec2{surroundings.fogStart, surroundings.fogEnd});
        shader.set("shadow", Vec3{shadows, 1.f / 2048, sunShadow_.texel()});
        if (shadows > 0) shader.set("sunShadow", sunShadow_.texture());
        shader.set("footprint", footprint ? footprint->color.linear() : transparent);
        if (!footprint) return;
        shader.set("toFootprint", footprint->fromWorld());
        shader.set("footprintSize", footprint->size);
    };
    solid_.set(solid);
    solid_.draw(prepare);
    if (!camera.background) sky_.draw(viewProjection, camera.transform().position(), surroundings, time);
    glEnable(GL_BLEND);
    glBlendFuncSeparate(GL_SRC_ALPHA, GL_ONE_MINUS_SRC_ALPHA, GL_ONE, GL_ONE_MINUS_SRC_ALPHA);
    glDepthMask(false);
    clear_.set(clear);
    clear_.draw(prepare);
    glDepthMask(true);
    glDisable(GL_BLEND);
    glDisable(GL_CULL_FACE);
    for (const Ref<Billboard>& billboard : billboards_)
        if (camera.layers & layerBit(billboard->object().layer())) billboard->addTo(billboardBatches_);
    billboardBatches_.draw(view, camera.projection(), surroundings, surroundings.fog && !camera.background);
    glDisable(GL_DEPTH_TEST);
}

} // namespace engine
