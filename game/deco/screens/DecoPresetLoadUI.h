#pragma once

#include "game/ui/UIBase.h"

/// Asks before a preset takes the place of what stands. Opened with UI::DecoPresetSelectId.
class DecoPresetLoadUI : public UIBase {
public:
    FIELDS(DecoPresetLoadUI, _presetName)
    OPERATIONS(DecoPresetLoadUI, OnClickLoad)

    void OnOpenStart(const UI::UIParam& param) override;
    void OnClickLoad();

private:
    Ref<class LocalFont> _presetName;
    int _id = 0;
};
