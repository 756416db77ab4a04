#pragma once

#include "engine/fields/Fields.h"

namespace CSVData {

/// Places, each a scene part that holds travel areas.
struct TravelPlaceData {
    int id = 0;
    std::string assets_bundle; ///< resource folder of the place
    std::string prefab;        ///< name of the place's scene object inside that folder

    FIELDS(TravelPlaceData, id, assets_bundle, prefab)
};

} // namespace CSVData
