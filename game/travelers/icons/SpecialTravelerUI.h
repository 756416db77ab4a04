#pragma once

#include "game/travelers/icons/SpecialTravelerUI_Slot.h"
#include "game/ui/effects/BaseWorldPositionUI.h"

/// Buttons over travelers who have a trade.
class SpecialTravelerUI : public BaseWorldPositionUI {
public:
    FIELDS(SpecialTravelerUI)
    using BaseActor = Pebblestone::Actor::BaseActor;

    /// None before there is a lobby.
    static Ref<SpecialTravelerUI> Instance() { return _instance; }

    /// Unless it has one.
    void ShowSpecialTravelerUI(BaseActor& traveler);
    Ref<SpecialTravelerUI_Slot> GetSpecialTravelerSlotUI(const BaseActor& traveler) const;

private:
    void onCreate() override { _instance = this; }
    void _Init() override;
    void _InitEvent() override;
    void _Remove() override {}
    void _RemoveEvent() override {}
    void _OnTravelOpen();

    inline static Ref<SpecialTravelerUI> _instance;
};
