#pragma once

#include "engine/fields/Fields.h"

namespace WAS::Object {

/// Who asks. The server client fills it in.
struct BaseRequest {
    uint32_t user_idx = 0;
    std::string guid, platformuserid, legacyid, session_id;
    int platformcode = 0, oscode = 0;

    FIELDS(BaseRequest, user_idx, guid, platformuserid, legacyid, session_id, platformcode, oscode)
};

} // namespace WAS::Object
