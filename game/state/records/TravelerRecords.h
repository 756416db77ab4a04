#pragma once

#include "engine/fields/Fields.h"
#include "engine/fields/RecordList.h"
#include "game/data/Enumerations.h"

namespace DataObject {

/// A place where a traveler wears something.
struct LocalTravelerAccData {
    AttachPivotType type{};
    int id = 0; ///< of the accessory
    bool open = false;

    FIELDS(LocalTravelerAccData, type, id, open)
};

struct LocalTravelerData {
    int id = 0;
    int hlv = 0; ///< happiness level, and points towards the next
    int hexp = 0;
    int hdropPt = 0;          ///< points towards the next hairball
    double ctime = 0;         ///< of the last use of the skill
    int costumeId = 0;        ///< 0: none
    std::vector<int> letters; ///< 1 for each happiness level whose letter was read
    engine::RecordList<LocalTravelerAccData> accParts;
    bool isHide = false;

    engine::Found<LocalTravelerAccData> GetLocalTravelerAccData(AttachPivotType type);
    void OpenAcc(AttachPivotType type);
    bool IsOpenAcc(AttachPivotType type);
    int GetAccId(AttachPivotType type);
    void ChangeAccId(AttachPivotType type, int accId);

    FIELDS(LocalTravelerData, id, hlv, hexp, hdropPt, ctime, costumeId, letters, accParts, isHide)
};

/// A traveler that a running event lends.
struct LocalTempTravelerData {
    int travelerId = 0;
    int eventId = 0;

    FIELDS(LocalTempTravelerData, travelerId, eventId)
};

struct LocalTravelerDataList {
    int HappyAccumulationLevel = 0; ///< all levels gained, for quests
    int MultipleMaterialType = 0;   ///< how many gifts are given at once: 0 to 3
    engine::RecordList<LocalTravelerData> Travelers;
    engine::RecordList<LocalTempTravelerData> TempTravelers;
    std::vector<int> FavoritTravelerIdList;

    FIELDS(LocalTravelerDataList, HappyAccumulationLevel, MultipleMaterialType, Travelers, TempTravelers,
           FavoritTravelerIdList)
};

struct LocalTravelerExplorationData {
    int travelerID = 0;
    int explorationID = 0;
    int travelerFatigue = 0;
    double lastFatigueTime = 0;

    FIELDS(LocalTravelerExplorationData, travelerID, explorationID, travelerFatigue, lastFatigueTime)
};

struct LocalTravelerExplorationDataList {
    engine::RecordList<LocalTravelerExplorationData> TravelerDatas;

    FIELDS(LocalTravelerExplorationDataList, TravelerDatas)
};

} // namespace DataObject
