/*
 * Compares the target's anchored position with the last one in each Execute, and on a change takes
 * over its world position and then adds the offsets in anchored units.
 */
#include "game/ui/widgets/layout/PositionByRectTransformPosition.h"

#include "game/framework/PluginUtil.h"

COMPONENT(PositionByRectTransformPosition)

void PositionByRectTransformPosition::onCreate() {
    if (changeAnchors) Pebblestone::PluginUtil::CenterAnchors(object());
}

void PositionByRectTransformPosition::Execute(float) {
    if (!checkUpdate || !targetRectTr) return;
    const Transform& target = targetRectTr->transform();
    // On the first pass there is no earlier position, so it counts as a change and the element is
    // placed even if the target never moves.
    std::optional<Vec2> before = std::exchange(_prevPos, target.anchoredPosition());
    if (before == _prevPos) return;

    Vec3 own = transform().position(), there = target.position();
    transform().setPosition({fixedXpos ? own.x : there.x, fixedYpos ? own.y : there.y, there.z});
    // An axis that stays has its offset from the first time, and would wander off with more.
    Vec2 away{fixedXpos && before ? 0 : offSet, fixedYpos && before ? 0 : offSetY};
    // An axis that follows was just put back on the target, so it needs its offset again each
    // time.
    transform().setAnchoredPosition(transform().anchoredPosition() + away);
}
