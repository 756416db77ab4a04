#pragma once

#include "game/ui/UIBase.h"

/// Asks before all of an area goes back into the bag. Opened with the area as a UI::UIParamInt; -1 is everywhere.
class DecoPresetRecallUI : public UIBase {
public:
    FIELDS(DecoPresetRecallUI, descTxt)
    OPERATIONS(DecoPresetRecallUI, OnClickRecall)

    void OnOpenStart(const UI::UIParam& param) override;
    void OnClickRecall();

private:
    Ref<class LocalFont> descTxt;
    int _areaId = -1;
};
