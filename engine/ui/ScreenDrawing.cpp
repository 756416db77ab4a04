#include "engine/ui/ScreenDrawing.h"

#include "engine/device/Window.h"
#include "engine/object/Cast.h"
#include "engine/object/Guard.h"
#include "engine/render/RenderTarget.h"
#include "engine/text/Fonts.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Layout.h"
#include "engine/ui/Mask.h"

namespace engine {

ScreenDrawing& screenDrawing() {
    static ScreenDrawing& drawing = *new ScreenDrawing; // outlives every other static
    return drawing;
}

void ScreenDrawing::frame() {
    if (!hasWindow()) return;
    std::array<uint64_t, 4> changes{Transform::rectChanges(), Graphic::changes(), uint64_t(fonts().changes()),
                                    driverStarts()};
    if (painted_ != changes) {
        paintAll();
        if (!painter_.finish()) paintAll();
        painter_.finish();
        painter_.prepareTextures();
        painted_ = changes;
    }
    RenderTarget::bindWindow();
    painter_.draw(window().size());
}

void ScreenDrawing::paintAll() {
    painter_.clear();
    for (const Ref<Canvas>& canvas : Canvas::tops()) paint(canvas->object(), {canvas->scale()});
}

/// Of what stands in a layout. Marks and shadows may reach a little beyond their element.
bool ScreenDrawing::mayBeSeen(const Transform& place) const {
    constexpr float reach = 50;
    Area area = place.screenArea();
    return painter_.sees({area.min - Vec2{reach, reach}, area.size + Vec2{reach, reach} * 2});
}

void ScreenDrawing::paint(const Object& object, Around around) {
    if (!object.active()) return;
    const Transform& place = object.transform();
    if (around.arranged && !mayBeSeen(place)) return;

    const Graphic* graphic = nullptr;
    const Mask* mask = nullptr;
    around.arranged = false;
    for (Component* component : object.components()) {
        if (auto* canvas = castTo<Canvas>(component)) {
            if (!canvas->enabled()) return;
            around.order += canvas->order();
        }
        if (!component->enabled()) continue;
        if (auto* group = castTo<CanvasGroup>(component)) around.alpha *= group->alpha();
        if (auto* own = castTo<Graphic>(component)) graphic = own;
        if (auto* own = castTo<Mask>(component)) mask = own;
        if (castTo<Layout>(component)) around.arranged = true;
    }
    if (around.alpha <= 0) return;

    int order = painter_.setOrder(around.order);
    int cut = mask ? painter_.cutOutside(place, *mask) : 0;
    if (graphic) {
        painter_.moveTo(place.matrix(), around.alpha, around.screenScale);
        if (painter_.scale() > 0) guarded(*graphic, "paint", [&] { graphic->paint(painter_); });
    }
    for (const Object* child : object.children()) paint(*child, around);
    if (mask) painter_.setCut(cut);
    painter_.setOrder(order);
}

} // namespace engine
