/*
 * Offers what was earned while the player was away, with the time away set against its limit. All
 * figures come from one reward object in MoneyDataController, and both buttons collect from that
 * same object, with true after a watched ad and false without one. Once the popup has closed, it
 * reminds the player of a reward not taken and hands over to Greetings.
 */
#include "game/economy/screens/MoneyRewardUI_Offline.h"

#include "game/data/definitions/LogToken.h"
#include "game/economy/MoneyDataController.h"
#include "game/lobby/Greetings.h"
#include "game/net/WASServerClient.h"
#include "game/platform/LogManager.h"
#include "game/rewards/Ads.h"
#include "game/ui/Words.h"

COMPONENT(MoneyRewardUI_Offline)

static MoneyTimeReward_Offline& absence() { return MoneyDataController::Instance()->offlineReward; }

void MoneyRewardUI_Offline::OnOpenStart(const UI::UIParam& param) {
    UIBase::OnOpenStart(param);
    keep(hideQuestNotice());
    const MoneyTimeReward_Offline& reward = absence();
    goldTxt->showPlain("{0}", reward.GetGoldRewardValue());
    heartTxt->showPlain("{0}", reward.GetHeartRewardValue());
    currentTimeTxt->showPhrase(Phrase::time(reward.CurrentOfflineTime(), TimeStyle::Clock));
    maxTimeTxt->showPhrase(Phrase::time(reward.MaxOfflineTime(), TimeStyle::Clock));
    // The bar shows the part of the limit that was used: 2 hours of 8 fill a quarter. Both times
    // become floats first, so the fraction isn't lost in a division of integers.
    timeBar->setValue(float(reward.CurrentOfflineTime()) / float(reward.MaxOfflineTime()));
}

// It closes in any case: what was not taken is offered at the next start.

void MoneyRewardUI_Offline::OnClickGetReward() {
    if (isOnlineOrTell()) absence().GetOfflineReward(false);
    Close();
}

Routine MoneyRewardUI_Offline::OnClickGetRewardAfterAds() {
    Hold busy = blockInput(); // another ad would outlast the popup, and pay nothing
    if (isOnlineOrTell()) {
        LogManager::SimpleEvent(DefsValue::LogToken::ADS_OFFLINE_TRY);
        // If the ad isn't watched, nothing is collected, and the plain amount isn't given in its
        // place.
        if (co_await watchAd()) {
            LogManager::SimpleEvent(DefsValue::LogToken::ADS_OFFLINE_SUCCESS);
            absence().GetOfflineReward(true);
        }
    }
    Close();
}

void MoneyRewardUI_Offline::OnCloseEnd() {
    UIBase::OnCloseEnd();
    const bool isOnline = WASServerClient::Instance().IsConnectNetwork(); // or the line would hide the error
    // The reward is still offered here if it was declined for want of an ad, or if collecting it
    // did not go through.
    if (isOnline && absence().IsOffered()) toast("local_offline_kept");
    // Called however the popup ended, whether the reward was taken or not and with or without a
    // connection.
    Greetings::ShowFirstOpenUI();
}
