/*
 * Shows a wait that can be shortened by an ad or ended with rubies, and knows of it only through
 * the functions in Wait. It refreshes when the second changes and closes itself once `rubies`
 * gives 0.
 */
#include "game/events/seasons/screens/ExploringPanel.h"

#include "game/data/tables/ConstantData.h"
#include "game/events/EventWords.h"
#include "game/rewards/Ads.h"
#include "game/rewards/Price.h"
#include "game/rewards/screens/PayButton.h"
#include "game/state/LocalUserInfo.h"
#include "game/ui/UIBase.h"
#include "game/ui/Words.h"

COMPONENT(ExploringPanel)

void ExploringPanel::ShowPanel(Wait wait) {
    _wait = std::move(wait);
    pictureImg->setSprite(_wait->picture);
    nameTxt->showPhrase(_wait->name);
    adsDescript->showPhrase(_wait->adEffect);
    object().show();
    object().moveToFront();
    play(object(), "Open");
    refresh();
}

void ExploringPanel::Close() {
    // Keeps `closed` from being called twice, as both refresh() and the buttons may close the
    // panel.
    if (!object().shown()) return;
    object().hide();
    _wait->closed();
}

void ExploringPanel::onFrame() {
    if (_wait && _second != int64_t(Events::now())) refresh();
}

void ExploringPanel::refresh() {
    _second = int64_t(Events::now());
    if (_wait->rubies() == 0) return Close();
    double nextAd = LocalUserInfo::Instance()->GetAdsCoolTime();
    adBtn->setShown(nextAd <= Events::now());
    adPause->setShown(!adBtn->shown());
    adsRemainTime->countDownTo(nextAd);
    payBtn->show({DefsValue::E_MoneyType::Ruby, _wait->rubies()});
    _wait->showState(*stateTxt);
}

Routine ExploringPanel::OnClickAdsReward() {
    Hold busy = object().findAbove<UIBase>()->blockInput();
    if (!co_await watchAd()) co_return;
    // The pause is set only after an ad was watched, and refresh() hides the button until it is
    // over.
    LocalUserInfo::Instance()->SetAdsCoolTime(Events::now() + Events::tables().constantData().exploration_ads_cooltime);
    _wait->hurry(true);
    Close();
}

void ExploringPanel::OnClickNormalReward() {
    const Price price{DefsValue::E_MoneyType::Ruby, _wait->rubies()};
    // The wait may have ended since the last refresh; then nothing is paid.
    if (price.amount == 0 || !canPayOrTell(price) || !pay(price)) return;
    _wait->hurry(false);
    Close();
}
