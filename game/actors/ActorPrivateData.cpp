/*
 * Looks up the two table rows of an actor, from its traveler row or from an id.
 */
#include "game/actors/ActorPrivateData.h"

#include "game/data/CSVDataManager.h"

ActorPrivateData::ActorPrivateData(const CSVData::TravelerData& travelerData)
    : tableData(&travelerData)
    , statData(CSVDataManager::Instance().GetTravelerPrivateData(travelerData.private_data_id).get()) {
    // Static, because statData goes on pointing at it after the constructor has returned.
    static const CSVData::TravelerPrivateData usual;
    if (!statData) statData = &usual;
}

ActorPrivateData::ActorPrivateData(int id)
    : ActorPrivateData(*CSVDataManager::Instance().GetTravelerData(id)) {}
