#pragma once

#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "game/Engine.h"

/// Sets the volume of the music, or that of all other sounds, in ten steps.
class OptionVolume : public Component {
public:
    FIELDS(OptionVolume, isMusic, slider, volumeTxt, onIconObj, offIconObj)

    /// Takes the volume as it is now.
    void Refresh();

private:
    float _Volume() const;
    void _OnSlide(float steps);
    void _ShowPercent();

    bool isMusic = false;
    Ref<Slider> slider;
    Ref<Text> volumeTxt;
    Ref<Object> onIconObj, offIconObj;
};
