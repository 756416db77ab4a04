/*
 * Holds progress in token events: missions, rewards and explorations. Entries carry the
 * currEventIdx of their event, and a list type gathers those of each kind.
 */
#pragma once

#include "engine/fields/Fields.h"
#include "engine/fields/RecordList.h"

// Token events and explorations.

namespace DataObject {

struct LocalTokenEventMissionData {
    // Together with questId this tells entries apart when several events share one list.
    int currEventIdx = 0;
    int questId = 0;
    int count = 0;
    bool isRewardComplete = false;

    FIELDS(LocalTokenEventMissionData, currEventIdx, questId, count, isRewardComplete)
};

struct LocalTokenEventMissionDataList {
    engine::RecordList<LocalTokenEventMissionData> TokenMissionDatas;

    FIELDS(LocalTokenEventMissionDataList, TokenMissionDatas)
};

struct LocalTokenRewardData {
    int currEventIdx = 0;
    int rewardIdx = 0;
    int count = 0;

    FIELDS(LocalTokenRewardData, currEventIdx, rewardIdx, count)
};

struct LocalTokenRewardDataList {
    // FIELDS repeats this spelling, so a new name has to be given in both places.
    engine::RecordList<LocalTokenRewardData> TokenRewwardDatas;

    FIELDS(LocalTokenRewardDataList, TokenRewwardDatas)
};

struct LocalExplorationData {
    int currEventIdx = 0;
    int placeId = 0;
    bool isExploration = false;
    double startTime = 0;
    double endTime = 0;
    int clearCnt = 0;

    FIELDS(LocalExplorationData, currEventIdx, placeId, isExploration, startTime, endTime, clearCnt)
};

struct LocalExplorationDataList {
    // Stands on the list and not on an entry, so one waiting time holds for all explorations
    // together.
    double adCoolTime = 0; ///< when it ends
    engine::RecordList<LocalExplorationData> ExplorationDatas;

    FIELDS(LocalExplorationDataList, adCoolTime, ExplorationDatas)
};

} // namespace DataObject
