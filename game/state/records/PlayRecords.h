#pragma once

#include "engine/fields/Fields.h"
#include "engine/fields/RecordList.h"
#include "game/data/Enumerations.h"

// Healing points, mini games and dream pictures.

ENUM(HealingPointState, None, InProduction, Complete)

namespace DataObject {

struct LocalHealingPointObjectData {
    int objectId = -1;
    HealingPointState currentState{};
    double startTime = 0;

    FIELDS(LocalHealingPointObjectData, objectId, currentState, startTime)
};

struct LocalHealingPointData {
    bool isFirstComplete = false;
    int productionTotalCount = 0;
    int cumulativeHealingPoint = 0;
    int isCumulativeRewardCurrentStep = 1;
    int rewardRound = 1;
    int lastRound = 0;
    engine::RecordList<LocalHealingPointObjectData> objectList;

    FIELDS(LocalHealingPointData, isFirstComplete, productionTotalCount, cumulativeHealingPoint,
           isCumulativeRewardCurrentStep, rewardRound, lastRound, objectList)
};

struct LocalMiniGameData {
    int id = -1;
    double useSkillTime = 0;
    int playLimit = -1;

    FIELDS(LocalMiniGameData, id, useSkillTime, playLimit)
};

struct LocalMiniGameCurrentRewardData {
    int dataId = 0;
    int slotIdx = 0;
    bool isGotReward = false;

    FIELDS(LocalMiniGameCurrentRewardData, dataId, slotIdx, isGotReward)
};

struct LocalMiniGame {
    engine::RecordList<LocalMiniGameData> dataList;
    int playCount = 0; ///< for quests
    double endTime = 0;
    std::string currentTotalPoint = "0"; ///< coins
    engine::RecordList<LocalMiniGameCurrentRewardData> currentRewardInfoList;

    /// The coins, with those that lie in the inventory moved over. What was moved ends with the period, and what comes
    /// in after its end waits for the next.
    const std::string& GetTotalPoint();

    FIELDS(LocalMiniGame, dataList, playCount, endTime, currentTotalPoint, currentRewardInfoList)
};

struct LocalDreamPictureSlotData {
    int slotIdx = 0;
    bool isFindingPicture = false;
    double endDreamingTime = 0;
    int remainAdCount = 0;

    /// When the dream ends, as skills shorten it.
    double GetEndDreamingTime() const;

    FIELDS(LocalDreamPictureSlotData, slotIdx, isFindingPicture, endDreamingTime, remainAdCount)
};

struct LocalDreamPictureData {
    int id = 0;
    std::vector<int> remainPieceList;
    std::vector<int> openedPieceList;

    FIELDS(LocalDreamPictureData, id, remainPieceList, openedPieceList)
};

struct LocalDreamPicture {
    engine::RecordList<LocalDreamPictureSlotData> dreamPictureSlotList;
    engine::RecordList<LocalDreamPictureData> dreamPictureDataList;

    FIELDS(LocalDreamPicture, dreamPictureSlotList, dreamPictureDataList)
};

} // namespace DataObject
