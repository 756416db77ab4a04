#pragma once

#include "game/net/records/BaseRequest.h"

namespace WAS::Object {

struct CouponCheck : BaseRequest {
    std::string coupon; ///< as the player has typed it

    FIELDS(CouponCheck, coupon)
};

} // namespace WAS::Object
