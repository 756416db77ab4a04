/*
 * Keeps the level and open state of each travel area, and the points and places that cannot be
 * used for wandering. The two groups are saved under separate keys, so a change to one does not
 * put the other on the save list. TravelAccumulationLevel is a running sum that is kept in step
 * whenever SaveLocalTravelData sets a level.
 */
#include "game/state/SavedTravelAreas.h"

#include "engine/math/Numbers.h"
#include "game/framework/Lists.h"
#include "game/state/LocalUserInfo.h"

using AreaData = DataObject::LocalTravelAreaData;

void SavedTravelAreas::SaveTravelData() { LocalUserInfo::Instance()->AddSaveList(TRAVEL, false); }

AreaData& SavedTravelAreas::SaveLocalTravelData(int nId, int nUpgradeLevel) {
    AreaData& area = Travel.TravelAreaList.findOrAdd(&AreaData::id, nId);
    // Only the difference is added: from level 2 to 5 the sum grows by 3. This has to come before
    // area.level is overwritten, or the difference would be 0.
    Travel.TravelAccumulationLevel += nUpgradeLevel - area.level;
    area.level = nUpgradeLevel;
    area.isOpen = nUpgradeLevel > 0;
    SaveTravelData();
    return area;
}

Found<AreaData> SavedTravelAreas::GetLocalTravelData(int areaId) {
    return Travel.TravelAreaList.find(&AreaData::id, areaId);
}
int SavedTravelAreas::GetLocalTravelAreaLevel(int areaId) const {
    auto area = Travel.TravelAreaList.find(&AreaData::id, areaId);
    return area ? area->level : 0;
}
bool SavedTravelAreas::IsOpenedArea(int areaId) const {
    auto area = Travel.TravelAreaList.find(&AreaData::id, areaId);
    return area && area->isOpen;
}
// Adds up the levels of the list it is given, closed areas included, without using
// TravelAccumulationLevel.
int SavedTravelAreas::GetLocalTravelTotalLevel(const RecordList<AreaData>& areas) {
    int total = 0;
    for (const AreaData& area : areas) total += area.level;
    return total;
}

void SavedTravelAreas::ChangeTravelAreaTrainType(int type) {
    Travel.TravelAreaTrainType = type;
    SaveTravelData();
}

void SavedTravelAreas::DeleteTravelAreaData() {
    auto& areas = Travel.TravelAreaList;
    // Walks from the back and stops before index 0: with three areas it looks at 2 and then 1.
    // With one area or none the loop does not run.
    for (size_t i = areas.size(); i-- > 1;) {
        if (!areas[i].isOpen) continue;
        // Only the flag changes. The record, its level and the accumulated level stay, so
        // GetLocalTravelAreaLevel still returns the old level.
        areas[i].isOpen = false;
        return SaveTravelData();
    }
}

void SavedTravelAreas::SaveWanderingData() { LocalUserInfo::Instance()->AddSaveList(WANDERING, false); }

Found<LocalWanderingPoint> SavedTravelAreas::GetLocalTravelUnusableWanderingData(int placeId, int areaId, int pointId) {
    return Wandering.UnusableWanderingList.find(&LocalWanderingPoint::placeId, placeId, &LocalWanderingPoint::areaId,
                                                areaId, &LocalWanderingPoint::pointId, pointId);
}
LocalWanderingPoint& SavedTravelAreas::SaveLocalTravelUnusableWanderingData(int placeId, int areaId, int pointId,
                                                                            Vec3 point) {
    // Coordinates are kept to two decimals, so 1.237 becomes 1.24. The stored position can thus
    // differ a little from the one passed in, and points should be matched by their three ids.
    auto rounded = [](float value) { return float(roundHalfEven(double(value), 2)); };
    LocalWanderingPoint& unusable =
        Wandering.UnusableWanderingList.findOrAdd(&LocalWanderingPoint::placeId, placeId, &LocalWanderingPoint::areaId,
                                                  areaId, &LocalWanderingPoint::pointId, pointId);
    unusable.position = {rounded(point.x), rounded(point.y), rounded(point.z)};
    SaveWanderingData();
    return unusable;
}
LocalWanderingPoint& SavedTravelAreas::SaveLocalTravelUnusableWanderingData(const LocalWanderingPoint& wanderingPoint) {
    return SaveLocalTravelUnusableWanderingData(wanderingPoint.placeId, wanderingPoint.areaId, wanderingPoint.pointId,
                                                wanderingPoint.position);
}
void SavedTravelAreas::SaveLocalTravelUnusableWanderingPlaceData(int placeId) {
    // A place is listed once however often it is reported, but the save is asked for each time.
    addOnce(Wandering.PlaceIdList, placeId);
    SaveWanderingData();
}
