#include "game/economy/MoneyDataController.h"
#include "game/framework/MessageSender.h"
#include "game/quests/BeginnerQuestController.h"
#include "game/quests/DailyRequestQuestElement.h"
#include "game/quests/QuestController.h"
#include "game/state/SavedBeginnerQuest.h"
#include "game/state/SavedDailyRequests.h"

// Where messages and the saved state ask the quests.

using DataObject::LocalDailyRequestQuestCondtionData;
using DataObject::LocalDailyRequestQuestData;
using DefsQuest::E_QuestTermType;

/// Quests about an amount look at it anew. There are none outside the game scene.
void MessageSender::reportNeed(E_QuestTermType term) {
    if (Ref<QuestController> quests = QuestController::Instance()) quests->UpdateQuest(term, 0);
}

void SavedBeginnerQuest::CheckBeginnerQuest() {
    if (BeginnerQuestInfo.state == NotStarted) SaveBeginnerQuestData();
    auto controller = BeginnerQuestController::Instance();
    if (controller && BeginnerQuestInfo.state != Running) controller->object().destroy();
}

static LocalDailyRequestQuestCondtionData conditionOf(const DailyRequestQuestElement& element) {
    BigInteger amount = element._need_item_amount;
    if (element._questType == E_TravelerQuestType::GoldScale || element._questType == E_TravelerQuestType::HeartScale)
        amount = element._need_money_amount >= 1 ? element._need_money_amount
                                                 : MoneyDataController::Instance()->GetGoldPerSecond() * amount;
    return {int(element._questType), element._need_item_id, amount.toText()};
}

void SavedDailyRequests::SetDailyRequestQuestData(
    int slot_id, int traveler_id, int special_id, int normal_id, int condition_id, int slot_state,
    const std::vector<std::shared_ptr<DailyRequestQuestElement>>& listQuestElement,
    const std::vector<int>& listProceedingTraveler) {
    LocalDailyRequestQuestData& slot = DailyRequestQuest.slots.findOrAdd(&LocalDailyRequestQuestData::slot_id, slot_id);
    slot = {.slot_id = slot_id,
            .traveler_id = traveler_id,
            .special_id = special_id,
            .normal_id = normal_id,
            .condition_id = condition_id,
            .slot_state = slot_state,
            .travelerProceedingList = listProceedingTraveler};
    for (auto& element : listQuestElement) slot.condition_list.push_back(conditionOf(*element));
    SaveDailyRequestQuestData();
}
