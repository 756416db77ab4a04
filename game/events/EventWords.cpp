#include "game/events/EventWords.h"

#include "engine/fields/Text.h"
#include "game/data/tables/EventMonopolyData.h"
#include "game/framework/loop/GamePlayManager.h"
#include "game/framework/time/GameTimer.h"
#include "game/items/InventoryController.h"
#include "game/state/records/Amount.h"

namespace Events {

double now() { return GameTimer::Instance().CurrentTime(); }
void save(int eventId) { controller().UpdateEventInfo(eventId); }

void setAlarm(E_AlarmType type, int count) {
    GamePlayManager::Instance()->GameAlarmController().UpdateAlarm(type, count, E_AlarmActiveInfo::Red);
}

int materialOf(int eventId) {
    return InventoryController::Instance()->GetItemCount(controller().GetEventMainMaterialId(eventId));
}

float decoPointsOf(const CurrentEventInfo& event) {
    auto board = tables().GetEventMonopolyData(event.id());
    return float(board ? InventoryController::Instance()->GetItemCount(board->deco_need_material_id)
                       : numberOf(event.localEventData->eventDecoPoint));
}

void changeItem(int itemId, int change) {
    if (change > 0) InventoryController::Instance()->AddItem(itemId, change, false);
    if (change < 0) InventoryController::Instance()->RemoveItem(itemId, -change);
}

Found<CurrentEventInfo> running(int eventId) { return controller().GetRunningEvent(eventId); }
Found<CurrentEventInfo> running(int eventId, Event_Game_Type type) {
    auto event = running(eventId);
    return event && event->type() == type ? event : nullptr;
}

int numberOf(std::string_view text) { return DataObject::amountOf(text).toInt(); }
void addTo(std::string& number, int change) { number = (DataObject::amountOf(number) + change).toText(); }

std::vector<int> numbersOf(std::string_view entry, size_t count) {
    std::vector<int> numbers;
    for (std::string_view part : engine::split(entry, '_')) {
        auto number = BigInteger::parse(part);
        if (!number) return {};
        numbers.push_back(number->toInt());
    }
    return numbers.size() == count ? numbers : std::vector<int>();
}

std::vector<std::string> entriesOf(std::string_view text) {
    if (text.empty()) return {};
    auto parts = engine::split(text, ';');
    return {parts.begin(), parts.end()};
}

EventRewardInfo reward(Event_Reward_Type type, int id, int amount, int grade, int dataId) {
    return {.dataId = dataId,
            .rewardType = type,
            .rewardId = id,
            .rewardAmount = amount,
            .beforeChangeType = Event_Reward_Type::None,
            .beforeChangeId = -1,
            .isReal = true,
            .grade = grade};
}

Event_Grade_Type drawGrade(int common, int uncommon, int rare, int epic) {
    return Event_Grade_Type(drawIndex({common, uncommon, rare, epic}));
}

} // namespace Events
