#pragma once

#include "engine/fields/Fields.h"

namespace CSVData {

/// Areas that can be opened with rubies.
struct TravelAreaRubyOpenData {
    int id = 0;
    int area_id = 0;   ///< the travel area
    int need_ruby = 0; ///< rubies that open it
    uint8_t showing = 0;

    FIELDS(TravelAreaRubyOpenData, id, area_id, need_ruby, showing)
};

} // namespace CSVData
