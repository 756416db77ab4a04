/*
 * Works out the colour of a state and fades all the targets to it together. The tints are joined
 * in one sequence, so that a new state can stop the old fade with a single kill.
 */
#include "game/ui/widgets/buttons/CustomButtonColor.h"

#include "engine/motion/Sequence.h"
#include "engine/ui/Graphic.h"

COMPONENT(CustomButtonColor)

void CustomButtonColor::onFieldsSet() {
    if (_targetList.empty()) _targetList.push_back(get<Graphic>());
}

Color CustomButtonColor::_ColorOf(SelectionState state) const {
    switch (state) {
    case SelectionState::Highlighted: return m_Colors.highlightedColor;
    case SelectionState::Pressed: return m_Colors.pressedColor;
    case SelectionState::Selected: return m_Colors.selectedColor;
    case SelectionState::Disabled: return m_Colors.disabledColor;
    default: return m_Colors.normalColor;
    }
}

void CustomButtonColor::DoStateTransition(SelectionState state, bool instant) {
    // Alpha is multiplied too: a multiplier of 0.5 halves the opacity of the disabled colour from
    // 128/255 to 64/255.
    float times = m_Colors.colorMultiplier;
    if (object().active()) StartColorTween(_ColorOf(state) * Color{times, times, times, times}, instant);
}

void CustomButtonColor::StartColorTween(Color color, bool instant) {
    Sequence all = sequence();
    for (const Ref<Graphic>& target : _targetList)
        if (target) all.join(tint(target, color, m_Colors.fadeDuration));
    _fading.kill();
    _fading = all;
    if (instant) _fading.finish();
}
