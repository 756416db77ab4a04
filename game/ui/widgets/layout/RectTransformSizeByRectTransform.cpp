/*
 * Supplies the base class with another element's size and works out its own from that.
 */
#include "game/ui/widgets/layout/RectTransformSizeByRectTransform.h"

COMPONENT(RectTransformSizeByRectTransform)

std::optional<Vec2> RectTransformSizeByRectTransform::_TargetSize() const {
    return targetRectTr ? std::optional(targetRectTr->transform().size()) : std::nullopt;
}

Vec2 RectTransformSizeByRectTransform::_SizeFor(Vec2 target) const {
    // Scaling leaves out `sizeOffset`, but fixed sides hold either way.
    Vec2 size = isScaleSize ? _Fixed(target * sizeScale) : FollowingSize::_SizeFor(target);
    if (setMaxSize) size = {std::min(size.x, maxSize.x), std::min(size.y, maxSize.y)};
    // Swapped last, so the limits and fixed sides apply before the turn: 300 by 100 becomes 100 by
    // 300.
    return inverseXY ? Vec2{size.y, size.x} : size;
}
