#include "engine/ui/RawImage.h"

namespace engine {

COMPONENT(RawImage)

void RawImage::setTexture(std::shared_ptr<const Texture> texture) {
    texture_ = std::move(texture);
    changed();
}

void RawImage::paint(Painter&) const {}

} // namespace engine
