#pragma once

#include "engine/ui/Image.h"
#include "game/lobby/notices/MenuQuestGroup_Slot.h"

class DailyRequestUI_ProgressSlot_Condition;

/// Shows for a while who has made a request, and how much of it the player has.
class NoticeDailyQuestUpdateInfo : public MenuQuestGroup_Slot {
public:
    FIELDS(NoticeDailyQuestUpdateInfo, _travelerIcon, _conditionSlots)

    using MenuQuestGroup_Slot::SetData;
    void SetData(int slotId);

private:
    Ref<Image> _travelerIcon;
    std::vector<Ref<DailyRequestUI_ProgressSlot_Condition>> _conditionSlots;
    int _traveler_id = 0, _condition_id = 0; ///< of the request that it is filled with
};
