#include "game/ui/widgets/buttons/CustomButtonScale.h"

COMPONENT(CustomButtonScale)

void CustomButtonScale::PlayEndTween() {
    StartScale();
    _PlayTween(end);
}

void CustomButtonScale::StartScale() {
    _sequence.kill();
    _Target().transform().setLocalScale(start);
}

void CustomButtonScale::_PlayTween(Vec3 to) {
    _sequence.kill();
    _sequence = scale(&_Target(), to, duration).ease(easeType).delay(delay);
}

void CustomButtonScale::onDisable() {
    if (_sequence.playing() || _Target().transform().localScale() == end) StartScale();
}
