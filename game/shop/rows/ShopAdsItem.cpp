/*
 * Tracks whether a shop row can be had for an ad now, and plays the ad. Execute works the state
 * out afresh, and _SetActive tells of it only on a change, so repeated calls stay quiet. What is
 * saved lies in LocalUserInfo under the row's id: a count for boxes, the end of a pause for the
 * rest. BuyItem lowers the count by itself, while a pause begins only with UpdateCoolTime.
 */
#include "game/shop/rows/ShopAdsItem.h"

#include "game/data/definitions/LogToken.h"
#include "game/data/tables/ShopData.h"
#include "game/framework/MessageSender.h"
#include "game/framework/time/GameTimer.h"
#include "game/platform/AdManager.h"
#include "game/platform/LogManager.h"
#include "game/state/LocalUserInfo.h"

namespace {
struct AdTokens {
    const char *tried, *watched;
};
} // namespace

// Doubles as the test for a counted row: null means that the type goes by a pause.
static const AdTokens* boxAdTokens(ShopProductItemType type) {
    using namespace DefsValue::LogToken;
    // Static, so the pointer handed out still holds when an ad ends much later.
    static const std::map<ShopProductItemType, AdTokens> tokens{
        {ShopProductItemType::RandomItemBox, {ADS_MATERIAL_BOX_TRY, ADS_MATERIAL_BOX_SUCCESS}},
        {ShopProductItemType::RandomAccBox, {ADS_ACC_BOX_TRY, ADS_ACC_BOX_SUCCESS}},
        {ShopProductItemType::RandomDecoBox, {ADS_DECO_BOX_TRY, ADS_DECO_BOX_SUCCESS}},
        {ShopProductItemType::RandomRecipeBox, {ADS_RECIPE_BOX_TRY, ADS_RECIPE_BOX_SUCCESS}}};
    return tokens.contains(type) ? &tokens.at(type) : nullptr;
}

bool ShopAdsItem::IsCounted() const { return boxAdTokens(_shopData->product_item_type); }

int ShopAdsItem::AdRemainCount() const {
    auto saved = LocalUserInfo::Instance()->GetAdsItem(_shopData->id);
    // Without a saved entry there are no ads left, so a box stays inactive until a count is
    // stored.
    return saved ? std::max(saved->adRemainCount, 0) : 0;
}

double ShopAdsItem::CoolTimeEnd() const {
    auto saved = LocalUserInfo::Instance()->GetAdsItem(_shopData->id);
    // Without a saved entry the pause counts as ended at 0.
    return saved ? saved->coolTime : 0;
}

bool ShopAdsItem::_IsDue() const {
    return IsCounted() ? AdRemainCount() > 0 : CoolTimeEnd() <= GameTimer::Instance().CurrentTime();
}

void ShopAdsItem::Execute() {
    if (GameTimer::Instance().IsSyncTimeServer()) _SetActive(_IsDue());
}

void ShopAdsItem::_SetActive(bool isActive) {
    // The new state is stored before _Tell runs, so an override can read it from IsActive().
    if (std::exchange(_bActive, isActive) != isActive) _Tell();
}

void ShopAdsItem::_Tell() const { MessageSender::Instance().ShopNotificationUpdate(); }

void ShopAdsItem::BuyItem(Callback<void(bool)> onResult) {
    if (!_bActive) return;
    const AdTokens* tokens = boxAdTokens(_shopData->product_item_type);
    if (tokens) LogManager::SimpleEvent(tokens->tried);
    auto ended = [this, tokens, onResult](const AdResult& result) {
        bool isWatched = result.resultType == AdResultType::SUCCESS_REWARD;
        if (isWatched && tokens) {
            // The count is read when the ad ends, not when it starts: 3 becomes 2, and 0 stays 0.
            LocalUserInfo::Instance()->SetAdsItem(_shopData->id, std::max(AdRemainCount() - 1, 0));
            LogManager::SimpleEvent(tokens->watched);
        }
        onResult(isWatched);
    };
    AdManager::Instance().ShowRewardedVideoAd({this, ended});
}

void ShopAdsItem::UpdateCoolTime() {
    // Saves the end and not the length: at 1000 with a pause of 300, that is 1300.
    LocalUserInfo::Instance()->SetAdsItem(_shopData->id, GameTimer::Instance().CurrentTime() + _shopData->ad_cooltime);
    _SetActive(false);
}
