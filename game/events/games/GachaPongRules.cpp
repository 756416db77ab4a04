/*
 * Deals a machine full of capsules whose rewards are fixed in advance, hands them out as they are
 * opened, and trades collected pieces for a letter. `begin` deals when the record is new or names
 * a reward the tables don't hold. From then on the saved list decides what a capsule holds, while
 * the step, raised by each opening, selects the price of the next one. The event's count of given
 * rewards ties these together: a deal starts from it, an opening adds to it, and the pools are
 * built with it.
 */
#include "game/events/games/GachaPongRules.h"

#include "engine/store/Store.h"
#include "game/data/tables/EventCapsuleRewardPoolData.h"
#include "game/data/tables/EventCapsuleStepData.h"
#include "game/data/tables/EventProgressRewardData.h"
#include "game/events/EventWords.h"
#include "game/framework/ResourceManager.h"
#include "game/items/InventoryController.h"
#include "game/travelers/GuestLetters.h"

using Machine = DataObject::EventTypeGachaPongData;

static EventPool capsulesOf(int eventId, Event_Grade_Type grade, const std::map<int, int>& given) {
    return Events::poolOf(Events::tables().GetEventCapsuleRewardPoolDatas(eventId, grade), given);
}

// Without a row for the current step there is no price to compare, so the answer is no.
static bool canAffordNext(const CurrentEventInfo& event) {
    auto step = GachaPongRules::GetCurrentCapsuleStepData(event.id());
    return step && Events::canAfford(event, step->try_fee_material);
}

static const struct GachaPongGame : EventGame {
    GachaPongGame()
        : EventGame(Event_Game_Type::GachaPong, true) {}

    void begin(CurrentEventInfo& event) const override {
        auto& machine = event.record<Machine>();
        readGiven(event, machine.rewardGetInfo);
        // A step of "-1" marks a record that has not been dealt yet; a deal sets it to "1".
        bool isNew = machine.currentGachaStep == "-1";
        // One capsule whose pool row is gone is enough to call for a new deal. An empty list
        // passes, since `all_of` is true of nothing.
        bool isKnown = std::ranges::all_of(machine.currentGachaCapsuleList, [](auto& capsule) {
            return bool(Events::tables().GetEventCapsuleRewardPoolData(capsule.rewardId));
        });
        // A deal that is forced by a missing row passes false here, so the clock of the free
        // filling keeps running from where it was.
        if (isNew || !isKnown) GachaPongRules::SetGachaPongCapsule(event.id(), isNew);
    }
    void writeRecord(CurrentEventInfo& event) const override {
        event.localEventData->questInfoList = event.questEntries();
        writeGiven(event, event.localEventData->rewardGetInfo);
    }
    bool canPay(const CurrentEventInfo& event) const override {
        auto& capsules = event.record<Machine>().currentGachaCapsuleList;
        // An empty list counts as fully opened, so such a machine can't be paid for either.
        return canAffordNext(event) &&
               !std::ranges::all_of(capsules, &DataObject::LocalEventGachaCapsuleInfo::gotReward);
    }
    /// Also for whoever can fill an empty machine again for nothing.
    bool isWaiting(const CurrentEventInfo& event) const override {
        return (canAffordNext(event) && Events::controller().GetEventRefreshRemainTime(event.id()) <= 0) ||
               GuestLetters::hasLetterTo(event.eventData->preview_id1);
    }
    /// The capsule tells its grade.
    EventPool poolOf(int eventId, int capsule) const override {
        // `capsule` is the id of a pool row, the same number that a dealt capsule keeps as its
        // `rewardId`, and not the id of an item.
        auto row = Events::tables().GetEventCapsuleRewardPoolData(capsule);
        return row ? capsulesOf(eventId, row->pool_grade, Events::givenBy(eventId)) : EventPool();
    }
} gachaPongGame;

/// Of the grade that was drawn, or of the first that has any reward left.
static CSVData::EventCapsuleRewardPoolData* drawReward(int eventId, Event_Grade_Type grade,
                                                       const std::map<int, int>& given) {
    using enum Event_Grade_Type;
    // If Rare was drawn but has nothing left, Common is tried next, then Uncommon. Trying the
    // drawn grade a second time changes nothing, as `given` stays the same throughout.
    for (Event_Grade_Type each : {grade, Common, Uncommon, Rare, Epic})
        if (auto drawn = capsulesOf(eventId, each, given).Draw())
            return Events::tables().GetEventCapsuleRewardPoolData(drawn->reward.dataId).get();
    return nullptr;
}

/// Pieces of a letter that would be of no use count as given, though they never were.
static void blockPieces(CurrentEventInfo& event) {
    // The count is set and not added to, so that running this before each deal doesn't make it
    // grow.
    for (auto* letter : Events::tables().GetEventProgressRewardDataByEventId(event.id()))
        if (GuestLetters::useOf(letter->result_reward_id) == LetterUse::Nothing)
            event.duplicateCheckDic[letter->need_reward_id] = letter->need_reward_amount;
}

bool GachaPongRules::SetGachaPongCapsule(int eventId, bool isReset) {
    auto event = Events::running(eventId, Event_Game_Type::GachaPong);
    auto steps = Events::tables().GetEventCapsuleStepDatas(eventId);
    if (!event || steps.empty()) return false;
    // This has to come before the copy below, or useless pieces could still be dealt.
    blockPieces(*event);

    // A copy, because a reward that is dealt but never opened must not count for later deals.
    // Within this deal it does count: a limited reward in the first capsule is already reckoned
    // with when the second is drawn.
    std::map<int, int> given = event->duplicateCheckDic; // or dealt
    std::vector<DataObject::LocalEventGachaCapsuleInfo> deal;
    for (auto* step : steps) {
        auto* row = drawReward(eventId,
                               Events::drawGrade(step->reward_pool_common, step->reward_pool_uncommon,
                                                 step->reward_pool_rare, step->reward_pool_epic),
                               given);
        // Leaving here keeps the old capsules and their step whole, since the machine is written
        // only after each step has found its reward.
        if (!row) return false;
        // Rewards with a `select_max` below 1 are not counted, neither here nor when they are
        // opened.
        if (row->select_max >= 1) given[row->reward_id]++;
        deal.push_back({.rewardId = row->id});
    }
    auto& machine = event->record<Machine>();
    machine.currentGachaStep = "1";
    machine.currentGachaCapsuleList = std::move(deal);
    settings().set(capsuleEventLocalPosKey, "");
    if (isReset) machine.refreshEventLastUpdate = Events::now();
    return true;
}

// Opens the capsule with that index and answers what was fixed for it. An unknown index or a
// missing row answers no reward and leaves the step and the counts alone.
DefsValue::EventRewardInfo GachaPongRules::GetGachaPongCapsuleReward(int eventId, int capsuleIdx) {
    auto machine = Events::recordOf<Machine>(eventId, Event_Game_Type::GachaPong);
    if (!machine) return Events::noReward();
    auto& capsules = machine->currentGachaCapsuleList;
    auto capsule = std::ranges::find(capsules, capsuleIdx, &DataObject::LocalEventGachaCapsuleInfo::numIdx);
    auto row = capsule == capsules.end() ? nullptr : Events::tables().GetEventCapsuleRewardPoolData(capsule->rewardId);
    if (!row) return Events::noReward();
    Events::addTo(machine->currentGachaStep, 1);
    capsule->gotReward = true;
    // Only now does the reward count as given for good; the deal noted it in its own copy alone.
    if (row->select_max >= 1) Events::controller().UpdateEventRewardDuplicateCheck(eventId, row->reward_id, 1);
    return Events::rewardOf(row.get());
}

// Trades for one letter per call, the first in the table that is complete and still of use;
// another complete one waits for the next call.
std::vector<DefsValue::EventRewardInfo> GachaPongRules::TakeLetter(int eventId) {
    if (!Events::running(eventId, Event_Game_Type::GachaPong)) return {};
    for (auto* letter : Events::tables().GetEventProgressRewardDataByEventId(eventId)) {
        const int pieces = InventoryController::Instance()->GetItemCount(letter->need_reward_id);
        if (pieces < letter->need_reward_amount || GuestLetters::useOf(letter->result_reward_id) == LetterUse::Nothing)
            continue;
        // All pieces held are taken, not just those needed: with 5 needed and 7 held, 7 go and one
        // letter comes.
        Events::changeItem(letter->need_reward_id, -pieces);
        auto whole = Events::reward(letter->result_reward_type, letter->result_reward_id, letter->result_reward_amount);
        return {Events::controller().GiveDrawn(eventId, whole, E_GetItemPrice::Item, pieces)};
    }
    return {};
}

// After the last capsule the step is one past the table, so it is held to the last row: with 9
// steps, a step of 10 reads row 9.
Found<CSVData::EventCapsuleStepData> GachaPongRules::GetCurrentCapsuleStepData(int eventId) {
    auto machine = Events::recordOf<Machine>(eventId, Event_Game_Type::GachaPong);
    if (!machine) return nullptr;
    int last = int(Events::tables().GetEventCapsuleStepDatas(eventId).size());
    return Events::tables().GetEventCapsuleStepData(eventId,
                                                    std::min(Events::numberOf(machine->currentGachaStep), last));
}

std::string GachaPongRules::CapsuleLook(Event_Capsule_Type type) {
    constexpr const char* names[] = {"capsule_material", "capsule_accessory", "capsule_item", "capsule_deco",
                                     "capsule_special"};
    // The cast turns a negative value into a huge one, so this single comparison catches both ends
    // of the range.
    return size_t(type) < std::size(names) ? names[size_t(type)] : "";
}

Asset<Sprite> GachaPongRules::GetGachaCapsuleSprite(Event_Capsule_Type capsule_Type, int eventId) {
    std::string look = CapsuleLook(capsule_Type);
    if (look.empty()) return {};
    return ResourceManager::LoadSpriteFromAtlas(Events::tables().GetEventMaterialDataAtlas(eventId), look);
}
