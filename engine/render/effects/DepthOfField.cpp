#include "engine/render/effects/DepthOfField.h"

#include "engine/render/effects/PictureLook.h"

namespace engine {

COMPONENT(DepthOfField)

void DepthOfField::addTo(PictureLook& look) const {
    float length = focalLength / 1000; // in metres, as the distance
    look.focusDistance = focusDistance;
    look.focus = focalLength / aperture * length / std::max(focusDistance - length, 0.001f);
}

} // namespace engine
