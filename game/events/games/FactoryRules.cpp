/*
 * Runs the factory event: levels and prices of its product lines, timed boosts, earnings while
 * away, and the pass whose steps open with the total sold. FactoryGame::begin must come first, as
 * it brings the record's lists to full length and the rest indexes them after checking just the
 * slot number. Most changes go through changeFactory, which saves after them. Cheers and fever are
 * noted twice, once for play and once for the time away; ending a boost clears the first, and
 * EndGetOfflineProductPrice clears the second.
 */
#include "game/events/games/FactoryRules.h"

#include "game/data/definitions/LogToken.h"
#include "game/data/tables/EventFactoryConstantData.h"
#include "game/data/tables/EventPassRewardData.h"
#include "game/events/EventWords.h"
#include "game/platform/LogManager.h"
#include "game/state/records/Amount.h"

#include <cmath>

using FactoryRecord = DataObject::EventTypeFactoryData;
using FactoryRow = CSVData::EventFactoryConstantData;

static Found<FactoryRecord> factory(int eventId) {
    return Events::recordOf<FactoryRecord>(eventId, Event_Game_Type::Factory);
}
static const FactoryRow& factoryRow(int eventId) { return *Events::tables().GetEventFactoryConstantData(eventId); }
static bool isFactorySlot(int slotIdx) { return slotIdx >= 0 && slotIdx < FactoryRules::factorySlots; }

// Nothing happens when the factory event isn't running. Otherwise the record is saved after the
// change, even if the change returned early and altered nothing.
static void changeFactory(int eventId, const std::function<void(FactoryRecord&, const FactoryRow&)>& change) {
    if (!factory(eventId)) return;
    change(*factory(eventId), factoryRow(eventId));
    Events::save(eventId);
}

/// A moment no further away than that many seconds; the clock may have been ahead when it was noted. -1 is none yet.
static double soon(double moment, double longest) {
    const double latest = Events::now() + longest;
    // With now at 1000 and 60 seconds at most, -1 and 5000 both become 1060, while 1030 and
    // moments already past stay.
    return moment < 0 ? latest : std::min(moment, latest);
}

static const struct FactoryGame : EventGame {
    FactoryGame()
        : EventGame(Event_Game_Type::Factory) {}

    void begin(CurrentEventInfo& event) const override {
        EventGame::begin(event);
        // One entry for each step of the pass, "0" where nothing was claimed. It has to follow the
        // begin of EventGame, which replaces the whole list; passClaim later refuses slots beyond
        // this length.
        event.rewardGetInfoList.resize(Events::tables().GetEventPassRewardDatas(event.id()).size(), "0");
        auto& record = event.record<FactoryRecord>();
        const FactoryRow& row = factoryRow(event.id());
        constexpr size_t slots = FactoryRules::factorySlots;
        for (auto* flags : {&record.cheerEventSlotIdxList, &record.offlineCheerEventSlotIdxList}) flags->resize(slots);
        for (auto* ends : {&record.cheerEventEndTimeList, &record.offlineCheerEventEndTimeList}) {
            // Slots added here end at 0, a moment long past, and not at -1, so soon leaves them as
            // they are.
            ends->resize(slots);
            for (double& end : *ends) end = soon(end, row.cheer_on_time);
        }
        // The longest fever there can be, extra time included, since the record doesn't say
        // whether a fever was started with it.
        const double fever = row.fever_on_time + row.fever_on_vip_add_time;
        for (double* end : {&record.feverEventEndTime, &record.offlineCheckFeverEventEndTime}) *end = soon(*end, fever);
        record.cheerEventRemainStartTime = soon(record.cheerEventRemainStartTime, row.cheer_cool_time);
        record.luckyEventRemainStartTime = soon(record.luckyEventRemainStartTime, row.lucky_cool_time);
        // StartFactoryFeverEvent counts the wait from the end of the fever. While one is on, the
        // limit must therefore be longer by its length: with 90 seconds of fever and a wait of 300
        // it is 390 from now, and a limit of 300 would cut the wait short.
        record.feverEventRemainStartTime =
            soon(record.feverEventRemainStartTime, row.fever_cool_time + (record.feverEventTimeOn ? fever : 0));
        record.notGetOfflineTimePassed = std::max(record.notGetOfflineTimePassed, 0.);
        // A new record opens the first line at level 0. The others get "-1", which means not open
        // yet; UpdateFactorySlot adds 1 and so brings them to 0.
        if (record.currentSlotLevelList.empty()) record.currentSlotLevelList = {"0"};
        record.currentSlotLevelList.resize(slots, "-1");
    }
    bool isWaiting(const CurrentEventInfo& event) const override {
        return FactoryRules::IsCanGetEventPassReward(event.id());
    }
} factoryGame;

// The lines

Phrase FactoryRules::GetFactorySlotName(int eventId, int slotIdx) {
    constexpr int firstProduct = 90352;
    if (!factory(eventId) || !isFactorySlot(slotIdx)) return "";
    // The products' ids follow each other in the order of the slots, so slot 2 is 90354.
    return EventController::GetEventRewardItemName(Event_Reward_Type::Material, firstProduct + slotIdx);
}

// 0 is also the answer for a wrong slot or an event that isn't running; a line not yet open gives
// -1.
int FactoryRules::GetFactorySlotLevel(int eventId, int slotIdx) {
    auto record = factory(eventId);
    return record && isFactorySlot(slotIdx) ? Events::numberOf(record->currentSlotLevelList[size_t(slotIdx)]) : 0;
}

void FactoryRules::UpdateFactorySlot(int eventId, int slotIdx, bool isUpdate) {
    if (!factory(eventId) || !isFactorySlot(slotIdx)) return;
    Events::addTo(factory(eventId)->currentSlotLevelList[size_t(slotIdx)], 1);
    if (isUpdate) Events::save(eventId);
}

// Adds up the prices of all levels from 1 to `currentSlotLevel` + 1. One level costs the fee plus
// the fee raised to the rounded natural logarithm of the level. With a fee of 10 and level 3,
// level 1 costs 11 and levels 2 to 4 cost 20 each, 71 together. A line at -1 has no level to add.
BigInteger FactoryRules::GetSlotUpgradeNeedPoint(int eventId, int slotIdx, int currentSlotLevel) {
    if (!factory(eventId) || !isFactorySlot(slotIdx)) return 0;
    const FactoryRow& row = factoryRow(eventId);
    double fee = std::array{row.slot1_level_up_fee, row.slot2_level_up_fee, row.slot3_level_up_fee,
                            row.slot4_level_up_fee}[size_t(slotIdx)];
    // All levels with the same rounded logarithm cost the same.
    BigInteger price;
    for (int level = 1, next; level <= currentSlotLevel + 1; level = next) {
        double exponent = std::nearbyint(std::log(level));
        // Jumps to the first level with another price, so high levels need few rounds. The
        // exponent 1 holds for levels 2 to 4 and 2 for levels 5 to 12, as e to the power 2.5 is
        // about 12.2. The limit keeps the last group from reaching past the level asked for.
        next = std::min(int(std::exp(exponent + 0.5)), currentSlotLevel + 1) + 1;
        price += BigInteger(fee + std::nearbyint(std::pow(fee, exponent))) * (next - level);
    }
    return price;
}

// Boosts

int FactoryRules::SetFactoryCheerEvent(int eventId) {
    // Stays -1 when the event isn't running, or when no open line is free of a cheer.
    int asking = -1;
    changeFactory(eventId, [&](FactoryRecord& record, const FactoryRow& row) {
        std::vector<int> working;
        for (int slot = 0; slot < factorySlots; slot++)
            if (record.cheerEventSlotIdxList[size_t(slot)] == 0 && GetFactorySlotLevel(eventId, slot) >= 0)
                working.push_back(slot);
        if (working.empty()) return;
        asking = working[size_t(dice().below(int(working.size())))];
        // Marks the line as asking, which keeps it out of the next choice until
        // EndFactoryCheerEvent. The time of the boost itself starts with StartFactoryCheerEvent.
        record.cheerEventSlotIdxList[size_t(asking)] = record.offlineCheerEventSlotIdxList[size_t(asking)] = 1;
        record.cheerEventRemainStartTime = Events::now() + row.cheer_cool_time;
    });
    return asking;
}

void FactoryRules::StartFactoryCheerEvent(int eventId, int slotIdx) {
    // Has to come before the slot is turned into a size_t, where -1 would become a huge index.
    if (!isFactorySlot(slotIdx)) return;
    changeFactory(eventId, [slot = size_t(slotIdx)](FactoryRecord& record, const FactoryRow& row) {
        record.cheerEventEndTimeList[slot] = record.offlineCheerEventEndTimeList[slot] =
            Events::now() + row.cheer_on_time;
    });
}

void FactoryRules::EndFactoryCheerEvent(int eventId, int slotIdx) {
    if (!isFactorySlot(slotIdx)) return;
    changeFactory(eventId, [slot = size_t(slotIdx)](FactoryRecord& record, const FactoryRow& row) {
        // The offline lists are left as they are, so the time away can still be reckoned with this
        // cheer.
        record.cheerEventSlotIdxList[slot] = 0;
        record.cheerEventEndTimeList[slot] = 0;
        // The wait starts afresh from the end of the cheer and replaces the moment noted when the
        // line began to ask.
        record.cheerEventRemainStartTime = Events::now() + row.cheer_cool_time;
    });
}

void FactoryRules::EndFactoryLuckyEvent(int eventId) {
    changeFactory(eventId, [](FactoryRecord& record, const FactoryRow& row) {
        record.luckyEventRemainStartTime = Events::now() + row.lucky_cool_time;
    });
}

void FactoryRules::StartFactoryFeverEvent(int eventId, int addTime) {
    changeFactory(eventId, [&](FactoryRecord& record, const FactoryRow& row) {
        record.feverEventEndTime = record.offlineCheckFeverEventEndTime = Events::now() + row.fever_on_time + addTime;
        record.feverEventTimeOn = record.offlineCheckFeverTimeOn = true;
        // Counted from the end of the fever, not from now. Starting at 1000 with 60 seconds, 30
        // added and a wait of 300, the fever ends at 1090 and the next may come at 1390.
        record.feverEventRemainStartTime = record.feverEventEndTime + row.fever_cool_time;
    });
}

void FactoryRules::EndFactoryFeverEvent(int eventId) {
    // `offlineCheckFeverTimeOn` stays set until the offline earnings are closed.
    changeFactory(eventId, [](FactoryRecord& record, auto&) { record.feverEventTimeOn = false; });
}

// While nobody looks

void FactoryRules::CheckFactoryOfflineRewardTime(int eventId) {
    changeFactory(eventId, [](FactoryRecord& record, auto&) { record.offlineCheckStartTime = Events::now(); });
}

void FactoryRules::SetFactoryOfflineProductPrice(int eventId, const BigInteger& notGetOfflinePrice) {
    changeFactory(eventId,
                  [&](FactoryRecord& record, auto&) { record.notGetOfflinePrice = notGetOfflinePrice.toText(); });
}

BigInteger FactoryRules::GetFactoryOfflineProductPrice(int eventId) {
    return factory(eventId) ? DataObject::amountOf(factory(eventId)->notGetOfflinePrice) : 0;
}

double FactoryRules::SetFactoryOfflinePassedTime(int eventId, double passedTime) {
    changeFactory(eventId, [&](FactoryRecord& record, const FactoryRow& row) {
        // Time away adds up over several calls until it is collected, but not past the limit: 7000
        // and another 500 with a limit of 7200 make 7200. The caller gets this limited sum.
        record.notGetOfflineTimePassed =
            std::min(record.notGetOfflineTimePassed + passedTime, double(row.offline_reward_max_time));
    });
    return factory(eventId) ? factory(eventId)->notGetOfflineTimePassed : 0;
}

// Closes the time away once its earnings are dealt with. The boosts in play keep their own flags
// and times.
void FactoryRules::EndGetOfflineProductPrice(int eventId) {
    changeFactory(eventId, [](FactoryRecord& record, auto&) {
        record.notGetOfflinePrice = "0";
        record.notGetOfflineTimePassed = 0;
        record.offlineCheckFeverTimeOn = false;
        record.offlineCheerEventSlotIdxList.assign(factorySlots, 0);
        record.offlineCheerEventEndTimeList.assign(factorySlots, 0);
    });
}

// The pass

void FactoryRules::AddFactoryTotalProductSellPrice(int eventId, const BigInteger& addPrice) {
    // The total decides which steps of the pass are open, so it must not go down here; such
    // amounts don't cause a save either.
    if (addPrice <= 0) return;
    changeFactory(eventId, [&](FactoryRecord& record, auto&) {
        record.totalSellProductValue = (GetFactoryTotalProductSellPrice(eventId) + addPrice).toText();
    });
}

BigInteger FactoryRules::GetFactoryTotalProductSellPrice(int eventId) {
    return factory(eventId) ? DataObject::amountOf(factory(eventId)->totalSellProductValue) : 0;
}

static Found<std::string> passClaim(int eventId, int rewardSlotIdx) {
    auto event = Events::running(eventId, Event_Game_Type::Factory);
    // A negative slot becomes a huge number, so the one comparison with the size refuses it too.
    // What comes back points into the event's own list, and writing to it changes the claim.
    auto slot = size_t(rewardSlotIdx);
    return event && slot < event->rewardGetInfoList.size() ? &event->rewardGetInfoList[slot] : nullptr;
}

bool FactoryRules::IsGetFactoryPassReward(int eventId, int rewardSlotIdx) {
    auto claim = passClaim(eventId, rewardSlotIdx);
    return claim && *claim == "1";
}

void FactoryRules::GetFactoryPassReward(int eventId, int rewardSlotIdx) {
    constexpr int eventOfTheHouse = 28, slotOfTheHouse = 64;
    auto claim = passClaim(eventId, rewardSlotIdx);
    if (!claim) return;
    *claim = "1";
    Events::save(eventId);
    if (eventId == eventOfTheHouse && rewardSlotIdx == slotOfTheHouse)
        LogManager::SimpleEvent(DefsValue::LogToken::EVENT_FACTORY_END_REWARD);
}

bool FactoryRules::IsStepReached(const Step& step) {
    // The total of an event that isn't running reads as 0, which would reach a step that needs 0
    // points; hence the first test.
    return factory(step.event_id) && GetFactoryTotalProductSellPrice(step.event_id) >= BigInteger(step.need_point);
}
bool FactoryRules::CanTakeStep(const Step& step) {
    return IsStepReached(step) && !IsGetFactoryPassReward(step.event_id, step.slot_idx);
}

/// First it is noted, then given: so it comes once, whatever happens in between.
DefsValue::EventRewardInfo FactoryRules::TakeStep(const Step& step) {
    Events::controller().GetEventEndReward(step.event_id, step.reward_id);
    GetFactoryPassReward(step.event_id, step.slot_idx);
    auto reward = Events::reward(step.reward_type, step.reward_id, step.reward_amount, 0, step.id);
    return Events::controller().GiveDrawn(step.event_id, reward, E_GetItemPrice::Event, step.id);
}

// Stops at the first step that is reached and not yet claimed. FactoryGame::isWaiting rests on
// this.
bool FactoryRules::IsCanGetEventPassReward(int eventId) {
    return std::ranges::any_of(Events::tables().GetEventPassRewardDatas(eventId),
                               [](auto* step) { return CanTakeStep(*step); });
}
