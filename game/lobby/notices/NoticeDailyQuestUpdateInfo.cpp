#include "game/lobby/notices/NoticeDailyQuestUpdateInfo.h"

#include "game/data/CSVDataManager.h"
#include "game/data/tables/TravelerData.h"
#include "game/quests/daily/DailyRequestQuestController.h"
#include "game/quests/daily/screens/DailyRequestUI_ProgressSlot_Condition.h"

COMPONENT(NoticeDailyQuestUpdateInfo)

void NoticeDailyQuestUpdateInfo::SetData(int slotId) {
    Ref<DailyRequestQuestSlot> slot = DailyRequestQuestController::Instance()->GetQuestSlot(slotId);
    if (!slot || slot->TravelerId() == 0) return;
    if (slot->TravelerId() != _traveler_id || slot->ConditionId() != _condition_id) {
        _traveler_id = slot->TravelerId();
        _condition_id = slot->ConditionId();
        _travelerIcon->setSprite(CSVDataManager::Instance().GetTravelerDataInAll(_traveler_id)->UiIcon());
        auto& needs = slot->ListQuestElement();
        for (size_t index = 0; index < _conditionSlots.size(); index++) {
            bool isAsked = index < needs.size() && needs[index].QuestType() != E_TravelerQuestType::None;
            isAsked ? _conditionSlots[index]->SetInfo(needs[index]) : _conditionSlots[index]->Release();
            _conditionSlots[index]->object().setShown(isAsked);
        }
    }
    ShowInfo();
}
