#pragma once

#include "engine/fields/Fields.h"
#include "engine/fields/RecordList.h"
#include "game/data/Enumerations.h"
#include "game/state/records/LocalWanderingPoint.h"

// The base camp, the travel areas and what stands in them.

namespace DataObject {

struct LocalBaseCampTalentData {
    DefsValue::E_BaseCampTalentType talentType{};
    int level = 0;
    int bonusLevel = 0;

    FIELDS(LocalBaseCampTalentData, talentType, level, bonusLevel)
};

struct LocalBaseCampData {
    int tier = 0;
    int envLevel = 0; ///< of the base camp
    engine::RecordList<LocalBaseCampTalentData> talentDatas;
    int TalentAccumulationLevel = 0; ///< all levels together, for quests

    FIELDS(LocalBaseCampData, tier, envLevel, talentDatas, TalentAccumulationLevel)
};

struct LocalTravelAreaData {
    bool isOpen = false;
    int id = 0;
    int level = 0;

    FIELDS(LocalTravelAreaData, isOpen, id, level)
};

struct LocalTravelDataList {
    int TravelAccumulationLevel = 0; ///< all levels together, for quests
    engine::RecordList<LocalTravelAreaData> TravelAreaList;
    int TravelAreaTrainType = 0;

    /// The highest id among the open areas; -1 when there is none.
    int GetLastOpenedArea() const;

    FIELDS(LocalTravelDataList, TravelAccumulationLevel, TravelAreaList, TravelAreaTrainType)
};

struct LocalHappyProductObjectList {
    std::vector<int> OpenedHeartObjectDataIdList; ///< in the order in which they were opened

    FIELDS(LocalHappyProductObjectList, OpenedHeartObjectDataIdList)
};

struct LocalWanderingList {
    std::vector<int> PlaceIdList; ///< that were looked at already
    engine::RecordList<LocalWanderingPoint> UnusableWanderingList;

    FIELDS(LocalWanderingList, PlaceIdList, UnusableWanderingList)
};

struct LocalLandmarkElement {
    int id = 0;
    int link = 0; ///< landmark id
    int lv = 0;
    double time = 0; ///< of the last use of its skill

    FIELDS(LocalLandmarkElement, id, link, lv, time)
};

struct LocalLandmark {
    engine::RecordList<LocalLandmarkElement> LandmarkInventory;

    FIELDS(LocalLandmark, LandmarkInventory)
};

} // namespace DataObject
