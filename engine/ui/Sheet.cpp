/*
 * Records how a canvas looks and paints it again only when its transform's stirs have changed or
 * the sheet around it was painted anew. The walk through the objects splits the picture wherever
 * another canvas lies in it. update() then lists these parts with the inner sheets' parts between
 * them, from the lowest to the topmost.
 */
#include "engine/ui/Sheet.h"

#include "engine/object/Cast.h"
#include "engine/object/Guard.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Layout.h"
#include "engine/ui/Mask.h"

namespace engine {

int Sheet::order() const { return around_.order + canvas_.order(); }

void Sheet::update(const Around& around, bool anew, std::vector<Part>& all) {
    // Read before painting, so that a stir during it leads to another painting next time.
    uint64_t stirs = canvas_.transform().stirs();
    // Otherwise `around` is ignored and the one of the last painting stays in force.
    anew = anew || painted_ != stirs;
    if (anew) {
        around_ = around;
        painted_ = stirs;
        painter_.clear();
        inner_.clear();
        paint(canvas_.object(), {around.screenScale, around.alpha, order()});
    }
    all.push_back({this, 0, order()});
    // With one canvas inside, the list is this sheet's part 0, all parts of the inner one, then
    // the part begun after it. The inner canvas may be gone since the painting, but the part above
    // it is still listed.
    for (const Inner& inner : inner_) {
        if (inner.canvas) inner.canvas->sheet().update(inner.around, anew, all);
        all.push_back({this, inner.part, order()});
    }
}

/// Of what stands in a layout. Marks and shadows may reach a little beyond their element.
bool Sheet::mayBeSeen(const Transform& place) const {
    constexpr float reach = 50;
    Area area = place.screenArea();
    return painter_.sees({area.min - Vec2{reach, reach}, area.size + Vec2{reach, reach} * 2});
}

void Sheet::paint(const Object& object, Around around) {
    if (!object.active()) return;
    const Transform& place = object.transform();
    if (around.arranged && !mayBeSeen(place)) return;

    const Graphic* graphic = nullptr;
    const Mask* mask = nullptr;
    // Only direct children of a layout are tested against the cut, so the flag is cleared before
    // this object's own layout may set it.
    around.arranged = false;
    const Around outside = around;
    for (Component* component : object.components()) {
        if (auto* canvas = castTo<Canvas>(component); canvas && canvas != &canvas_) {
            if (!canvas->enabled()) return;
            canvas->sheet().painter_.startWithin(painter_);
            // Its own group fades it as it is painted, and this sheet would not hear of that.
            inner_.push_back({canvas, outside, painter_.beginPart()});
            return;
        }
        if (!component->enabled()) continue;
        if (auto* group = castTo<CanvasGroup>(component)) around.alpha *= group->alpha();
        if (auto* own = castTo<Graphic>(component)) graphic = own;
        if (auto* own = castTo<Mask>(component)) mask = own;
        if (castTo<Layout>(component)) around.arranged = true;
    }
    if (around.alpha <= 0) return;

    // The cut comes before the object's own graphic, so it holds for that and the children. The
    // old one is put back for the siblings.
    int cut = mask ? painter_.cutOutside(place, *mask) : 0;
    if (graphic) {
        painter_.moveTo(place.matrix(), around.alpha, around.screenScale);
        if (painter_.scale() > 0) guarded(*graphic, "paint", [&] { graphic->paint(painter_); });
    }
    for (const Object* child : object.children()) paint(*child, around);
    if (mask) painter_.setCut(cut);
}

} // namespace engine
