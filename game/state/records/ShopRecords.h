/*
 * Records what was bought in the shop and what is still on offer. Limited and ad items extend the
 * common purchase record, and LocalShop keeps a list for each kind. The pools of the random boxes
 * stand in a record of their own.
 */
#pragma once

#include "engine/fields/Fields.h"
#include "engine/fields/RecordList.h"

namespace DataObject {

struct LocalShopBuyData {
    int id = 0;
    int event_id = 0;
    int buyCount = 0;

    FIELDS(LocalShopBuyData, id, event_id, buyCount)
};

// FIELDS here names only what is added; id, event_id and buyCount are named in that of the base.
struct LocalShopLimitedItem : LocalShopBuyData {
    double expiredTime = 0;

    FIELDS(LocalShopLimitedItem, expiredTime)
};

struct LocalShopAdsItem : LocalShopBuyData {
    // -1 cannot be a number of ads left, so it differs from 0, when none remain.
    int adRemainCount = -1;
    double coolTime = 0;

    FIELDS(LocalShopAdsItem, adRemainCount, coolTime)
};

// The spelling Alram runs through the type and its list, but isPopupAlarm has the usual one; a
// search for either misses the other.
struct LocalShopPackageAlramData {
    int id = 0;
    bool isShowAlram = false;
    bool isNewMark = false;
    bool isPopupAlarm = false;
    int order = 0;

    FIELDS(LocalShopPackageAlramData, id, isShowAlram, isNewMark, isPopupAlarm, order)
};

struct LocalShop {
    int whale = 0; ///< the material that the whale wears; never lowered
    bool isSubscribe = false;
    engine::RecordList<LocalShopAdsItem> listAdsItem;
    engine::RecordList<LocalShopLimitedItem> listLimitedItem;
    engine::RecordList<LocalShopBuyData> listPackageBuyItem;
    engine::RecordList<LocalShopPackageAlramData> listPackageAlramData;

    FIELDS(LocalShop, whale, isSubscribe, listAdsItem, listLimitedItem, listPackageBuyItem, listPackageAlramData)
};

/// What the random boxes still have to give.
struct LocalShopRandomBox {
    std::vector<int> currentRandomAccPoolList;
    std::vector<int> currentRandomAccRarePoolList;
    std::vector<int> currentRandomDecoPoolList;
    std::vector<int> currentRandomDecoRarePoolList;
    std::vector<int> currentRandomRecipePoolList;
    std::vector<int> currentRandomRecipeRarePoolList;

    FIELDS(LocalShopRandomBox, currentRandomAccPoolList, currentRandomAccRarePoolList, currentRandomDecoPoolList,
           currentRandomDecoRarePoolList, currentRandomRecipePoolList, currentRandomRecipeRarePoolList)
};

} // namespace DataObject
