/*
 * Throws a die whose result is known beforehand: Roll works out the final rotation, and _Show
 * plays a tumble that runs out in it.
 */
#include "game/events/boards/EventBoardDie.h"

#include "engine/math/Random.h"
#include "engine/motion/Motion.h"
#include "engine/render/MeshRenderer.h"

#include <cmath>

COMPONENT(EventBoardDie)

float EventBoardDie::Roll(int value, Color color) {
    // Where sides 1 to 6 look before any turn. For a 3, {1, 0, 0} is turned to face the camera,
    // then slanted a little. The value must be from 1 to 6.
    constexpr Vec3 sides[] = {{0, 1, 0}, {0, 0, 1}, {1, 0, 0}, {-1, 0, 0}, {0, 0, -1}, {0, -1, 0}};
    constexpr float diceRollingTime = 1.15f;
    // Remembered once, since _Show moves the die. A z of 0 means not yet taken, so the die must be
    // placed at another depth.
    if (!_place.z) _place = transform().localPosition();
    Quat slant = Quat::euler(-16, 20, dice().range(-14.f, 14.f));
    _end = slant * Quat::fromTo(sides[value - 1], {0, 0, -1});
    auto& mesh = *get<MeshRenderer>();
    Material material = mesh.material();
    material.color = color;
    mesh.setMaterial(material);
    // Otherwise a Vanish still under way would hide the new throw.
    killMotions(this);
    transform().setLocalScale(1);
    object().show();
    animate(0, 1, diceRollingTime, this, &EventBoardDie::_Show).ease(Ease::Linear);
    return diceRollingTime;
}

/// It is thrown from below, and bounces three times, each lower and with fewer turns.
void EventBoardDie::_Show(float progress) {
    constexpr float bounces[] = {0, 0.46f, 0.78f, 1}, heights[] = {3.4f, 1.3f, 0.35f};
    float height = 0;
    for (int i = 0; i < 3; i++)
        if (progress >= bounces[i] && progress <= bounces[i + 1]) {
            // A parabola: at progress 0.23 the part is 0.5 and the height 3.4.
            float part = (progress - bounces[i]) / (bounces[i + 1] - bounces[i]);
            height = heights[i] * 4 * part * (1 - part);
        }
    float left = 1 - progress;
    transform().setLocalPosition(_place + Vec3{-3.2f * left * left, height - 4.5f * left * left * left, 0});
    float turn = 900 * std::pow(left, 1.6f);
    transform().setLocalRotation(Quat::axis(normalized(Vec3{0.8f, 0.35f, -0.5f}), turn) * _end);
}

void EventBoardDie::Vanish() {
    scale(this, 0, 0.2f).ease(Ease::InBack).then(this, [this] { object().hide(); });
}
