#include "engine/ui/Canvas.h"

#include "engine/device/Window.h"
#include "engine/ui/Graphic.h"

#include <algorithm>

namespace engine {

COMPONENT(Canvas)

void Canvas::setOrder(int order) {
    order_ = order;
    Graphic::changed();
}

void Canvas::setMatchHeight(bool matchHeight) {
    matchHeight_ = matchHeight;
    fitWindow();
}

float Canvas::scale() const { return transform().scale().x; }

void Canvas::onCreate() { fitWindow(); }
void Canvas::onFrame() { fitWindow(); }
static std::vector<Ref<Canvas>> live;

void Canvas::onEnable() {
    live.push_back(this);
    Graphic::changed();
}

void Canvas::onDisable() {
    std::erase(live, this);
    Graphic::changed();
}

std::vector<Ref<Canvas>> Canvas::tops() {
    std::vector<Ref<Canvas>> found;
    for (const Ref<Canvas>& canvas : live) {
        const Object* above = canvas ? canvas->object().parentOrScene() : nullptr;
        if (above && !above->findAbove<Canvas>()) found.push_back(canvas);
    }
    std::stable_sort(found.begin(), found.end(), [](auto& a, auto& b) { return a->order() < b->order(); });
    return found;
}

void Canvas::fitWindow() {
    Object* above = object().parentOrScene();
    if (above && above->findAbove<Canvas>()) return;
    Vec2 pixels = hasWindow() ? window().size() : reference;
    float scale = matchHeight_ ? pixels.y / reference.y : pixels.x / reference.x;
    Transform& place = transform();
    place.makeRect();
    place.setLocalScale(scale);
    place.setSize(pixels / scale);
    place.setPosition(pixels * 0.5f);
}

} // namespace engine
