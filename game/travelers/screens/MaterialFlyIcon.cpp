/*
 * Moves a pooled picture along a curve, and scales and fades it on the way. Start sets the course,
 * Execute advances it, and at the end the icon returns to its pool and runs the end action.
 */
#include "game/travelers/screens/MaterialFlyIcon.h"

#include "engine/math/Random.h"
#include "engine/motion/Spline.h"
#include "engine/ui/CanvasGroup.h"

COMPONENT(MaterialFlyIcon)

namespace {

struct FlyManner {
    float duration, startScale, endScale;
    Ease ease;
};

FlyManner mannerOf(FlyItemType type) {
    if (type == FlyItemType::Inven) return {0.5f, 1.2f, 1, Ease::OutCirc};
    return {0.7f, 2, type == FlyItemType::Letter ? 1 : 0.5f, Ease::OutQuart};
}

} // namespace

void MaterialFlyIcon::Start(Flight flight) {
    _flight = std::move(flight);
    _time = 0;
    aniIcon->setSprite(_flight.sprite);
    amountText->setText(_flight.type == FlyItemType::HairBall ? "×" + std::to_string(_flight.amount) : "");
    hairBallEffectObj->setShown(_flight.type == FlyItemType::HairBall);
    // With the middle points on the ends, the path is a straight line. Only letters move them.
    _vMiddlePosition01 = _flight.start;
    _vMiddlePosition02 = _flight.end;
    if (_flight.type == FlyItemType::Letter) {
        // One side for both middle points, so that the curve bows one way.
        const float side = dice().below(2) ? 1 : -1;
        _vMiddlePosition01 += Vec3{side * dice().range(50.f, 200.f), -dice().range(0.f, side > 0 ? 150.f : 200.f), 0};
        _vMiddlePosition02 += Vec3{side * dice().range(50.f, 200.f), -dice().range(0.f, 150.f), 0};
    }
    Execute(0);
}

void MaterialFlyIcon::Execute(float fElapsed) {
    const FlyManner manner = mannerOf(_flight.type);
    // Counts shares of the flight: 0.35 of 0.7 seconds adds 0.5.
    _time += fElapsed / manner.duration;
    const float t = eased(manner.ease, _time);
    transform().setLocalPosition(bezier(_flight.start, _vMiddlePosition01, _vMiddlePosition02, _flight.end, t));
    aniIcon->transform().setLocalScale(lerp(manner.startScale, manner.endScale, t));
    // Comes down to 1 halfway and to 0.5 at the end.
    get<CanvasGroup>()->setAlpha(1.5f - _time);
    if (_time < 1) return;
    ReturnToPool();
    // Moved out before it is called, as it may start a flight in this very icon and overwrite
    // _flight.
    std::exchange(_flight.endAction, nullptr)();
}
