#pragma once

#include "game/framework/Message.h"

class ShopBase;
enum class ShopCategoryType : int;

namespace Message {

/// Open the purchase popup for a shop item.
struct ShopItemOpenPurchasePopup : Coded<eMESSAGE_CODE::ShopItemOpenPurchasePopup> {
    std::shared_ptr<::ShopBase> shopBase;
};

/// Open the popup that resets the random-box pool of a shop tab.
struct ShopResetRandomBoxPopup : Coded<eMESSAGE_CODE::ShopResetRandomBoxPopup> {
    ShopCategoryType shopCategory{};
};

/// Heart boosting can be had for watching an ad.
struct HeartBoostingAdsActive : Coded<eMESSAGE_CODE::HeartBoostingAdsActive> {};

/// Heart boosting can't be had for an ad any more.
struct HeartBoostingAdsDeactive : Coded<eMESSAGE_CODE::HeartBoostingAdsDeactive> {};

/// A shop item's price or state changed after a purchase or an ad.
struct ShopPriceUpdate : Coded<eMESSAGE_CODE::ShopPriceUpdate> {};

/// A package alarm was added (isOpen true; isDuplicate true when the package already had an alarm record) or
/// taken away (isOpen false).
struct PackageNewAlarmUpdate : Coded<eMESSAGE_CODE::PackageNewAlarmUpdate> {
    int shopId = 0;
    bool isOpen = false;
    bool isDuplicate = false;
};

/// Something that the shop's red dots depend on changed (a new mark removed, a purchase, an ad).
struct ShopNotificationUpdate : Coded<eMESSAGE_CODE::ShopNotificationUpdate> {};

/// The server's user-update information (first-purchase flags) was stored.
struct FirstPurchaseUpdate : Coded<eMESSAGE_CODE::FirstPurchaseUpdate> {};

} // namespace Message
