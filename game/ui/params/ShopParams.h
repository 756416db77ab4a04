/*
 * Carries what the shop, package, gacha and wardrobe screens are told when they open. The records
 * are plain aggregates with defaults, so an opener names only the fields that matter to it. Most
 * of the data is held by value, and several records also take a callback from the opener.
 */
#pragma once

#include "engine/content/Asset.h"
#include "engine/fields/Found.h"
#include "engine/render/Sprite.h"
#include "game/Engine.h"
#include "game/data/EventRewardInfo.h"
#include "game/data/RewardInfo.h"
#include "game/data/tables/Rows.h"
#include "game/framework/localization/Phrase.h"

class ShopBase;
// The underlying type is given so that the enum can be a member below without its definition. It
// has to match the one in the definition.
enum class ItemShopTabType : int;
namespace Pebblestone::Actor {
class BaseActor;
}

ENUM(PackageSubscribePathInType, Direct, Traveler, Event, Shop, Attendance)
ENUM(GachaDropProbabilityDataType, Shop, Event, PersonalEvent, CostumeRandomBox, CostumeCraft, MiniGame)

namespace UI {

/// PurchasePopup
struct UIParamBaseInappPop {
    Found<CSVData::ShopData> shopData;
    Callback<void()> callAction;
};

/// ShopUI
struct UIParamShopData {
    // Empty braces give the value 0, whichever tab that is.
    ItemShopTabType tapType{};
    ShopCategoryType categoryType{};
    E_UIType uiType{}; ///< the screen to return to
};

/// PackagePopupUI
struct UIParamShopPackageData {
    Found<CSVData::ShopData> shopData;
    std::string priceText;
    Callback<void()> buyAction;
    PackageSubscribePathInType pathInType{};
};

/// SubscribePopupUI
struct UIParamShopSubscribeData {
    Found<CSVData::ShopData> shopData;
    std::string priceText;
    Callback<void()> buyAction;
    PackageSubscribePathInType pathInType{};
};

/// AdBoostingUI
struct UIParamShopHeartBoostingPopupData {
    bool isFromShop = false;
    DefsValue::E_MoneyType priceType{};
    int boostingTime = 0;
    int price = 0;
    int itemId = 0;
    Callback<void()> buyCompleteAction;
};

/// PackageAlarmUI
struct UIParamShopPackageAlarmData {
    int shopId = 0;
};

/// A thing that came out of a box.
struct RandomItemData {
    int id = 0, count = 0;
    DefsValue::E_RewardType rewardType{};
    BigInteger goldInstead{}; ///< for one too many
};

/// GachaOpenUI
struct UIParamGachaOpenData {
    std::vector<RandomItemData> rewardItemList;
    int shopBoxTypeId = -1; ///< of rewards that came from no box
    bool isFromMainEvent = false;
    int eventId = 0;
    std::vector<DefsValue::EventRewardInfo> eventRewardInfoList;
    // Shared, so the shop lives at least as long as this record does.
    std::shared_ptr<ShopBase> shopBase;
    int multiCount = 1;
};

/// GachaDropProbabilityUI
struct UIParamGachaDropProbabilityData {
    GachaDropProbabilityDataType dataType{};
    Phrase title, desc;
    Asset<Sprite> itemIcon;
    int itemGroupId = 0;
    // Starts at -1 here but at 0 in UIParamGachaOpenData, so the two can't be tested for "not set"
    // in the same way.
    int eventId = -1;
};

/// ItemInfoListUI
struct UIParamItemInfoListData {
    Phrase title;
    Asset<Sprite> itemIcon;
    std::vector<DefsValue::ItemListSlotInfo> itemList;
};

/// CostumeShopPreviewUI
struct UIParamCostumePreviewData {
    bool isFromEvent = false;
    int costumeId = 0;
};

/// WardrobeUI
struct UIParamWardrobeData {
    // Of() fills these fields by name in one overload and by position in the other, so their order
    // has to stay as it is.
    int actorId = -1;
    Ref<Pebblestone::Actor::BaseActor> baseActor;
    bool costumSale = false;
    int costumId = -1;

    /// Makes a record with both the id and the actor, from either.
    static UIParamWardrobeData Of(Ref<Pebblestone::Actor::BaseActor> actor);
    // Of(7, true, 12) gives actorId 7, the actor found for 7, costumSale true and costumId 12.
    // Of(7) leaves the sale off and costumId at -1.
    static UIParamWardrobeData Of(int travelerId, bool sale = false, int id = -1);
};

} // namespace UI
