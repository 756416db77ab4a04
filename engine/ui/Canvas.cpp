/*
 * Fits outermost canvases to the window and keeps the list of enabled ones. Each frame `fitWindow`
 * sets scale, size and position anew, so a resized window is followed. Canvases inside another
 * skip this and take their scale from the outermost one.
 */
#include "engine/ui/Canvas.h"

#include "engine/device/Window.h"
#include "engine/ui/Sheet.h"

#include <algorithm>

namespace engine {

COMPONENT(Canvas)

Canvas::Canvas()
    : sheet_(std::make_unique<Sheet>(*this)) {}
Canvas::~Canvas() = default;

void Canvas::setOrder(int order) {
    order_ = order;
    transform().stirred();
}

void Canvas::setMatchHeight(bool matchHeight) {
    matchHeight_ = matchHeight;
    fitWindow();
}

Ref<Canvas> Canvas::around() const {
    // The search starts one object higher, or the canvas could find itself.
    const Object* above = object().parentOrScene();
    return above ? above->findAbove<Canvas>() : nullptr;
}

float Canvas::scale() const {
    Ref<Canvas> canvas = around();
    return canvas ? canvas->scale() : transform().scale().x;
}

void Canvas::onCreate() {
    transform().setSheet();
    fitWindow();
}
void Canvas::onFrame() { fitWindow(); }
static std::vector<Ref<Canvas>> live;

void Canvas::onEnable() {
    live.push_back(this);
    stirAround();
}

void Canvas::onDisable() {
    std::erase(live, this);
    stirAround();
}

void Canvas::stirAround() {
    if (Object* above = object().parentOrScene()) above->transform().stirred();
}

std::vector<Ref<Canvas>> Canvas::tops() {
    std::vector<Ref<Canvas>> found;
    for (const Ref<Canvas>& canvas : live)
        if (canvas && !canvas->around()) found.push_back(canvas);
    // Stable, so that canvases of equal order stay in the order in which they were enabled.
    std::stable_sort(found.begin(), found.end(), [](auto& a, auto& b) { return a->order() < b->order(); });
    return found;
}

void Canvas::fitWindow() {
    if (around()) return;
    Vec2 pixels = hasWindow() ? window().size() : reference;
    // A window of 1080 x 2400 matched by width gets the scale 1080 / 720 = 1.5 and a size of 720 x
    // 1600 units.
    float scale = matchHeight_ ? pixels.y / reference.y : pixels.x / reference.x;
    Transform& place = transform();
    place.makeRect();
    place.setLocalScale(scale);
    place.setSize(pixels / scale);
    place.setPosition(pixels * 0.5f);
}

} // namespace engine
