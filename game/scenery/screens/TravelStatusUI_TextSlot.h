/*
 * Gives an area marker a gold label, which the two state methods show and hide.
 */
#pragma once

#include "game/framework/localization/LocalFont.h"
#include "game/scenery/screens/TravelStatusUI_GraphicSlot.h"

/// Tells the gold of one term of its area.
class TravelStatusUI_TextSlot : public TravelStatusUI_Slot {
public:
    FIELDS(TravelStatusUI_TextSlot, _tfValue)

    void SetGraphicSlot(TravelStatusUI_GraphicSlot& graphicSlot) { _graphicSlot = &graphicSlot; }

private:
    void _SetCoolTimeState() override { _tfValue->object().show(); }
    // Only the label is hidden; the marker's own object stays as it is.
    void _SetWaitState() override { _tfValue->object().hide(); }
    void _OnUpdateInfo() override;

    Ref<LocalFont> _tfValue;
    Ref<TravelStatusUI_GraphicSlot> _graphicSlot;
};
