#pragma once

#include "engine/motion/Motion.h"
#include "engine/ui/Control.h"
#include "game/Engine.h"

/// Tints a button that is no Control, whenever that says so. Its targets are graphics without a colour of
/// their own; unless some are named, that of its object.
class CustomButtonColor : public Component {
public:
    FIELDS(CustomButtonColor, _targetList, m_Colors)

    using SelectionState = ControlState;

    /// Takes on the colour of a state, unless it is hidden.
    void DoStateTransition(SelectionState state, bool instant);
    void StartColorTween(Color color, bool instant);

protected:
    void onFieldsSet() override;

private:
    struct ColorBlock {
        static constexpr float light = 245 / 255.f, dark = 200 / 255.f;
        Color normalColor, highlightedColor{light, light, light}, pressedColor{dark, dark, dark};
        Color selectedColor{light, light, light}, disabledColor{dark, dark, dark, 128 / 255.f};
        float colorMultiplier = 1, fadeDuration = 0.1f;
        FIELDS(ColorBlock, normalColor, highlightedColor, pressedColor, selectedColor, disabledColor, colorMultiplier,
               fadeDuration)
    };
    Color _ColorOf(SelectionState state) const;

    std::vector<Ref<Graphic>> _targetList;
    ColorBlock m_Colors;
    Motion _fading;
};
