#pragma once

#include "game/ui/UIBase.h"

namespace engine {
class TextField;
}

/// Asks for the name of a preset. Opened with UI::DecoPresetSelectId.
class DecoPresetSaveUI : public UIBase {
public:
    FIELDS(DecoPresetSaveUI, _presetName, _presetId)
    OPERATIONS(DecoPresetSaveUI, OnClickSave)

    void OnOpenStart(const UI::UIParam& param) override;
    Routine OnClickSave();

private:
    Ref<TextField> _presetName;
    Ref<class LocalFont> _presetId;
    int _id = 0;
};
