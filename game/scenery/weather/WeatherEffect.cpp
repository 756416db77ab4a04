/*
 * Keeps the effect where the camera's line of sight meets the ground, anew in each late frame,
 * while ChangeIn and ChangeOut run its tweens and emitters.
 */
#include "game/scenery/weather/WeatherEffect.h"

#include "engine/motion/TweenGroup.h"
#include "engine/nav/Navigation.h"
#include "engine/particles/Emitter.h"
#include "engine/render/Camera.h"
#include "engine/render/Renderer.h"

COMPONENT(WeatherEffect)

void WeatherEffect::ChangeIn() {
    // Places it before anything plays, or it would start where it last stood.
    onLateFrame();
    TweenGroup(object(), "ChangeIn").restart();
    for (const Ref<Emitter>& emitter : object().findAll<Emitter>()) emitter->play();
}

void WeatherEffect::ChangeOut() {
    TweenGroup(object(), "ChangeOut").restart();
    for (const Ref<Emitter>& emitter : object().findAll<Emitter>()) emitter->stop();
}

void WeatherEffect::onLateFrame() {
    constexpr float flattest = 0.3f;  // any flatter, and it would be out at the horizon
    constexpr float highestShore = 5; // what lies higher floats
    Ref<Camera> camera = renderer().camera();
    if (!camera) return;
    const Vec3 eye = camera->transform().position(), ahead = camera->transform().forward();
    // From a height of 10 with ahead.y at -0.5 it goes 20 along the view and lands at 0. At -0.1
    // it divides by 0.3 instead, so 33 and not 100.
    auto seenAt = [&](float height) { return eye + ahead * ((eye.y - height) / std::max(-ahead.y, flattest)); };
    const auto land = fallsOnIslands ? navigation().nearest(seenAt(0)) : std::nullopt;
    const float ground = land && land->point.y > highestShore ? land->point.y : 0;
    // Projected again, since high ground meets the view nearer to the camera than the sea does.
    const Vec3 seen = seenAt(ground);
    transform().setPosition({seen.x, ground, seen.z});
}
