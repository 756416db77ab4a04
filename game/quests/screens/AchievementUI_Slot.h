#pragma once

#include "engine/ui/Image.h"
#include "engine/ui/ListView.h"
#include "game/Engine.h"

class AchievementElement;
class ClaimButton;
class LocalFont;
class QuestGauge;

/// The row of one ladder of achievements.
class AchievementUI_Slot : public Component {
public:
    FIELDS(AchievementUI_Slot, icon, titleTxt, descTxt, gauge, rewardBtn, completeMark)
    OPERATIONS(AchievementUI_Slot, OnClickGetReward)

    /// Fills an `achievement-list`, and goes to the first reward that waits.
    static void ShowAll(ListView& list);

    void Init(AchievementElement& element);
    void Release();
    void OnClickGetReward();

private:
    void _onUpdateInfo();

    Ref<Image> icon;
    Ref<LocalFont> titleTxt, descTxt;
    Ref<QuestGauge> gauge;
    Ref<ClaimButton> rewardBtn;
    Ref<Object> completeMark;
    Ref<AchievementElement> _element;
};
