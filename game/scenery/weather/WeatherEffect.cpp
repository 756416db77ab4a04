#include "game/scenery/weather/WeatherEffect.h"

#include "engine/motion/TweenGroup.h"
#include "engine/particles/Emitter.h"
#include "engine/render/Camera.h"
#include "engine/render/Renderer.h"

COMPONENT(WeatherEffect)

void WeatherEffect::ChangeIn() {
    onLateFrame();
    TweenGroup(object(), "ChangeIn").restart();
    for (const Ref<Emitter>& emitter : object().findAll<Emitter>()) emitter->play();
}

void WeatherEffect::ChangeOut() {
    TweenGroup(object(), "ChangeOut").restart();
    for (const Ref<Emitter>& emitter : object().findAll<Emitter>()) emitter->stop();
}

void WeatherEffect::onLateFrame() {
    constexpr float flattest = 0.3f; // any flatter, and it would be out at the horizon
    Ref<Camera> camera = renderer().camera();
    if (!camera) return;
    const Vec3 eye = camera->transform().position(), ahead = camera->transform().forward();
    const Vec3 seen = eye + ahead * (eye.y / std::max(-ahead.y, flattest));
    transform().setPosition({seen.x, 0, seen.z});
}
