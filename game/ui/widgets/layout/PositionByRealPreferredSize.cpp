/*
 * Places itself beside the letters of a text whenever the base class reports that they take other
 * room.
 */
#include "game/ui/widgets/layout/PositionByRealPreferredSize.h"

#include "game/framework/PluginUtil.h"

COMPONENT(PositionByRealPreferredSize)

void PositionByRealPreferredSize::onCreate() {
    if (changeAnchors) Pebblestone::PluginUtil::CenterAnchors(object());
}

float PositionByRealPreferredSize::_Beside(float lettersWidth) const {
    float pivot = transform().pivot().x, own = transform().size().x * pivot;
    switch (targetText->align()) {
    case Align::TopLeft:
    case Align::Left:
    // An element 40 wide with its pivot at 0.5 has an own of 20; beside letters 100 wide it goes
    // to -20 or 120. Right alignment mirrors this to -120 or 20, and centred text gives 70 to
    // either side.
    case Align::BottomLeft: return isLeft ? -own : lettersWidth + own;
    case Align::TopRight:
    case Align::Right:
    case Align::BottomRight: return isLeft ? -lettersWidth - own : own;
    default: return (isLeft ? -1.f : 1.f) * (lettersWidth * pivot + own);
    }
}

void PositionByRealPreferredSize::_Apply(Vec2 size) {
    // Starts from the text's position every time, so offsets of earlier calls don't add up.
    transform().setPosition(targetText->transform().position());
    Vec2 away{offSet + (isMiddleOn ? 0 : _Beside(size.x)), offSetY};
    transform().setAnchoredPosition(transform().anchoredPosition() + away);
}
