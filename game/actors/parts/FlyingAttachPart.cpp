#include "game/actors/parts/FlyingAttachPart.h"

#include "game/scenery/weather/WeatherController.h"

COMPONENT(FlyingAttachPart)

/// What its actor takes up next is none of its business any more.
void FlyingAttachPart::Detach() {
    AttachPart::Detach();
    _owner = nullptr;
    _Fly();
}

Routine FlyingAttachPart::_Fly() {
    constexpr Vec3 up{0, 1, 0};
    const Vec3 size = transform().localScale();
    for (float time = 0; time < duration;) {
        const float delta = clocks().gameDelta();
        time += delta;
        const Vec3 wind = WeatherController::CheckInstance() ? WeatherController::Instance()->Wind() : Vec3{};
        const Quat upright = Quat::fromTo(transform().up(), lerp(transform().up(), up, 2 * delta));
        transform().setPose(transform().position() + (wind / weight + up * verticalSpeed) * delta,
                            upright * transform().rotation());
        transform().setLocalScale(size * clamp01(duration - time)); // it is lost from sight in its last second
        co_await nextFrame();
    }
    Despawn();
}
