#include "engine/ui/Canvas.h"

#include "engine/device/Window.h"
#include "engine/ui/Graphic.h"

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
void Canvas::onEnable() { Graphic::changed(); }
void Canvas::onDisable() { Graphic::changed(); }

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
