/*
 * Makes the scene when the element is enabled, refits its camera to the element's shape in each
 * late frame, and destroys it on disable, so Seen and Act work on what stands there in between.
 */
#include "game/events/kit/EventStage.h"

#include "engine/math/Numbers.h"
#include "engine/motion/Clip.h"
#include "engine/motion/ClipPlayer.h"
#include "engine/render/Camera.h"
#include "engine/ui/CameraView.h"

#include <cmath>

COMPONENT(EventStage)

void EventStage::onEnable() {
    if (!scene) return;
    _stage = &scene->make();
    // While one page follows another there are two, and neither camera sees the other's.
    constexpr float apart = 200;
    static int last = 0;
    // Successive stages stand at x 200, 400, 0 and then 200 again.
    last = (last + 1) % 3;
    _stage->transform().setPosition({apart * float(last), -400, 0});
    get<CameraView>()->camera = _stage->find<Camera>();
    _view = get<CameraView>()->camera->fieldOfView;
}

void EventStage::onLateFrame() {
    Vec2 size = transform().size();
    float tallness = std::max(size.y / size.x / usual, 1.0f);
    // An element of 720 by 1600 has a tallness of 1.25. The tangent of the half angle grows by
    // that, so 60 degrees become about 71.6, and the width seen stays the same.
    get<CameraView>()->camera->fieldOfView = 2 * std::atan(tallness * std::tan(_view / 2 * degrees)) / degrees;
}

void EventStage::onDisable() {
    if (_stage) _stage->destroyNow();
}

Vec2 EventStage::Seen(Vec3 place) const {
    const Camera& camera = *get<CameraView>()->camera;
    Vec3 pixel = camera.toScreen(_stage->transform().toWorld(place));
    return (Vec2(pixel.x, pixel.y) / camera.pixels() - Vec2(0.5f, 0.5f)) * transform().size();
}

void EventStage::Act(std::string_view clip) const {
    if (_stage) _stage->find("host")->get<ClipPlayer>()->play(Asset<Clip>::find(clip));
}
