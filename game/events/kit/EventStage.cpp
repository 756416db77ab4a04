#include "game/events/kit/EventStage.h"

#include "engine/render/Camera.h"
#include "engine/ui/CameraView.h"

COMPONENT(EventStage)

void EventStage::onEnable() {
    if (!scene) return;
    _stage = &scene->make();
    _stage->transform().setPosition({0, -400, 0});
    get<CameraView>()->camera = _stage->find<Camera>();
}

void EventStage::onDisable() {
    if (_stage) _stage->destroyNow();
}

Vec2 EventStage::Seen(Vec3 place) const {
    const Camera& camera = *get<CameraView>()->camera;
    Vec3 pixel = camera.toScreen(_stage->transform().toWorld(place));
    return (Vec2(pixel.x, pixel.y) / camera.pixels() - Vec2(0.5f, 0.5f)) * transform().size();
}
