/*
 * Holds the steps that the kinds of shop goods share, while derived classes supply BuyItem and
 * BuyComplete. Init ties an item to its table row and gives it an ad part if an ad pays for it. A
 * purchase for real money runs from the popup to the store and comes back through BuyComplete.
 * _Completed then closes a purchase: bonus first, then listeners, the user data and the messages
 * to the screens.
 */
#include "game/shop/ShopBase.h"

#include "game/data/RewardInfo.h"
#include "game/data/tables/ShopData.h"
#include "game/economy/MoneyDataController.h"
#include "game/framework/MessageSender.h"
#include "game/items/InventoryController.h"
#include "game/net/WASServerClient.h"
#include "game/shop/InAppManager.h"
#include "game/shop/Shop.h"
#include "game/shop/ShopManager.h"
#include "game/shop/rows/ShopAdsItem.h"
#include "game/state/LocalUserInfo.h"
#include "game/ui/UIManager.h"
#include "game/ui/params/ShopParams.h"

using DefsValue::E_MoneyType;

void ShopBase::Init(Found<CSVData::ShopData> row) {
    shopData = row;
    // Other rows keep adsItem null, and the checks elsewhere read that as having no pause to wait
    // for.
    if (row->price_type != E_MoneyType::Ads) return;
    // The virtual call works because Init runs after construction. From the constructor it would
    // miss the override of a derived class.
    adsItem = _CreateShopAdsItem();
    adsItem->Init(row);
}

std::shared_ptr<ShopAdsItem> ShopBase::_CreateShopAdsItem() const { return std::make_shared<ShopAdsItem>(); }

std::string ShopBase::StorePriceText() const {
    auto product = InAppManager::Instance().GetProductInfoByProductName(shopData->price_id_aos);
    return product ? product->price : "0";
}

bool ShopBase::_IsInApp() const { return shopData->price_type == E_MoneyType::InApp; }

bool ShopBase::_IsOnlineAndRested() const {
    // A row without an ad part needs just the network.
    return WASServerClient::Instance().IsConnectNetwork() && (!adsItem || adsItem->IsActive());
}

/// What has ended meanwhile is sold no more, whichever popup is still open.
void ShopBase::_AskForMoney() {
    auto buy = [this] {
        // The cast to void drops what toast returns, so that both ways out of the lambda return
        // nothing.
        if (!ShopManager::Instance()->CanBeBought(*shopData)) return void(toast("local_shop_package_date_end"));
        InAppManager::Instance().BuyProduct(shopData->price_id(), shopData->id, {this, &ShopBase::BuyComplete}, {});
    };
    UIManager::Instance().Show(E_UIType::PurchasePopup, UI::UIParamBaseInappPop{shopData, {this, buy}});
}

void ShopBase::_AskTheShop() { MessageSender::Instance().ShopItemOpenPurchasePopup(shared_from_this()); }

void ShopBase::_Fly(E_MoneyType moneyType, const BigInteger& amount) const {
    constexpr int icons = 5;
    // Without a visible widget there is no place to start from, so a zero position goes out
    // together with the flag !isSeen.
    bool isSeen = widget && widget->active();
    MessageSender::Instance().MoneyAcquireIconEffect(
        moneyType, amount, isSeen ? widget->transform().position() : Vec3(), icons, !isSeen, false, false);
}

void ShopBase::_Log(const DefsValue::RewardInfo& reward, const PriceList& paid, const std::string& seqKey) {
    InventoryController::Instance()->SendGetItemLog(E_GetItemRoute::Shop, reward, paid, seqKey);
}

void ShopBase::_Completed() {
    // The bonus has to be credited before the listeners run and the user data is updated, or both
    // would miss it.
    PostBuyComplete();
    onBuyComplete();
    LocalUserInfo::Instance()->DoImmediatelyUpdateUserData();
    MessageSender::Instance().ShopPriceUpdate();
    MessageSender::Instance().ShopNotificationUpdate();
}

/// Diamonds come with what is bought for real money.
void ShopBase::PostBuyComplete() {
    if (!_IsInApp() || shopData->bonus_mileage <= 0) return;
    // A package gets its bonus silently. A bonus of 30 on a Currency row is added and flies to the
    // counter, while on a GrowthPackage row it is added without icons.
    bool isSilent = DefsFunc::IsPackage(shopData->category);
    MoneyDataController::Instance()->AddInappDia(shopData->bonus_mileage, isSilent);
    if (!isSilent) _Fly(E_MoneyType::Dia, shopData->bonus_mileage);
}
