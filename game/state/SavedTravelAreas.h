#pragma once

#include "game/Engine.h"
#include "game/state/records/WorldRecords.h"

/// The travel areas that the player has opened, and where in them nobody can stop.
class SavedTravelAreas {
public:
    static constexpr const char* TRAVEL = "Travel";
    static constexpr const char* WANDERING = "Wandering";

    DataObject::LocalTravelDataList Travel;
    DataObject::LocalWanderingList Wandering;

    void SaveTravelData();
    /// An area is open from level 1 on.
    DataObject::LocalTravelAreaData& SaveLocalTravelData(int nId, int nUpgradeLevel);
    Found<DataObject::LocalTravelAreaData> GetLocalTravelData(int areaId);
    int GetLocalTravelAreaLevel(int areaId) const; ///< 0 when the player does not have it
    bool IsOpenedArea(int areaId) const;
    static int GetLocalTravelTotalLevel(const RecordList<DataObject::LocalTravelAreaData>& areas);
    void ChangeTravelAreaTrainType(int type);
    void DeleteTravelAreaData(); ///< closes the last one that is open, but never the first

    void SaveWanderingData();
    Found<LocalWanderingPoint> GetLocalTravelUnusableWanderingData(int placeId, int areaId, int pointId);
    LocalWanderingPoint& SaveLocalTravelUnusableWanderingData(int placeId, int areaId, int pointId, Vec3 point);
    LocalWanderingPoint& SaveLocalTravelUnusableWanderingData(const LocalWanderingPoint& wanderingPoint);
    void SaveLocalTravelUnusableWanderingPlaceData(int placeId);
};
