/*
 * Counts plays of mini games and keeps the reward slots of the current period. A reset rebuilds
 * the slots from the reward table and sets a new end time. Claiming marks a slot in that list, and
 * resets first when the slot is missing.
 */
#include "game/state/SavedMiniGames.h"

#include "game/data/CSVDataManager.h"
#include "game/data/tables/MiniGameConstantData.h"
#include "game/data/tables/MiniGamePassRewardData.h"
#include "game/framework/time/GameTimer.h"
#include "game/state/LocalUserInfo.h"

using DataObject::LocalMiniGameCurrentRewardData;
using DataObject::LocalMiniGameData;

void SavedMiniGames::SaveMiniGameData() { LocalUserInfo::Instance()->AddSaveList(MINIGAME, false); }

LocalMiniGameData& SavedMiniGames::GetMiniGameData(int miniGameId) {
    return MiniGame.dataList.findOrAdd(&LocalMiniGameData::id, miniGameId);
}
int SavedMiniGames::PlayMiniGame(int miniGameId) {
    // This looks up without adding: a game that has no record gives 0 and the play is not counted.
    auto game = MiniGame.dataList.find(&LocalMiniGameData::id, miniGameId);
    if (!game) return 0;
    MiniGame.playCount++;
    SaveMiniGameData();
    // The number after this play is given: 3 before it gives 2.
    return --game->playLimit;
}

void SavedMiniGames::ResetMiniGameRewardData(bool pointReset) {
    CSVDataManager& tables = CSVDataManager::Instance();
    auto& rewards = MiniGame.currentRewardInfoList;
    // The claims go with the old slots, whatever pointReset says; that flag decides only about the
    // points.
    rewards.clear();
    for (const CSVData::MiniGamePassRewardData* row : tables.MiniGamePassRewardDatas())
        rewards.push_back({.dataId = row->id, .slotIdx = row->slot_idx});
    if (pointReset) MiniGame.currentTotalPoint = "0";
    MiniGame.endTime = GameTimer::Instance().CurrentTime() +
                       tables.MiniGameConstantData().minigame_play_period_day * GameTimer::ONE_DAY;
    SaveMiniGameData();
}

bool SavedMiniGames::IsGotMiniGameReward(int slotIdx) const {
    auto reward = MiniGame.currentRewardInfoList.find(&LocalMiniGameCurrentRewardData::slotIdx, slotIdx);
    return reward && reward->isGotReward;
}
/// A slot that the table has got since then begins a new period.
void SavedMiniGames::GetMiniGameReward(int slotIdx) {
    // Searched anew each time, because a reset clears and refills the list, and a result from
    // before it would not belong to the new slots.
    auto find = [&] { return MiniGame.currentRewardInfoList.find(&LocalMiniGameCurrentRewardData::slotIdx, slotIdx); };
    // The points are kept with false, but the claims of the other slots are gone, too.
    if (!find()) ResetMiniGameRewardData(false);
    if (auto reward = find()) reward->isGotReward = true;
    SaveMiniGameData();
}
