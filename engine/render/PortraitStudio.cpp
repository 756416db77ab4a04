/*
 * Photographs models off screen for use as sprites. A sprite gets a texture with a function that
 * finds the studio and the model and calls take. That sets up a detached stage with a sun and a
 * camera, fits the camera to the model's vertices, and draws with a renderer of its own. The
 * result lies in one shared film that the next portrait overwrites, so it has to be used or copied
 * before then.
 */
#include "engine/render/PortraitStudio.h"

#include "engine/content/Content.h"
#include "engine/motion/Puppet.h"
#include "engine/render/Camera.h"
#include "engine/render/Light.h"
#include "engine/render/Renderer.h"
#include "engine/render/Sprite.h"
#include "engine/template/Template.h"

namespace engine {

COMPONENT(PortraitStudio)

std::shared_ptr<const Sprite> PortraitStudio::sprite(std::string_view atlas, std::string_view model) {
    std::string studio = "portraits/" + std::string(atlas), name(model);
    // For "deco" and "bench" there must be a templates/portraits/deco.xml, and a bench.xml to be
    // found below templates.
    if (!content().has("templates/" + studio + ".xml") || !content().findBelow("templates", name + ".xml"))
        return nullptr;
    int pixels = Asset<Template>::find(studio)->prototype().get<PortraitStudio>()->pixels;
    // The function may run long after this call, so it holds strings of its own rather than the
    // views that were passed in.
    auto texture = std::make_shared<Texture>(pixels, pixels, [studio, name, pixels] {
        auto lights = Asset<Template>::find(studio), sitter = Asset<Template>::find(name);
        // The texture halves it, which smooths the edges.
        return lights->prototype().get<PortraitStudio>()->take(sitter->prototype(), 2 * pixels);
    });
    return std::make_shared<Sprite>(Sprite{texture, {{0, 0}, {1, 1}}, {80, 80}});
}

// The object itself isn't asked whether it is shown, so a hidden model can have its portrait
// taken. A hidden child leaves out its whole branch.
static void collectShown(const Object& object, std::vector<Ref<MeshRenderer>>& meshes) {
    if (auto mesh = object.get<MeshRenderer>(); mesh && mesh->mesh() && !mesh->bounds().empty()) meshes.push_back(mesh);
    for (const Object* child : object.children())
        if (child->shown()) collectShown(*child, meshes);
}

/// Of each corner: the box around a whole mesh would leave a round thing small. What is seen through, as a beam of
/// light, may reach out of the picture.
static Bounds seenBounds(const std::vector<Ref<MeshRenderer>>& meshes, const Mat4& view) {
    Bounds seen;
    for (const Ref<MeshRenderer>& mesh : meshes) {
        if (mesh->material().color.a < 1) continue;
        Mat4 toView = view * mesh->transform().matrix();
        for (const Vertex& corner : mesh->mesh()->data().vertices) seen.add(toView.point(corner.position));
    }
    return seen;
}

/// For all portraits of a frame: a screen may need many at once, and drivers take their time to free one.
static std::shared_ptr<RenderTarget>& film() {
    static auto& film = *new std::shared_ptr<RenderTarget>; // outlives the driver
    return film;
}
void PortraitStudio::endFrame() { film() = nullptr; }

// Poses a copy made under the stage, so the model stays as it is and the copy goes when the stage
// is destroyed. The puppet must learn the copy before it can pose it.
static const Object& posed(const Object& model, const Clip& clip, Object& stage) {
    Object& copy = model.copy(&stage);
    Puppet puppet;
    puppet.learn(copy, clip);
    const ClipMoment beginning{&clip, 0};
    puppet.pose({&beginning, 1}, 0);
    return copy;
}

std::shared_ptr<const RenderTarget> PortraitStudio::take(const Object& model, int pixels) const {
    Object& stage = Object::makeDetached("studio");
    std::vector<Ref<MeshRenderer>> meshes;
    collectShown(clip ? posed(model, *clip, stage) : model, meshes);
    Quat turn = transform().rotation() * Quat::euler(view);
    // The vertices are measured along the camera's axes, so the box's x and y are the width and
    // height in the picture and z is the depth.
    Bounds seen = seenBounds(meshes, Mat4::pose({}, turn, {1, 1, 1}).inverse());
    // Also empty when all that is shown is see-through, as those meshes don't count for the box.
    if (seen.empty()) {
        stage.destroyNow();
        return nullptr;
    }

    auto& light = Object::makeDetached("sun", &stage).add<Light>();
    light.transform().setRotation(transform().rotation() * Quat::euler(sun));
    light.color = sunColor;
    light.shadows = 0;

    auto& camera = Object::makeDetached("camera", &stage).add<Camera>();
    // The distance doesn't change the size in an orthographic picture, it only makes room in
    // depth. With a diagonal of 2 the camera stands 8 away and sees from 4 to 16, while a centred
    // model reaches from 7 to 9.
    float away = 4 * length(seen.size());
    camera.transform().setPose(turn * ((frame > 0 ? Vec3() : seen.center()) - Vec3{0, 0, away}), turn);
    camera.orthographic = true;
    // The margin is a share of the finished picture, hence the division: a model 1.88 high with a
    // margin of 0.03 gets a height of 1.88 / 0.94 = 2, which leaves 0.06 on each side.
    camera.height = frame > 0 ? frame : std::max(seen.size().x, seen.size().y) / (1 - 2 * margin);
    camera.near = away / 2;
    camera.far = away * 2;
    camera.layers = allLayers;
    camera.background = transparent;
    camera.smoothing = false;
    if (!film() || film()->width() != pixels) film() = std::make_shared<RenderTarget>(pixels, pixels);
    camera.setTarget(film());

    static Renderer& apart = *new Renderer; // knows nothing of the world's weather and lamps
    apart.surroundings = surroundings;
    apart.drawAlone(camera, light, std::move(meshes));
    // This acts on the framebuffer that is bound. With a target, no smoothing and no effects the
    // renderer draws straight into the film, so it is still the one.
    film()->dropDepth();
    stage.destroyNow();
    return film();
}

} // namespace engine
