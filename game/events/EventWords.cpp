/*
 * Small helpers shared by the rules of the events: finding a running event, reading numbers kept
 * as text, and changing rewards into what is given or shown. Draws form a circle: take draws from
 * a pool and has the controller count a limited reward, and givenBy hands those counts to the next
 * pool. Saving has two steps, as save asks the controller, while saveRecord turns the state of the
 * game into the record that is sent.
 */
#include "game/events/EventWords.h"

#include "engine/fields/Text.h"
#include "game/data/tables/EventMonopolyData.h"
#include "game/data/tables/EventProgressRewardData.h"
#include "game/data/tables/TravelerData.h"
#include "game/deco/DecoObjectController.h"
#include "game/economy/MoneyDataController.h"
#include "game/framework/loop/GamePlayManager.h"
#include "game/framework/time/GameTimer.h"
#include "game/items/InventoryController.h"
#include "game/net/ServerAPI.h"
#include "game/rewards/Grant.h"
#include "game/rewards/Rewards.h"
#include "game/state/LocalUserInfo.h"
#include "game/state/SavedParts.h"
#include "game/state/records/Amount.h"
#include "game/travelers/GuestLetters.h"

namespace Events {

double now() { return GameTimer::Instance().CurrentTime(); }
void save(int eventId) { controller().UpdateEventInfo(eventId); }
void saveRecord(CurrentEventInfo& event) {
    // The game has to write its state into the record first, because the JSON below is made from
    // the record and would otherwise carry the old state.
    event.game().writeRecord(event);
    const DataObject::LocalEventData& record = *event.localEventData;
    SavedParts::Instance().ChangePart(WAS::ServerAPI::Event_UPDATE_USER, record.eventIdx,
                                      LocalUserInfo::Instance()->EventJson(record));
}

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

bool isDecoEarned(const CurrentEventInfo& event) {
    float needed = event.constantData->max_deco_point;
    int decoId = event.constantData->event_deco_id;
    // An event without a decoration has 0 as its goal or its id; unless these were checked, 0
    // points would be enough to earn it.
    return needed > 0 && decoId > 0 && decoPointsOf(event) >= needed &&
           DecoObjectController::Instance()->GetDecoObjectCount(decoId) == 0;
}

void changeItem(int itemId, int change) {
    // A change of -3 removes 3, and 0 does nothing.
    if (change > 0) InventoryController::Instance()->AddItem(itemId, change, false);
    if (change < 0) InventoryController::Instance()->RemoveItem(itemId, -change);
}

BigInteger refundOf(const ItemElement& material, int seconds) {
    // Some materials are counted in big numbers and have to be read through BigCount. At 50 gold
    // per second, 4 pieces and 60 seconds give 12000.
    BigInteger amount =
        InventoryController::CheckBigIntegerMaterial(material.Id()) ? material.BigCount() : material.Count();
    return MoneyDataController::Instance()->GetGoldPerSecond() * amount * seconds;
}

Found<CurrentEventInfo> running(int eventId) { return controller().GetRunningEvent(eventId); }
Found<CurrentEventInfo> running(int eventId, Event_Game_Type type) {
    auto event = running(eventId);
    return event && event->type() == type ? event : nullptr;
}

int numberOf(std::string_view text) { return DataObject::amountOf(text).toInt(); }
// Adding 3 to "12" leaves "15"; a text that is no number counts as 0 and becomes "3".
void addTo(std::string& number, int change) { number = (DataObject::amountOf(number) + change).toText(); }

// One bad part spoils the whole entry: with a count of 3, "3_0_1" gives 3, 0 and 1, but "3_x_1"
// and "3_0" give nothing. Callers check for empty before they use an index.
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
    // The parts are copied into strings of their own, so they stay valid when the record is
    // rewritten.
    return {parts.begin(), parts.end()};
}

int letterOf(int eventId, int rewardId) {
    // Pieces are looked up first and answer with the letter they become; only then is the reward
    // itself tried as a letter.
    for (auto* pieces : tables().GetEventProgressRewardDataByEventId(eventId))
        if (pieces->need_reward_id == rewardId) return pieces->result_reward_id;
    return GuestLetters::guestOf(rewardId) ? rewardId : 0;
}

EventRewardInfo worthOf(const EventRewardInfo& reward) {
    const DefsValue::RewardInfo asked = asReward(reward), worth = ::worthOf(asked);
    // The same type means that the reward is still of use, and it goes back untouched. Otherwise
    // it becomes rubies, and the before-fields keep what it was, which take needs for its count.
    if (worth.RewardType == asked.RewardType) return reward;
    EventRewardInfo rubies = reward;
    rubies.rewardType = Event_Reward_Type::Ruby;
    rubies.rewardId = 0;
    rubies.rewardAmount = worth.RewardCount;
    rubies.beforeChangeType = reward.rewardType;
    rubies.beforeChangeId = reward.rewardId;
    return rubies;
}

const std::map<int, int>& givenBy(int eventId) {
    // Gives callers something to refer to when the event isn't running. Otherwise the reference
    // points into the event itself, so don't keep it across a new load.
    static const std::map<int, int> none;
    auto event = running(eventId);
    return event ? event->duplicateCheckDic : none;
}

EventRewardInfo take(int eventId, const EventPool& pool) {
    auto prize = pool.Draw();
    if (!prize) return noReward();
    const EventRewardInfo& drawn = prize->reward;
    bool wasChanged = drawn.beforeChangeType != Event_Reward_Type::None;
    if (prize->left != EventPool::endless)
        controller().UpdateEventRewardDuplicateCheck(eventId, wasChanged ? drawn.beforeChangeId : drawn.rewardId, 1);
    return drawn;
}

DefsValue::RewardInfo asReward(const EventRewardInfo& reward) {
    return DefsFunc::CreateRewardInfo(DefsFunc::ChangeRewardType(reward.rewardType), reward.rewardId,
                                      reward.rewardAmount);
}

DefsFunc::IconAndName lookOf(const EventRewardInfo& reward) {
    const DefsValue::RewardInfo& came = reward.instead;
    // What came in its place is shown first; amountOf makes the same choice, so that picture and
    // number belong together.
    if (came.RewardType != DefsValue::E_RewardType::None)
        return DefsFunc::GetRewardInfo(came.RewardType, came.RewardId);
    return {EventController::GetEventRewardItemIcon(reward.rewardType, reward.rewardId),
            EventController::GetEventRewardItemName(reward.rewardType, reward.rewardId)};
}
BigInteger amountOf(const EventRewardInfo& reward) {
    return reward.instead.RewardType == DefsValue::E_RewardType::None ? reward.rewardAmount : reward.instead.amount();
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
    // The place of the drawn weight is used as the grade, so the weights have to stay in the order
    // of the enum.
    return Event_Grade_Type(drawIndex({common, uncommon, rare, epic}));
}

} // namespace Events
