/*
 * Moves an icon along a Bézier curve, then returns it to its pool. _Fly fixes the four points and
 * the pace, and Execute advances the time each frame until it reaches 1.
 */
#include "game/rewards/flights/AcquireIconSlot.h"

#include "engine/math/Random.h"
#include "engine/motion/Spline.h"

COMPONENT(AcquireIconSlot)

/// Somewhere below a point, to one side of it.
static Vec3 swungOut(Vec3 from, float side, float depth) {
    static Random chance; // its own, as a picture must not change what the game draws from its dice
    return from + Vec3{side * chance.range(100.f, 400.f), -chance.range(0.f, depth), 0};
}

void AcquireIconSlot::_Fly(const Asset<Sprite>& icon, Vec3 start, Vec3 end, int index, Pace pace) {
    bool isOdd = index % 2 != 0;
    float side = isOdd ? 1 : -1;
    const Transform& layer = object().parent()->transform();
    _icon->setSprite(icon);
    // Positions are kept relative to the parent layer, so the slot must already hang under it.
    _vStartPosition = layer.toLocal(start);
    _vEndPosition = layer.toLocal(end);
    _vMiddlePosition01 = swungOut(_vStartPosition, side, isOdd ? 300 : 400);
    _vMiddlePosition02 = swungOut(_vEndPosition, side, 300);
    _time = 0;
    _pace = pace;
    transform().setLocalPosition(_vStartPosition);
    _popUp.Start(object());
}

void AcquireIconSlot::Execute(float fElapsed) {
    _time += fElapsed / _pace.seconds;
    // An ease may overshoot and the last frame may pass 1; the clamp makes the icon end exactly on
    // its target.
    float way = std::clamp(eased(_pace.ease, _time), 0.f, 1.f);
    transform().setLocalPosition(bezier(_vStartPosition, _vMiddlePosition01, _vMiddlePosition02, _vEndPosition, way));
    if (_time < 1) return;
    ReturnToPool();
    _OnArrive();
}
