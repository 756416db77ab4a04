#include "game/ui/effects/EffectSlot.h"

#include "engine/particles/Emitter.h"

COMPONENT(EffectSlot)

void EffectSlot::onEnable() {
    _tweens = TweenGroup(object(), "Play");
    _tweens.restart();
    if (Ref<Emitter> particles = object().find<Emitter>()) particles->play();
}

void EffectSlot::Execute(float) {
    Ref<Emitter> particles = object().find<Emitter>();
    if (!_tweens.playing() && (!particles || !particles->alive())) ReturnObject();
}
