#pragma once

#include "engine/fields/Found.h"
#include "game/data/tables/TravelerData.h"
#include "game/data/tables/TravelerPrivateData.h"

/// The rows that make an actor who it is.
struct ActorPrivateData {
    ActorPrivateData() = default;
    explicit ActorPrivateData(const CSVData::TravelerData& travelerData);
    explicit ActorPrivateData(int id); ///< throws when there is no such traveler

    engine::Found<const CSVData::TravelerData> tableData;
    engine::Found<const CSVData::TravelerPrivateData> statData; ///< the defaults, when its row names none
};
