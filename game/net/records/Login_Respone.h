/*
 * Carries the answer to a login, with ids of account and device. Unlike in BaseRequest,
 * platformcode and oscode start at 0 here, not at 15 and 20.
 */
#pragma once

#include "engine/fields/Fields.h"

namespace WAS::Object {

struct Login_Respone {
    std::string logindate, guid, cuid;
    int isloginsucce = 0;
    std::string platformuserid;
    uint32_t gamecode = 0;
    std::string deviceid, macaddress, adid;
    int platformcode = 0, oscode = 0, ostopverno = 0;

    FIELDS(Login_Respone, logindate, guid, cuid, isloginsucce, platformuserid, gamecode, deviceid, macaddress, adid,
           platformcode, oscode, ostopverno)
};

} // namespace WAS::Object
