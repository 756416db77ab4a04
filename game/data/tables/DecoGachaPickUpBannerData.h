/*
 * Plain row that ties a reward id to its banner picture, named by atlas and sprite.
 */
#pragma once

#include "engine/fields/Fields.h"

namespace CSVData {

struct DecoGachaPickUpBannerData {
    int id = 0;
    int link_reward_id = 0;
    std::string banner_img_path; ///< atlas
    std::string banner_img;      ///< sprite

    FIELDS(DecoGachaPickUpBannerData, id, link_reward_id, banner_img_path, banner_img)
};

} // namespace CSVData
