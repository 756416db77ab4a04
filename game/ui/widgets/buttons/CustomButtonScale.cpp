/*
 * Scales its target between two fractions of its full size, with one motion at a time.
 */
#include "game/ui/widgets/buttons/CustomButtonScale.h"

COMPONENT(CustomButtonScale)

void CustomButtonScale::onFieldsSet() {
    // Zero means that no size was given, so the present one is taken.
    if (whole == Vec3()) whole = _Target().transform().localScale();
}

void CustomButtonScale::PlayEndTween() {
    StartScale();
    _PlayTween(end);
}

void CustomButtonScale::StartScale() {
    _sequence.kill();
    _Target().transform().setLocalScale(whole * start);
}

void CustomButtonScale::_PlayTween(Vec3 to) {
    _sequence.kill();
    _sequence = scale(&_Target(), whole * to, duration).ease(easeType).delay(delay);
}

void CustomButtonScale::onDisable() {
    // Caught on the way or fully sunk, it goes back to the start.
    if (_sequence.playing() || _Target().transform().localScale() == whole * end) StartScale();
}
