/*
 * Narrows the component's own screen area to what stays free for a given box, by drawing in one
 * side for each visible group of buttons. How far depends on how near the box is to that group, so
 * the answer changes smoothly.
 */
#include "game/ui/effects/TapArea.h"

COMPONENT(TapArea)

Area TapArea::freeFor(const Area& box) const {
    const Area all = transform().screenArea();
    Vec2 min = all.min, max = all.max();
    for (const Ref<Object>& group : buttons) {
        const Area taken = group && group->active() ? group->transform().screenArea() : Area();
        const float button = std::min(taken.size.x, taken.size.y), air = button * 0.15f;
        // A missing or hidden group has the empty Area, and is left out before the division by its
        // size.
        if (button <= 0) continue;
        // 1 beside them, and less with the distance, as nothing should jump aside when it comes up to them.
        auto beside = [&](float Vec2::*axis) {
            // The gap is below 0 where they overlap. For buttons of 100 with air 15, a gap of up
            // to 15 gives 1, 65 gives 0.5, and 115 or more gives 0.
            const float gap = std::max(taken.min.*axis - box.max().*axis, box.min.*axis - taken.max().*axis);
            return clamp(1 - (gap - air) / button, 0.f, 1.f);
        };
        const bool isInMiddle = taken.min.x < all.center().x && taken.max().x > all.center().x;
        const bool isRow = isInMiddle || taken.size.x > 2 * taken.size.y;
        if (isRow && taken.center().y < all.center().y)
            min.y = std::max(min.y, lerp(all.min.y, taken.max().y + air, beside(&Vec2::x)));
        else if (isRow)
            max.y = std::min(max.y, lerp(all.max().y, taken.min.y - air, beside(&Vec2::x)));
        else if (taken.center().x < all.center().x)
            min.x = std::max(min.x, lerp(all.min.x, taken.max().x + air, beside(&Vec2::y)));
        else
            max.x = std::min(max.x, lerp(all.max().x, taken.min.x - air, beside(&Vec2::y)));
    }
    return {min, max - min};
}
