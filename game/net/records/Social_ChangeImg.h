/*
 * Sends the picture that the player changes to, as img_id.
 */
#pragma once

#include "game/net/records/BaseRequest.h"

namespace WAS::Object {

struct Social_ChangeImg : BaseRequest {
    int img_id = 0;

    FIELDS(Social_ChangeImg, img_id)
};

} // namespace WAS::Object
