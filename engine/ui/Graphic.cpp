#include "engine/ui/Graphic.h"

#include <limits>

namespace engine {

COMPONENT(Graphic)

static uint64_t changesOfGraphics = 0;
uint64_t Graphic::changes() { return changesOfGraphics; }
void Graphic::changed() { changesOfGraphics++; }

void Graphic::setColor(Color color) {
    if (color_ == color) return;
    color_ = color;
    changed();
}

bool Graphic::contains(Vec2 pixel) const { return transform().covers(pixel); }

Vec2 Graphic::wantedSize(float) const { return {}; }
Vec2 Graphic::wantedSize() const { return wantedSize(std::numeric_limits<float>::infinity()); }

} // namespace engine
