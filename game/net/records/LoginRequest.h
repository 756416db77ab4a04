#pragma once

#include "game/net/records/BaseRequest.h"

namespace WAS::Object {

/// Lets the player in. What the makers of the device know comes in the fields of the base.
struct LoginRequest : BaseRequest {
    int gamecode = 0;
    std::string nickname;
    int sex = 0, age = 0;
    int guestyn = 0;      ///< 1 when the player is not signed in with the makers of the device
    std::string deviceid; ///< its model
    std::string adid;
    int ostopverno = 0;
    std::string country;
    uint32_t user_lv = 0;
    uint32_t change_platformId = 0; ///< 1 when the account goes over to the one with the makers of the device
    std::string ver;                ///< of the game
    std::string host_guid;          ///< the number of the player whose invitation has led here

    // Names are no secrets; these prove that the player is who the names say.
    std::string device_key, platform_token;

    FIELDS(LoginRequest, gamecode, nickname, sex, age, guestyn, deviceid, adid, ostopverno, country, user_lv,
           change_platformId, ver, host_guid, device_key, platform_token)
};

} // namespace WAS::Object
