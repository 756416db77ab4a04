#pragma once

#include "engine/content/Asset.h"
#include "engine/fields/Fields.h"
#include "engine/render/Sprite.h"

namespace CSVData {

/// Guide popups.
struct GuidePopUpData {
    int id = 0;
    std::string local_title;
    std::string local_desc;     ///< localization key of the text
    std::string guide_img_path; ///< resource folder of the guide picture
    std::string guide_img;      ///< name of the picture in that folder (a single sprite, not an atlas entry)
    int guide_info_id = 0;      ///< the lines under the picture (GuidePopUpInfoData)
    int isgameguide = 0;        ///< 1: one of those shown in turn while an ad plays

    engine::Asset<engine::Sprite> GetGuideImg() const;

    FIELDS(GuidePopUpData, id, local_title, local_desc, guide_img_path, guide_img, guide_info_id, isgameguide)
};

} // namespace CSVData
