/*
 * Gives out what events pay, logs it, and keeps small tallies on the event. The three-argument
 * GetEventReward does the granting; the longer one adds a log entry, and GiveDrawn first opens
 * random boxes. Both pass through the short one, so a reward of an event that is not on is
 * returned but not granted. TakeEventDeco pays by itself and writes and sends the result together.
 */
#include "game/data/rules/Icons.h"
#include "game/data/tables/EventMonopolyData.h"
#include "game/data/tables/EventPlayGetMaterialData.h"
#include "game/data/tables/EventRandomRewardData.h"
#include "game/data/tables/TravelerData.h"
#include "game/deco/DecoObjectController.h"
#include "game/events/EventWords.h"
#include "game/items/InventoryController.h"
#include "game/rewards/Grant.h"
#include "game/rewards/Rewards.h"
#include "game/state/LocalUserInfo.h"

using DefsValue::EventRewardInfo;

EventRewardInfo EventController::GetEventReward(int eventId, const EventRewardInfo& rewardInfo, bool doSave) {
    if (!IsSpecificEventOn(eventId)) return rewardInfo;
    EventRewardInfo given = rewardInfo;
    const DefsValue::RewardInfo asked = Events::asReward(rewardInfo), came = grant(asked, {.isSecret = true});
    // If something else was granted than was asked for, the result carries it in instead. Only
    // type and id are compared, so a different amount alone goes unmarked.
    if (came.RewardType != asked.RewardType || came.RewardId != asked.RewardId) given.instead = came;
    if (doSave) UpdateEventInfo(eventId);
    return given;
}

EventRewardInfo EventController::GetEventReward(int eventId, const EventRewardInfo& rewardInfo,
                                                E_GetItemPrice getItemType, int priceId, bool clearRewardInfo,
                                                bool doSave) {
    auto event = GetRunningEvent(eventId);
    if (!event) return rewardInfo;
    // Only this type drops its stored reward list here, both the text in the record and the list
    // parsed from it, so that the two stay alike.
    if (clearRewardInfo && event->type() == Event_Game_Type::MagicPot) {
        event->localEventData->rewardGetInfo.clear();
        event->rewardGetInfoList.clear();
    }
    DefsValue::RewardInfo logged = Events::asReward(Events::worthOf(rewardInfo));
    const EventRewardInfo given = GetEventReward(eventId, rewardInfo, doSave);
    // A reward without a type of its own is logged as an item; what was granted is not affected.
    if (logged.RewardType == DefsValue::E_RewardType::None) logged.RewardType = DefsValue::E_RewardType::Item;
    // The event id travels in priceCount here, because priceId already holds the id of what was
    // paid with or done. GiveDrawn puts the event id in priceId instead.
    InventoryController::Instance()->SendGetItemLog(
        E_GetItemRoute::Event, logged, {{.priceType = getItemType, .priceId = priceId, .priceCount = eventId}}, "0");
    return given;
}

EventRewardInfo EventController::GiveDrawn(int eventId, const EventRewardInfo& reward, E_GetItemPrice priceType,
                                           int priceCount) {
    // A box may hold another box. The limit ends the loop even if boxes lead back to each other; a
    // box that is left after eight draws goes on as it is.
    constexpr int mostBoxes = 8;
    EventRewardInfo given = reward;
    for (int box = 0; box < mostBoxes && given.rewardType == Event_Reward_Type::RandomRewardBox; box++)
        given = SelectEventRandomReward(given.rewardId);
    // The record is not written here, so a caller that has changed it must call UpdateEventInfo
    // itself.
    given = GetEventReward(eventId, Events::worthOf(given), false);
    ItemLog::PriceList paid{{.priceType = priceType, .priceId = eventId, .priceCount = priceCount}};
    // The log names the reward as it was drawn, such as the box, and not what came out of it.
    InventoryController::Instance()->SendGetItemLog(E_GetItemRoute::Event, reward.rewardType, reward.rewardId,
                                                    reward.rewardAmount, paid, "0");
    UpdateUdataInfo();
    return given;
}

void EventController::TellOf(const EventRewardInfo& shown, Ref<Object> from) { tellOf(Events::asReward(shown), from); }

bool EventController::TakeEventDeco(int eventId) {
    auto event = GetRunningEvent(eventId);
    // Asked again at the moment of taking, so that a call without enough points gives nothing.
    if (!event || !Events::isDecoEarned(*event)) return false;
    const CSVData::EventConstantData& rules = *event->constantData;
    DecoObjectController::Instance()->AddDecoObject(rules.event_deco_id, 1, true);
    // Only events with such a row pay the points from the inventory, and they pay the full
    // max_deco_point.
    if (auto board = Events::tables().GetEventMonopolyData(eventId)) // where the points are a material
        Events::changeItem(board->deco_need_material_id, -int(rules.max_deco_point));
    // The record is written first, so that the immediate send carries it together with the
    // decoration and the points paid.
    UpdateEventInfo(eventId);
    LocalUserInfo::Instance()->DoImmediatelyUpdateUserData();
    return true;
}

void EventController::GetEventEndReward(int eventId, int rewardId) {
    // Changes only the record in memory; neither a write nor a send follows from here.
    if (auto record = GetEventLocalData(eventId)) record->eventEndRewardGetList.push_back(rewardId);
}

bool EventController::IsEventRewardInfoExist(int eventId) const {
    auto event = GetRunningEvent(eventId);
    return event && !event->rewardGetInfoList.empty();
}

void EventController::UpdateEventRewardDuplicateCheck(int eventId, int rewardItemId, int rewardItemAmount) {
    // An item seen for the first time starts from 0, as the map creates its entry.
    if (auto event = GetRunningEvent(eventId)) event->duplicateCheckDic[rewardItemId] += rewardItemAmount;
}

int EventController::GetEventRewardDuplicateCheckCount(int eventId, int rewardItemId) const {
    auto event = GetRunningEvent(eventId);
    // The contains check keeps a mere question from adding an empty entry to the map.
    return event && event->duplicateCheckDic.contains(rewardItemId) ? event->duplicateCheckDic[rewardItemId] : 0;
}

static DefsFunc::IconAndName lookOf(Event_Reward_Type type, int id) {
    // Puzzle pieces have a lookup of their own, so their type is not converted.
    return type == Event_Reward_Type::PuzzlePiece ? DefsFunc::GetPuzzlePieceInfo(id)
                                                  : DefsFunc::GetRewardInfo(DefsFunc::ChangeRewardType(type), id);
}
Asset<Sprite> EventController::GetEventRewardItemIcon(Event_Reward_Type type, int id) { return lookOf(type, id).icon; }
Phrase EventController::GetEventRewardItemName(Event_Reward_Type type, int id) { return lookOf(type, id).name; }

EventRewardInfo EventController::SelectEventRandomReward(int groupId) {
    auto drawn = EventGame::of(Event_Game_Type::ExchangeReward).poolOf(-1, groupId).Draw();
    // When the group yields nothing, the caller gets an empty reward instead of an error.
    return drawn ? drawn->reward : Events::noReward();
}

// Each running event with a row for this kind of play adds one material, so two such events give
// two entries.
std::vector<MaterialElement> EventController::GetEventPlayRewardMaterial(Event_Play_Reward_Type categoryType) {
    std::vector<MaterialElement> drops;
    for (const Info& event : _currentEventsDic)
        if (auto drop = Events::tables().GetEventPlayGetMaterialData(event->id(), categoryType))
            drops.emplace_back().Init(GetEventMainMaterialId(event->id()),
                                      dice().range(drop->amount_min, drop->amount_max + 1));
    return drops;
}
