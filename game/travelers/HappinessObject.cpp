/*
 * Places a gauge beside its traveler and moves its filling smoothly, with _Show writing each step
 * of the motion to the material.
 */
#include "game/travelers/HappinessObject.h"

#include "engine/render/MeshRenderer.h"

COMPONENT(HappinessObject)

void HappinessObject::Init() {
    transform().setLocalPosition({-0.8f, 0, 0});
    transform().setLocalAngles({-90, 90, 0});
    transform().setLocalScale(0.22f);
}

void HappinessObject::HappinessPointUpdate(float value) {
    // The old motion would go on writing its own values. The new one starts from _value, which is
    // wherever the gauge stands.
    _filling.kill();
    _filling = animate(_value, value, duration, this, &HappinessObject::_Show).ease(easeType).inGameTime();
}

void HappinessObject::_Show(float value) {
    MeshRenderer& gauge = *get<MeshRenderer>();
    Material material = gauge.material();
    material.set("SliderValue", _value = clamp01(value));
    gauge.setMaterial(std::move(material));
}
