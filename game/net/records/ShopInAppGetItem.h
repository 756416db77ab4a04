#pragma once

#include "game/net/records/BaseRequest.h"

namespace WAS::Object {

/// A purchase for real money was paid, and its goods handed over.
struct ShopInAppGetItem : BaseRequest {
    static constexpr int unknown = 9999;

    ShopInAppGetItem() = default;
    /// Takes numbers as the store writes them: what is no whole one, such as a price of "4.99", stays unknown.
    ShopInAppGetItem(const std::string& storetype, std::string orderid, const std::string& paytool,
                     std::string itemcode, std::string itemname, std::string currencycode, const std::string& amount,
                     std::string paycountry, uint32_t inapp_idx, int shop_id);

    int storetype = unknown;
    std::string orderid;
    int paytool = unknown;
    std::string itemcode, itemname, currencycode;
    int amount = unknown;
    std::string paycountry;
    uint32_t inapp_idx = 0; ///< of the reply when it began
    int shop_id = 0;
    int normalfriendcnt = 0, basecamplevel = 0, lastopenedareaid = 0, currentquestid = 0; ///< how far the player was

    FIELDS(ShopInAppGetItem, storetype, orderid, paytool, itemcode, itemname, currencycode, amount, paycountry,
           inapp_idx, shop_id, normalfriendcnt, basecamplevel, lastopenedareaid, currentquestid)
};

} // namespace WAS::Object
