/*
 * Adds to the shared boost a waiting time between ads, with its own end time and flag.
 * StartAdBoosting begins both, Execute lets each run out by itself, and UpdatePlayMode reads both
 * back from the user's data. The quick menu's offer depends on _bViewAd and on the event, so
 * CheckQuickMenuAdd has to be called after either changes.
 */
#include "game/economy/production/TokenBoostingHandler.h"

#include "game/data/CSVDataManager.h"
#include "game/data/definitions/DefsColor.h"
#include "game/data/definitions/DefsIcon.h"
#include "game/data/tables/ConstantData.h"
#include "game/economy/MoneyDataController.h"
#include "game/economy/QuickButton.h"
#include "game/framework/MessageSender.h"
#include "game/framework/time/GameTimer.h"
#include "game/state/LocalUserInfo.h"
#include "game/ui/UIManager.h"

double& TokenBoostingHandler::_SavedEndTime() const { return LocalUserInfo::Instance()->User.boostingEndTime_Token; }

void TokenBoostingHandler::_Tell(bool isBoosting) const {
    isBoosting ? MessageSender::Instance().TokenBoostingStart() : MessageSender::Instance().TokenBoostingStop();
}

double TokenBoostingHandler::RemainAdsCoolTime() const { return _viewAdEndTime - GameTimer::Instance().CurrentTime(); }

void TokenBoostingHandler::StartAdBoosting(float seconds) {
    // Set before the menu is checked, or the offer would stay.
    _bViewAd = true;
    CheckQuickMenuAdd();
    _viewAdEndTime =
        GameTimer::Instance().CurrentTime() + CSVDataManager::Instance().constantData().token_boosting_cool_by_ads;
    // Stored before StartBoosting, which saves the local data.
    LocalUserInfo::Instance()->User.tokenAdsEndTime = _viewAdEndTime;
    StartBoosting(seconds);
}

void TokenBoostingHandler::UpdatePlayMode(GamePlayMode mode) {
    BoostingHandler::UpdatePlayMode(mode);
    _viewAdEndTime = LocalUserInfo::Instance()->User.tokenAdsEndTime;
    // Unlike the boost, the wait is restored in every mode.
    _bViewAd = RemainAdsCoolTime() > 0;
}

void TokenBoostingHandler::Execute() {
    BoostingHandler::Execute();
    if (!_bViewAd || RemainAdsCoolTime() > 0) return;
    // Cleared first, so that the check below offers the ad again.
    _bViewAd = false;
    CheckQuickMenuAdd();
}

void TokenBoostingHandler::CheckQuickMenuAdd() const {
    constexpr QuickButton button{DefsValue::E_QuickMenuType::TokenEventBuffAds, 0, DefsIcon::ICON_TOKEN_BOOSTING,
                                 DefsColor::QUICK_BUTTON_BG_HEARTBOOSTING_ADS};
    button.offer(MoneyDataController::Instance()->TokenFactory.IsEventPlaying() && !_bViewAd,
                 [] { UIManager::Instance().Show(E_UIType::TokenBoostingUI); });
}
