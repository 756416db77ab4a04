#include "game/quests/TokenEventtHandler.h"

#include "game/economy/MoneyDataController.h"
#include "game/state/LocalUserInfo.h"

void TokenEventtHandler::Init() {
    const TokenProductFactory& event = MoneyDataController::Instance()->TokenFactory;
    if (event.currEventMissionDatas.empty()) return;
    for (const CSVData::EventTokenMissionData* row : event.currEventMissionDatas) {
        if (std::ranges::count(tokenEventElements, row->id, &TokenEventElement::idx)) continue;
        auto saved = LocalUserInfo::Instance()->GetTokenMission(row->event_id, row->id);
        tokenEventElements.emplace_back(*row, saved ? saved->count : 0, saved && saved->isRewardComplete);
    }
    tokenEventElements.remove_if([&](auto& mission) { return mission.eventID != event.currEventID; });
    tokenEventElements.sort([](auto& a, auto& b) { return a.TokenMissionData().order < b.TokenMissionData().order; });
}

void TokenEventtHandler::_Save(const TokenEventElement& mission) {
    LocalUserInfo::Instance()->SaveTokenMissionData(MoneyDataController::Instance()->TokenFactory.currEventID,
                                                    mission.idx, mission.Count(), mission.IsRewardComplete());
}

void TokenEventtHandler::UpdateQuest(E_QuestTermType eQuestType, int nCount, int nId) {
    auto first = std::ranges::find(tokenEventElements, eQuestType, &QuestElement::QuestType);
    if (first != tokenEventElements.end() && first->UpdateQuest(nCount, nId, true)) _Save(*first);
}

bool TokenEventtHandler::GetRewardMission(TokenEventElement& mission) {
    if (!mission.IsRewardWaiting()) return false;
    mission.GetRewardQuest();
    _Save(mission);
    mission.onUpdate();
    return true;
}
