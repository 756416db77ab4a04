/*
 * Fills a popup from the constants and the current season, then starts a boost against payment or
 * an ad. Opening sets the ticket and both durations, on which the click handlers rely. The price
 * is worked out anew at each use, and the ad offer switches by itself between its button and a
 * countdown.
 */
#include "game/economy/screens/TokenBoostingUI.h"

#include "game/data/CSVDataManager.h"
#include "game/data/tables/ConstantData.h"
#include "game/data/tables/EventSeasonData.h"
#include "game/data/tables/ItemData.h"
#include "game/economy/MoneyDataController.h"
#include "game/economy/screens/BoostTime.h"
#include "game/items/InventoryController.h"
#include "game/rewards/Ads.h"
#include "game/rewards/screens/PayButton.h"
#include "game/ui/Words.h"

COMPONENT(TokenBoostingUI)

static TokenBoostingHandler& tokenBoost() { return MoneyDataController::Instance()->TokenBoosting; }

void TokenBoostingUI::OnOpenStart(const UI::UIParam& param) {
    UIBase::OnOpenStart(param);
    auto season = MoneyDataController::Instance()->TokenFactory.currEventSeasonData;
    if (!season) return Close(); // it has just ended
    keep(hideQuestNotice());

    CSVDataManager& tables = CSVDataManager::Instance();
    const CSVData::ConstantData& c = tables.constantData();
    speedTxt->showPlain("×{0}", c.token_boosting_reduce_product_term);
    amountTxt->showPlain("×{0}", c.token_boosting_product_scale);
    autoTxt->showPlain("×{0}", c.token_boosting_increase_auto_collecting_rate);

    _ticketID = season->boosting_ticket;
    // For the ticket's row, value_scale is taken as the length of the boost in seconds.
    _normalValue = float(tables.GetEtcData(_ticketID)->value_scale);
    _adValue = float(c.token_boosting_duration_sec_by_ads);
    ticketTimeTxt->showPhrase(boostTime(_normalValue));
    adTimeTxt->showPhrase(boostTime(_adValue));
    hasCountTxt->show("local_shop_item_count_desc", InventoryController::Instance()->GetItemCount(_ticketID));
    buyBtn->show(_Price());
    _ShowAdOffer();
}

// One ticket if the player has any, else the ruby fee. The price can therefore change while the
// popup is open, once the last ticket is gone.
Price TokenBoostingUI::_Price() const {
    if (InventoryController::Instance()->IsHaveItem(_ticketID)) return Price::ofItem(_ticketID, 1);
    return {DefsValue::E_MoneyType::Ruby, CSVDataManager::Instance().constantData().token_boosting_ruby_fee};
}

void TokenBoostingUI::_ShowAdOffer() {
    bool isPausing = tokenBoost().RemainAdsCoolTime() > 0;
    adBtn->setShown(!isPausing);
    adPause->setShown(isPausing);
    // The end of the countdown calls this method again, which brings the button back without the
    // popup being reopened.
    if (isPausing)
        remainAdTxt->countDownTo(tokenBoost().AdsCoolEndTime(), {.ended = {this, &TokenBoostingUI::_ShowAdOffer}});
}

void TokenBoostingUI::OnClickBoostingNormal() {
    // The boost starts only after pay has succeeded; until then the popup stays open for another
    // try.
    if (!canPayOrTell(_Price()) || !pay(_Price())) return;
    tokenBoost().StartBoosting(_normalValue);
    Close();
}

Routine TokenBoostingUI::OnClickAdsBoosting() {
    // Leaves the popup open, and starts no ad while a boost from an earlier one still runs.
    if (tokenBoost().IsAdBoosting()) co_return;
    Hold busy = blockInput(); // another ad would outlast the popup, and bring nothing
    // Without a true result from the ad there is no boost, but the popup closes either way.
    if (co_await watchAd()) tokenBoost().StartAdBoosting(_adValue);
    Close();
}
