#pragma once

#include "engine/ui/Button.h"
#include "game/Engine.h"

/// A panel of its own for the quality of the picture, which changes nothing until it is confirmed.
class OptionGraphicInfoUI : public Component {
public:
    FIELDS(OptionGraphicInfoUI, optionButton)
    OPERATIONS(OptionGraphicInfoUI, OnClickBtnOption, OnClickBtnSave, OnClickBtnCancel)

    void InfoInit();
    void OnClickBtnOption(int type);
    void OnClickBtnSave();
    void OnClickBtnCancel() { object().hide(); }

private:
    std::vector<Ref<Button>> optionButton; ///< by QualityType
    int _setupType = 0;
};
