#pragma once

#include "engine/ui/Button.h"
#include "game/camera/GraphicOption.h"

/// Chooses how much is drawn. The game changes once that is saved.
class OptionGraphicInfoUI : public Component {
public:
    FIELDS(OptionGraphicInfoUI, optionButton)
    OPERATIONS(OptionGraphicInfoUI, OnClickBtnOption, OnClickBtnSave)

    void InfoInit(); ///< from what the game has
    void OnClickBtnOption(int type);
    void OnClickBtnSave();

protected:
    void onEnable() override { InfoInit(); }

private:
    std::vector<Ref<Button>> optionButton; ///< by QualityType
    QualityType _setupType = QualityType::None;
};
