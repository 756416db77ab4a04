#pragma once

#include "game/net/records/BaseRequest.h"

namespace WAS::Object {

/// A purchase for real money begins.
struct ShopInAppRequest : BaseRequest {
    std::string itemcode, itemname;
    int storetype = 0;
    std::string currencycode = "KRW";

    FIELDS(ShopInAppRequest, itemcode, itemname, storetype, currencycode)
};

} // namespace WAS::Object
