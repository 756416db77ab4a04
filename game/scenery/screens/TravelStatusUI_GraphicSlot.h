/*
 * Extends the area marker with states for its slider and with a fade by distance that is off by
 * default.
 */
#pragma once

#include "engine/ui/Slider.h"
#include "game/scenery/screens/TravelStatusUI_Slot.h"

/// A bar that fills over each term of its area.
class TravelStatusUI_GraphicSlot : public TravelStatusUI_Slot {
public:
    FIELDS(TravelStatusUI_GraphicSlot, _slider, fadeOutOnByDistance)
    OPERATIONS(TravelStatusUI_GraphicSlot, OnClickChangeCoolTime)

    void Execute(float fElapsed) override;
    void OnClickChangeCoolTime();

private:
    void _InitSlot() override;
    void _SetCoolTimeState() override;
    void _SetWaitState() override { _slider->object().hide(); }
    void _UpdateCooltimeRate() override;
    void _UpdateScale() override;
    void _FadeByDistance();

    Ref<Slider> _slider;
    // The side of the distance limit it was on last; true fits a marker that starts out visible.
    bool fadeOutOnByDistance = false, _fadeActive = true;
    // Held so that a new fade can stop the one still running.
    Motion _fadeSeq;
};
