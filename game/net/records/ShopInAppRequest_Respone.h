/*
 * Returns the server's record of a purchase. Its inapp_idx is the one that ShopInAppGetItem sends
 * back once the purchase is paid.
 */
#pragma once

#include "engine/fields/Fields.h"

namespace WAS::Object {

struct ShopInAppRequest_Respone {
    uint32_t inapp_idx = 0, user_idx = 0;
    std::string guid, itemcode, itemname, trydate;
    int storetype = 0;
    std::string paydate, orderid, currencycode;
    int amount = 0, status = 0;

    FIELDS(ShopInAppRequest_Respone, inapp_idx, user_idx, guid, itemcode, itemname, trydate, storetype, paydate,
           orderid, currencycode, amount, status)
};

} // namespace WAS::Object
