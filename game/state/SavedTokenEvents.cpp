/*
 * Keeps the progress of token event missions and the claimed rewards in two lists, where a record
 * is found by its event id together with the mission or reward id. The overloads with arguments
 * write one record and then call those without, which put the list on the save list of
 * LocalUserInfo. The id of the running event is kept apart from them, in the User data.
 */
#include "game/state/SavedTokenEvents.h"

#include "game/economy/MoneyDataController.h"
#include "game/state/LocalUserInfo.h"

using Mission = DataObject::LocalTokenEventMissionData;
using Reward = DataObject::LocalTokenRewardData;

void SavedTokenEvents::SaveTokenMissionData() { LocalUserInfo::Instance()->AddSaveList(TOKENMISSION, false); }
void SavedTokenEvents::SaveTokenMissionData(int currEventID, int nId, int nCount, bool isRewardComplete) {
    // The whole record is replaced, so nCount has to be the new total and isRewardComplete has to
    // be passed again even if it did not change.
    TokenEventMissions.TokenMissionDatas.findOrAdd(&Mission::currEventIdx, currEventID, &Mission::questId,
                                                   nId) = {currEventID, nId, nCount, isRewardComplete};
    SaveTokenMissionData();
}
Found<Mission> SavedTokenEvents::GetTokenMission(int eventIdx, int nId) {
    return TokenEventMissions.TokenMissionDatas.find(&Mission::currEventIdx, eventIdx, &Mission::questId, nId);
}

void SavedTokenEvents::SaveTokenRewardData() { LocalUserInfo::Instance()->AddSaveList(TOKENREWARD, false); }
void SavedTokenEvents::SaveTokenRewardData(int currEventID, int nId, int nCount) {
    // Here too nCount is the total and not a step: going from 2 claims to 3 takes a 3.
    TokenRewardDatas.TokenRewwardDatas.findOrAdd(&Reward::currEventIdx, currEventID, &Reward::rewardIdx, nId).count =
        nCount;
    SaveTokenRewardData();
}
int SavedTokenEvents::GetTokenRewardCnt(int eventIdx, int nId) const {
    auto claimed = TokenRewardDatas.TokenRewwardDatas.find(&Reward::currEventIdx, eventIdx, &Reward::rewardIdx, nId);
    return claimed ? claimed->count : 0;
}

void SavedTokenEvents::SetEventTokenID(int eventTokenID) {
    LocalUserInfo& player = *LocalUserInfo::Instance();
    player.User.tokenEventID = eventTokenID;
    player.SaveLocalUserData();
}

void SavedTokenEvents::ResetEventTokenDatas() {
    // Both lists are emptied before they are saved, or the old season would be written again. The
    // id set by SetEventTokenID is not touched.
    TokenEventMissions.TokenMissionDatas.clear();
    TokenRewardDatas.TokenRewwardDatas.clear();
    SaveTokenMissionData();
    SaveTokenRewardData();
    MoneyDataController::Instance()->ResetToken();
}
