/*
 * Sells rubies for real money or for a watched ad, and both ways end in BuyComplete, which credits
 * them. For a money row BuyItem stores the first-purchase bonus in the settings and only then asks
 * for payment. BuyComplete reads that promise back, removes it, and then credits, logs and reports
 * the rubies.
 */
#include "game/shop/rows/ShopCurrency.h"

#include "engine/store/Store.h"
#include "game/data/definitions/LogToken.h"
#include "game/data/tables/ShopData.h"
#include "game/economy/MoneyDataController.h"
#include "game/platform/LogManager.h"
#include "game/quests/QuestController.h"
#include "game/rewards/Rewards.h"
#include "game/shop/rows/ShopAdsItem.h"
#include "game/state/LocalUserInfo.h"
#include "game/ui/Words.h"

// An ad row gets 0 here, because only a row priced InApp can count as a first purchase.
int ShopCurrency::BonusOf(const CSVData::ShopData& row) {
    bool isFirst =
        row.price_type == DefsValue::E_MoneyType::InApp && LocalUserInfo::Instance()->IsFirstPerchaseRuby(row.id);
    return isFirst ? row.first_purchse_bonus_amount : 0;
}

/// Somebody else may look at the same row before the order comes.
static std::string promiseKey(const CSVData::ShopData& row) {
    return "RubyBonus_" + std::to_string(row.id) + "_" + LocalUserInfo::Instance()->User.guid;
}

void ShopCurrency::Promise(const CSVData::ShopData& row, int bonus) { settings().set(promiseKey(row), bonus); }

// Without a stored promise this falls back to the bonus that holds now. A stored 0 stays 0, even
// if a bonus has begun since.
int ShopCurrency::PromisedBonus(const CSVData::ShopData& row) {
    return int(settings().integer(promiseKey(row), BonusOf(row)));
}

void ShopCurrency::BuyItem() {
    if (!IsActive()) return;
    if (_IsInApp()) {
        Promise(*shopData, BonusOf(*shopData));
        return _AskForMoney();
    }
    if (!adsItem) return;
    LogManager::SimpleEvent(DefsValue::LogToken::ADS_FREE_RUBY_TRY);
    adsItem->BuyItem({this, &ShopCurrency::_OnAdEnded});
}

void ShopCurrency::_OnAdEnded(bool isWatched) {
    // An ad that was broken off leaves the cool time, the rubies and the quest untouched.
    if (!isWatched) return;
    LogManager::SimpleEvent(DefsValue::LogToken::ADS_FREE_RUBY_SUCCESS);
    adsItem->UpdateCoolTime();
    BuyComplete();
    QuestController::Instance()->UpdateQuest(DefsQuest::E_QuestTermType::GetFreeRuby, 0);
}

void ShopCurrency::BuyComplete() {
    MoneyDataController& money = *MoneyDataController::Instance();
    // Has to come before the promise is removed. A row of 100 rubies with a promise of 100 credits
    // 200.
    const int rubies = shopData->product_item_amount + PromisedBonus(*shopData);
    settings().remove(promiseKey(*shopData));
    LogManager::OnAnalyticsLogEvent("Ruby_Get", adsItem ? "Ads" : "Inapp", shopData->product_item_amount);
    adsItem ? money.AddFreeRuby(rubies, false) : money.AddInappRuby(rubies, false);
    _Log(DefsFunc::CreateRewardInfo(DefsValue::E_RewardType::Ruby, 0, rubies),
         {{.priceType = adsItem ? E_GetItemPrice::Ad : E_GetItemPrice::Cash, .priceCount = shopData->price_krw()}});
    _Fly(DefsValue::E_MoneyType::Ruby, shopData->product_item_amount);
    _Completed();
    toast("local_shop_buy_complete");
}
