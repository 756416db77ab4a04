/*
 * Sizes itself by the measured letters, each axis only if its flag is set.
 */
#include "game/ui/widgets/layout/RectTransformSizeByRealPreferredSize.h"

COMPONENT(RectTransformSizeByRealPreferredSize)

void RectTransformSizeByRealPreferredSize::_Apply(Vec2 letters) {
    Vec2 size = transform().size();
    if (changeW) size.x = letters.x + offSetX;
    if (changeH) size.y = letters.y + offSetY;
    // Limits come after the offsets, and also hold an axis that doesn't follow the letters.
    if (setMinMaxSize) size = {clamp(size.x, minSize.x, maxSize.x), clamp(size.y, minSize.y, maxSize.y)};
    transform().setSize(size);
}
