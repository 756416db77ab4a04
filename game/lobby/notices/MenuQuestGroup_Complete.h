#pragma once

#include "engine/ui/Image.h"
#include "game/lobby/notices/MenuQuestGroup_Slot.h"

class LocalFont;

/// The reward of a quest that is done, beside which its text unrolls for a while.
class MenuQuestGroup_Complete : public MenuQuestGroup_Slot {
public:
    FIELDS(MenuQuestGroup_Complete, _tfQuestDesc, _imgRewardIcon, _textTrans)
    OPERATIONS(MenuQuestGroup_Complete, OnClickOpenQuestUI)

    void SetData() override;
    void ShowInfo() override;
    void HideInfo() override;
    void OnClickOpenQuestUI();

private:
    void onCreate() override { _fWitdh = _textTrans->transform().size().x; }
    void onDisable() override { _sequence.kill(); }

    Ref<LocalFont> _tfQuestDesc;
    Ref<Image> _imgRewardIcon;
    Ref<Object> _textTrans;
    float _fWitdh = 0; ///< of the text, unrolled
};
