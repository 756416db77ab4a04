#pragma once

#include "game/net/records/BaseRequest.h"

namespace WAS::Object {

/// The account goes over to another one with the makers of the device.
struct AppleLoginRequest : BaseRequest {
    std::string old_legacyid, old_platformuserid, new_legacyid;
    std::string platform_token; ///< proves the new one

    FIELDS(AppleLoginRequest, old_legacyid, old_platformuserid, new_legacyid, platform_token)
};

} // namespace WAS::Object
