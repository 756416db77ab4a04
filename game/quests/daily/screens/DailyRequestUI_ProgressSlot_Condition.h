#pragma once

#include "engine/ui/Image.h"
#include "game/quests/daily/screens/RequestNeedView.h"

class DecoGradeUI;
class LocalFont;

/// An item or a decoration that is asked for, and how many the player has: `request-need`.
class DailyRequestUI_ProgressSlot_Condition : public RequestNeedView {
public:
    FIELDS(DailyRequestUI_ProgressSlot_Condition, icon, countTxt, grade, completeColor, deCompleteColor)
    OPERATIONS(DailyRequestUI_ProgressSlot_Condition, OnClickMakingUI)

    void OnClickMakingUI();

private:
    void _OnUpdate() override;

    Ref<Image> icon;
    Ref<LocalFont> countTxt;
    Ref<DecoGradeUI> grade;
    Color completeColor = white, deCompleteColor = white;
};
