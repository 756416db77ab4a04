#pragma once

#include "game/net/records/BaseRequest.h"

namespace WAS::Object {

/// A purchase for real money was paid, and its goods handed over.
struct ShopInAppGetItem : BaseRequest {
    int storetype = 0;
    std::string orderid;
    int paytool = 0;
    std::string itemcode, itemname, currencycode;
    int amount = 0;
    std::string paycountry;
    uint32_t inapp_idx = 0; ///< of the reply when it began
    int shop_id = 0;
    int normalfriendcnt = 0, basecamplevel = 0, lastopenedareaid = 0, currentquestid = 0; ///< how far the player was

    FIELDS(ShopInAppGetItem, storetype, orderid, paytool, itemcode, itemname, currencycode, amount, paycountry,
           inapp_idx, shop_id, normalfriendcnt, basecamplevel, lastopenedareaid, currentquestid)
};

} // namespace WAS::Object
