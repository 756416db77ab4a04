#include "game/events/games/GachaPongRules.h"

#include "engine/store/Store.h"
#include "game/data/tables/EventCapsuleRewardPoolData.h"
#include "game/data/tables/EventCapsuleStepData.h"
#include "game/events/EventWords.h"
#include "game/framework/ResourceManager.h"
#include "game/travelers/TravelerController.h"

using Machine = DataObject::EventTypeGachaPongData;

std::optional<int> GachaPongRules::BlockedCapsuleReward(const CurrentEventInfo& event) {
    if (event.type() != Event_Game_Type::GachaPong ||
        !TravelerController::Instance()->IsHaveTravelerAndTicket(event.eventData->preview_id1))
        return std::nullopt;
    return event.id() == 10 ? 90172 : event.id() == 6 ? 90132 : 0;
}

/// Of the grade that was drawn, or of the first that has any reward left.
static CSVData::EventCapsuleRewardPoolData* drawReward(int eventId, Event_Grade_Type grade, std::map<int, int>& given) {
    using enum Event_Grade_Type;
    for (Event_Grade_Type each : {grade, Common, Uncommon, Rare, Epic}) {
        auto pool = Events::tables().GetEventCapsuleRewardPoolDatas(eventId, each);
        std::erase_if(pool,
                      [&](auto* row) { return row->select_max >= 1 && given[row->reward_id] >= row->select_max; });
        if (auto* row = Events::draw(pool)) return row;
    }
    return nullptr;
}

bool GachaPongRules::SetGachaPongCapsule(int eventId, bool isReset) {
    constexpr int allPieces = 10;
    auto event = Events::running(eventId, Event_Game_Type::GachaPong);
    auto steps = Events::tables().GetEventCapsuleStepDatas(eventId);
    if (!event || steps.empty()) return false;
    if (auto blocked = BlockedCapsuleReward(*event)) event->duplicateCheckDic[*blocked] = allPieces;

    std::map<int, int> given = event->duplicateCheckDic; // or dealt
    std::vector<DataObject::LocalEventGachaCapsuleInfo> deal;
    for (auto* step : steps) {
        auto* row = drawReward(eventId,
                               Events::drawGrade(step->reward_pool_common, step->reward_pool_uncommon,
                                                 step->reward_pool_rare, step->reward_pool_epic),
                               given);
        if (!row) return false;
        if (given.contains(row->reward_id)) given[row->reward_id]++;
        deal.push_back({.rewardId = row->id});
    }
    auto& machine = event->record<Machine>();
    machine.currentGachaStep = "1";
    machine.currentGachaCapsuleList = std::move(deal);
    settings().set(capsulePositions, "");
    if (isReset) machine.refreshEventLastUpdate = Events::now();
    return true;
}

DefsValue::EventRewardInfo GachaPongRules::GetGachaPongCapsuleReward(int eventId, int capsuleIdx) {
    auto machine = Events::recordOf<Machine>(eventId, Event_Game_Type::GachaPong);
    if (!machine) return Events::noReward();
    auto& capsules = machine->currentGachaCapsuleList;
    auto capsule = std::ranges::find(capsules, capsuleIdx, &DataObject::LocalEventGachaCapsuleInfo::numIdx);
    auto row = capsule == capsules.end() ? nullptr : Events::tables().GetEventCapsuleRewardPoolData(capsule->rewardId);
    if (!row) return Events::noReward();
    Events::addTo(machine->currentGachaStep, 1);
    capsule->gotReward = true;
    if (row->select_max >= 1) Events::controller().UpdateEventRewardDuplicateCheck(eventId, row->reward_id, 1);
    return Events::rewardOf(row.get());
}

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
    return size_t(type) < std::size(names) ? names[size_t(type)] : "";
}

Asset<Sprite> GachaPongRules::GetGachaCapsuleSprite(Event_Capsule_Type capsule_Type, int eventId) {
    std::string look = CapsuleLook(capsule_Type);
    if (look.empty()) return {};
    return ResourceManager::LoadSpriteFromAtlas(Events::tables().GetEventMaterialDataAtlas(eventId), look);
}
