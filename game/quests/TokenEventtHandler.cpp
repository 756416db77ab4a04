/*
 * Keeps the missions of the current token event and pays their rewards. Init builds them from the
 * event's rows and the save, UpdateQuest sends a report to one mission and saves it, and Claim
 * marks a mission as rewarded before granting. Saving uses the event id of the TokenFactory, so
 * the list has to match the current event, which Init sees to by dropping missions of other
 * events.
 */
#include "game/quests/TokenEventtHandler.h"

#include "game/economy/MoneyDataController.h"
#include "game/platform/LogManager.h"
#include "game/rewards/Grant.h"
#include "game/rewards/Rewards.h"
#include "game/state/LocalUserInfo.h"

void TokenEventtHandler::Init() {
    const TokenProductFactory& event = MoneyDataController::Instance()->TokenFactory;
    // With no rows the present list is left untouched.
    if (event.currEventMissionDatas.empty()) return;
    for (const CSVData::EventTokenMissionData* row : event.currEventMissionDatas) {
        // A mission already in the list keeps its count and its listeners, so Init can be
        // repeated.
        if (std::ranges::count(tokenEventElements, row->id, &TokenEventElement::idx)) continue;
        auto saved = LocalUserInfo::Instance()->GetTokenMission(row->event_id, row->id);
        // A mission without a saved record starts at 0 and unrewarded.
        tokenEventElements.emplace_back(*row, saved ? saved->count : 0, saved && saved->isRewardComplete);
    }
    tokenEventElements.remove_if([&](auto& mission) { return mission.eventID != event.currEventID; });
    // Sorting a std::list relinks its nodes, so references to missions stay valid. The elements
    // could not be assigned anyway, having const members.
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

// The mark ends IsRewardWaiting, so a second call answers false. Listeners are told last and see a
// state that is already saved.
bool TokenEventtHandler::GetRewardMission(TokenEventElement& mission) {
    if (!mission.IsRewardWaiting()) return false;
    mission.GetRewardQuest();
    _Save(mission);
    mission.onUpdate();
    return true;
}

DefsValue::RewardInfo TokenEventtHandler::RewardOf(const TokenEventElement& mission) {
    const auto& row = mission.TokenMissionData();
    bool isToken = row.reward_type == DefsValue::E_RewardType::Token; // whose picture is found by the event
    return DefsFunc::CreateRewardInfo(row.reward_type, isToken ? row.event_id : row.reward_id, row.reward_value);
}

bool TokenEventtHandler::Claim(TokenEventElement& mission) {
    // The mark comes before the grant, so a repeated claim stops here and grants nothing.
    if (!GetRewardMission(mission)) return false;
    DefsValue::RewardInfo reward = RewardOf(mission);
    if (reward.RewardType == DefsValue::E_RewardType::Ruby)
        LogManager::OnAnalyticsLogEvent("Ruby_Get", "AchievementClear", reward.RewardCount);
    grant(reward,
          {.route = E_GetItemRoute::EventTokenMission, .paid = {{E_GetItemPrice::Token, mission.idx}}, .flies = false});
    MoneyDataController::Instance()->TokenFactory.SendLog(DefsValue::E_TokenLogType::Mission,
                                                          mission.TokenMissionData().order, 1);
    // Runs after both the mark and the grant.
    LocalUserInfo::Instance()->DoImmediatelyUpdateUserData();
    return true;
}
