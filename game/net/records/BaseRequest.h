#pragma once

#include "engine/fields/Fields.h"

namespace WAS::Object {

/// Who asks. The server client fills it in.
struct BaseRequest {
    uint32_t user_idx = 0;
    std::string guid;
    std::string platformuserid, legacyid; ///< those of the save, unless the request is about others
    std::string session_id;
    int platformcode = 15, oscode = 20; ///< this client

    void TakePlayer(const BaseRequest& player);

    FIELDS(BaseRequest, user_idx, guid, platformuserid, legacyid, session_id, platformcode, oscode)
};

} // namespace WAS::Object
