#pragma once

#include "engine/ui/Slider.h"
#include "game/travelers/screens/TargetViewNotice.h"

/// How far gifts have brought the main quest.
class TargetViewDetailUI_QuestInfo : public TargetViewNotice {
public:
    FIELDS(TargetViewDetailUI_QuestInfo, _questGage, _objComplete)

private:
    void onEnable() override;
    void _UpdateQuestState();
    void _OnQuestComplete();

    Ref<Slider> _questGage;
    Ref<Object> _objComplete;
};
