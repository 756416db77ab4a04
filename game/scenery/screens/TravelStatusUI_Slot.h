#pragma once

#include "engine/ui/Slider.h"
#include "game/ui/effects/WorldPositionFollow.h"

class TravelElement;

/// The marker of an open area: a bar that fills over each of its terms.
class TravelStatusUI_Slot : public WorldPositionFollow {
public:
    FIELDS(TravelStatusUI_Slot, _slider)

    void Init(const TravelElement& element);
    void Execute(float fElapsed) override;

private:
    void _UpdateScale() override;
    void _FadeByDistance();

    const TravelElement* _travelElement = nullptr;
    Ref<Slider> _slider;
    bool _fadeActive = true;
    Motion _fadeSeq;
};
