#pragma once

#include "engine/fields/Fields.h"

namespace CSVData {

/// Constants of the dream-picture collection.
struct DreamPictureConstantData {
    int start_dream_material_id = 0;      ///< material spent to start a dream
    int start_dream_material_count = 0;   ///< amount of that material
    int need_find_dream_picture_time = 0; ///< seconds a dream takes
    int need_ad_button_show_time = 0;     ///< seconds that must remain for an ad to be offered
    int reduce_find_time_by_ad = 0;       ///< seconds one ad takes off a dream
    int ad_oneday_limit = 0;              ///< ads per slot per day

    FIELDS(DreamPictureConstantData, start_dream_material_id, start_dream_material_count, need_find_dream_picture_time,
           need_ad_button_show_time, reduce_find_time_by_ad, ad_oneday_limit)
};

} // namespace CSVData
