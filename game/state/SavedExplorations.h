#pragma once

#include "game/Engine.h"
#include "game/state/records/TokenRecords.h"
#include "game/state/records/TravelerRecords.h"

/// Where travelers explore during a season, and how tired it makes them. A place is asked for without its event; what
/// began first counts.
class SavedExplorations {
public:
    static constexpr const char* EXPLORATION = "Exploration";
    static constexpr const char* TRAVELERDATA = "Travelerdata";

    DataObject::LocalExplorationDataList ExplorationDatas;
    DataObject::LocalTravelerExplorationDataList TravelerDatas;

    using Travelers = std::vector<Found<DataObject::LocalTravelerData>>;
    using Explorers = std::vector<Found<DataObject::LocalTravelerExplorationData>>;

    void SaveExplorationData();
    void StartExploration(const Travelers& localDatas, int placeID, int fatigue, double addTime, int eventID);
    void EndExploration(const Explorers& localDatas, int placeID, int eventID);
    bool IsExploration(int placeID) const;
    bool ExplorationTimeOver(int placeID) const;
    double GetExplorationEndTime(int placeID) const; ///< 0 when there was never one
    void AddRemainTime(int placeID, int addTime);
    double GetAdsCoolTime() const { return ExplorationDatas.adCoolTime; }
    void SetAdsCoolTime(double coolTime);

    void SaveTravelerExplorationData();
    void AddFatigueTraveler(int travelerID, int explorationID, int fatigueID);
    void SetFatigueTraveler(int travelerID, int fatigue, double currTime);
    Explorers GetLocalTravelerExplorationDatas(int explorationID);
    Found<DataObject::LocalTravelerExplorationData> GettLocalTravelerExplorationData(int travelerID);
};
