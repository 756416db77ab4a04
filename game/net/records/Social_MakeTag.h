#pragma once

#include "game/net/records/BaseRequest.h"

namespace WAS::Object {

struct Social_MakeTag : BaseRequest {
    std::string name;
    int img_id = 1, local = 0; ///< a traveler's face, and the language
    std::string ver;

    FIELDS(Social_MakeTag, name, img_id, local, ver)
};

} // namespace WAS::Object
