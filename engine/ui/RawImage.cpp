/*
 * Stretches a texture made at run time over the element's area as one quad, tinted with its
 * colour.
 */
#include "engine/ui/RawImage.h"

#include "engine/ui/Painter.h"

namespace engine {

COMPONENT(RawImage)

void RawImage::setTexture(std::shared_ptr<const Texture> texture) {
    texture_ = std::move(texture);
    changed();
}

void RawImage::paint(Painter& painter) const {
    if (!texture_) return;
    Area area = transform().area();
    uint32_t ink = painter.ink(color());
    // `side` is both the share of the area and the texture coordinate.
    auto corner = [&](Vec2 side) { return Painter::Corner{painter.toPixel(area.min + area.size * side), side, ink}; };
    painter.addQuad(texture_.get(), {corner({0, 0}), corner({1, 0}), corner({1, 1}), corner({0, 1})});
}

} // namespace engine
