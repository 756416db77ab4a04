#pragma once

#include "engine/ui/Image.h"
#include "game/quests/daily/screens/RequestNeedView.h"

class QuestGauge;

/// The gold or hearts that are asked for, and a bar of what the player has of that.
class DailyRequestUI_ProgressSlot_GoldCondition : public RequestNeedView {
public:
    FIELDS(DailyRequestUI_ProgressSlot_GoldCondition, moneyIcon, gauge)

private:
    void _OnUpdate() override;

    Ref<Image> moneyIcon;
    Ref<QuestGauge> gauge;
};
