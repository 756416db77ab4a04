#pragma once

#include "game/Engine.h"
#include "game/state/records/ShopRecords.h"

/// What the player has bought and seen in the shop.
class SavedShop {
public:
    static constexpr const char* SHOP = "Shop";

    DataObject::LocalShop Shop;

    void SaveShopData();

    // Packages, which each event sells anew
    void InitPackageBuyItem();
    Found<DataObject::LocalShopBuyData> GetPackageBuyItem(int shop_id, int eventId);
    int GetPackageBuyItemCount(int shop_id, int eventId);
    void BuyPackageItem(int shop_id, int eventId);
    /// Whether it is not sold out, and brings no traveler that the player has.
    bool IsCanPackageBuy(int shop_id, int eventId);

    // What is on sale for a while from the moment the player may have it
    Found<DataObject::LocalShopLimitedItem> GetLimitedItem(int shop_id, int eventId);
    void SetLimitedItem(int packageId);

    // What is paid for with ads
    Found<DataObject::LocalShopAdsItem> GetAdsItem(int shop_id);
    void SetAdsItem(int shop_id, double coolTime); ///< until then there is no other
    void SetAdsItem(int shop_id, int adCount);     ///< so many are left today
    void CheckAllRandomBoxAdLimit();               ///< fills it for each box

    // New packages, which the lobby tells of
    Found<DataObject::LocalShopPackageAlramData> GetPackageAlarm(int shop_id);
    void AddPackageAlarmData(int shop_id, bool isPopupAlarm, int order);
    void RemovePackagePopupAlarmData(int shop_id);
    void RemovePackageNewMark(int shop_id);
    bool IsPackageNewMark(int shop_id) const;
    bool IsPackageNewMark() const;
    bool IsPackageNewMarkExceptEventPackage() const;
};
