/*
 * Pays out a gift of gold in one of two sizes. _Reckon works out both on opening and on each
 * OnUpdateUI and stores them, so that a claim asks for the amounts last shown. Both buttons end in
 * _Claim, the larger amount only after an ad, and an ad claim that succeeds also counts for a
 * quest.
 */
#include "game/economy/screens/MoneyRewardUI_GiftGold.h"

#include "game/data/CSVDataManager.h"
#include "game/data/definitions/LogToken.h"
#include "game/data/tables/ConstantData.h"
#include "game/deco/DecoModeController.h"
#include "game/economy/MoneyDataController.h"
#include "game/platform/LogManager.h"
#include "game/quests/QuestController.h"
#include "game/rewards/Ads.h"
#include "game/shop/screens/ConnectPackageButton.h"
#include "game/ui/Words.h"

COMPONENT(MoneyRewardUI_GiftGold)

void MoneyRewardUI_GiftGold::OnOpenStart(const UI::UIParam& param) {
    UIBase::OnOpenStart(param);
    keep(hideQuestNotice());
    _Reckon();
}

void MoneyRewardUI_GiftGold::_Reckon() {
    constexpr int whalePackageId = 16;
    const CSVData::ConstantData& c = CSVDataManager::Instance().constantData();
    MoneyDataController::Instance()->giftGold.Reckon();
    const BigInteger& gift = MoneyDataController::Instance()->giftGold.GiftGold();
    // The rate is turned into whole percents so that the sum stays in BigInteger: a gift of 1000
    // at a rate of 0.25 gives 1000 * 25 / 100 = 250. Multiplying first keeps small gifts from
    // shrinking to nothing; decimals of the rate past the second are dropped.
    _normalValue = gift * int(c.gift_gold_normal_rate * 100) / 100;
    _adValue = gift * int(c.gift_gold_ad_rate * 100) / 100;
    normalValueTxt->showPlain("{0}", _normalValue);
    adValueTxt->showPlain("{0}", _adValue);
    // Compares the ad's share with the plain one, not with the whole gift: rates of 0.5 and 0.25
    // make 2.
    adRateTxt->showPhrase(Phrase::percent(c.gift_gold_ad_rate / c.gift_gold_normal_rate, 0));
    packageBtn->Init(PackageSubscribePathInType::Direct, whalePackageId);
}

bool MoneyRewardUI_GiftGold::_Claim(const BigInteger& amount) {
    Close();
    // Decoration mode is left before the gold is granted. The result returned below tells whether
    // the gift was really given, and the ad's quest depends on it.
    if (GamePlayManager::Instance()->PlayMode() == GamePlayMode::DecoObject)
        DecoModeController::Instance()->ExitDecoMode();
    return MoneyDataController::Instance()->giftGold.GetGiftGold(amount);
}

void MoneyRewardUI_GiftGold::OnClickGetReward() {
    if (isOnlineOrTell())
        _Claim(_normalValue);
    else
        Close();
}

Routine MoneyRewardUI_GiftGold::OnClickGetRewardAd() {
    Hold busy = blockInput(); // another ad would outlast the popup, and pay nothing
    if (!isOnlineOrTell()) co_return Close();
    LogManager::SimpleEvent(DefsValue::LogToken::ADS_WHALE_TRY);
    // Without a watched ad the popup closes and pays nothing, not even the plain share, and
    // neither the success event nor the quest follows.
    if (!co_await watchAd()) co_return Close();
    LogManager::SimpleEvent(DefsValue::LogToken::ADS_WHALE_SUCCESS);
    if (_Claim(_adValue)) QuestController::Instance()->UpdateQuest(DefsQuest::E_QuestTermType::OpenGoldBoxAD, 0);
}
