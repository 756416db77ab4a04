#pragma once

#include "game/Engine.h"
#include "game/state/records/TokenRecords.h"

/// Missions and rewards of the season's token event. Unlike other events it is saved on the device.
class SavedTokenEvents {
public:
    static constexpr const char* TOKENMISSION = "TokenMission";
    static constexpr const char* TOKENREWARD = "TokenReward";

    DataObject::LocalTokenEventMissionDataList TokenEventMissions;
    DataObject::LocalTokenRewardDataList TokenRewardDatas;

    void SaveTokenMissionData();
    void SaveTokenMissionData(int currEventID, int nId, int nCount, bool isRewardComplete);
    Found<DataObject::LocalTokenEventMissionData> GetTokenMission(int eventIdx, int nId);

    void SaveTokenRewardData();
    void SaveTokenRewardData(int currEventID, int nId, int nCount);
    int GetTokenRewardCnt(int eventIdx, int nId) const; ///< how often it was claimed

    /// Clears what belongs to a season, for the next one.
    void ResetEventTokenDatas();
    void SetEventTokenID(int eventTokenID);
};
