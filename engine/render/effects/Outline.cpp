/*
 * Copies the line's colour, layers, width and creases into the look, replacing those set before.
 */
#include "engine/render/effects/Outline.h"

#include "engine/render/effects/PictureLook.h"

namespace engine {

COMPONENT(Outline)

void Outline::addTo(PictureLook& look) const {
    look.outline = color;
    look.outlined = layers;
    look.outlineWidth = width;
    look.creases = creases;
}

} // namespace engine
