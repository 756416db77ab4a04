/*
 * Blends the clips of a track into one weighted sum and lets the subclass apply it to the target.
 * Without a target nothing happens.
 */
#include "game/scenery/cutscenes/SimpleAni.h"

#include "engine/ui/Graphic.h"

namespace TimeLine_SimpleAni {

COMPONENT(SimpleAni_Alpha_Track)
COMPONENT(SimpleAni_Position_Track)
COMPONENT(SimpleAni_Rotation_Track)
COMPONENT(SimpleAni_Scale_Track)
COMPONENT(SimpleAni_Transform_Track)

void SimpleAni_Track::show(double time) {
    if (!target) return;
    SimpleAni_Asset mixed;
    // Scale and alpha default to 1, which would be added to the sum: scales 2 and 1 at weights
    // 0.25 and 0.75 must give 1.25, not 2.25.
    mixed.scale = {};
    mixed.alpha = 0;
    for (const SimpleAni_Asset& one : clip) {
        const float weight = one.weight(time);
        mixed.position += one.position * weight;
        mixed.rotation += one.rotation * weight;
        mixed.scale += one.scale * weight;
        mixed.alpha += one.alpha * weight;
    }
    Apply(mixed);
}

void SimpleAni_Track::Fade(float alpha) {
    // A track without clips leaves alpha alone instead of setting it to 0.
    if (clip.empty()) return;
    for (Component* component : target->components())
        if (auto* graphic = dynamic_cast<Graphic*>(component)) graphic->setAlpha(alpha);
}

void SimpleAni_Transform_Track::Apply(const SimpleAni_Asset& mixed) {
    target->transform().setLocalPosition(mixed.position);
    target->transform().setLocalAngles(mixed.rotation);
    target->transform().setLocalScale(mixed.scale);
    Fade(mixed.alpha);
}

} // namespace TimeLine_SimpleAni
