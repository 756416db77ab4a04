#pragma once

#include "engine/fields/Fields.h"

namespace CSVData {

struct TravelerTagData {
    int id = 0; ///< the tag id used in like_tag
    std::string local_name;

    FIELDS(TravelerTagData, id, local_name)
};

} // namespace CSVData
