/*
 * Supplies the defaults that drawn elements override, and reports colour changes.
 */
#include "engine/ui/Graphic.h"

#include <limits>

namespace engine {

COMPONENT(Graphic)

void Graphic::setColor(Color color) {
    // An unset colour equals none, so even giving the default one is stored.
    if (color_ == color) return;
    color_ = color;
    changed();
}

bool Graphic::contains(Vec2 pixel) const { return transform().covers(pixel); }

Vec2 Graphic::wantedSize(float) const { return {}; }
Vec2 Graphic::wantedSize() const { return wantedSize(std::numeric_limits<float>::infinity()); }

} // namespace engine
