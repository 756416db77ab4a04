#pragma once

#include "game/ui/effects/WorldPositionFollow.h"

class TravelElement;

/// Stays over an open area, and looks one way while that produces and another while it waits.
class TravelStatusUI_Slot : public WorldPositionFollow {
public:
    FIELDS(TravelStatusUI_Slot)

    void Init(TravelElement& element);
    void Execute(float fElapsed) override;

protected:
    virtual void _InitSlot() {}
    virtual void _SetCoolTimeState() {}
    virtual void _SetWaitState() {}
    virtual void _UpdateCooltimeRate() {}
    virtual void _OnUpdateInfo() {}

    TravelElement* _travelElement = nullptr;

private:
    enum class E_Status { E_Cooltime, E_Wait };
    E_Status _uiStatus{};
};
