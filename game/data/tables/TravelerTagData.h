#pragma once

#include "engine/fields/Fields.h"

namespace CSVData {

struct TravelerTagData {
    int id = 0; ///< the tag id used in like_tag
    std::string local_name;
    std::vector<std::string> local_line; ///< localization keys of what a traveler who likes it may say

    FIELDS(TravelerTagData, id, local_name, local_line)
};

} // namespace CSVData
