/*
 * Fills the cards that open over the shop and carries out what the player does on them. Open
 * stores the screen and the slot and then calls the derived card's _Fill, which reads levels,
 * prices and constants through the screen and the factory rules. The lucky and fever cards share
 * one purchase path in FactoryOfferCard and supply only price, texts and gift. The cheer card
 * works frame by frame, turning drag distance into a gauge and a sway. The offline card stores the
 * amount it shows, and its button pays from that.
 */
#include "game/events/factory/FactoryCards.h"

#include "engine/ui/Canvas.h"
#include "game/data/definitions/LogToken.h"
#include "game/data/tables/EventFactoryConstantData.h"
#include "game/data/tables/TravelerData.h"
#include "game/events/EventWords.h"
#include "game/events/factory/EventBaseFactoryUI.h"
#include "game/events/factory/EventFactorySlot_UpgradeButton.h"
#include "game/events/factory/EventFactoryTutorialPanel.h"
#include "game/events/factory/FactoryBoosts.h"
#include "game/framework/sound/SoundManager.h"
#include "game/platform/LogManager.h"
#include "game/rewards/Ads.h"
#include "game/rewards/screens/PayButton.h"
#include "game/ui/Words.h"
#include "game/ui/widgets/drag/CommonDragPanel.h"

COMPONENT(FactoryLevelCard)
COMPONENT(FactoryCheerCard)
COMPONENT(FactoryLuckyCard)
COMPONENT(FactoryFeverCard)
COMPONENT(FactoryOfflineCard)

using namespace DefsValue::LogToken;

// Screen and slot have to be set before _Fill, which reads them.
void FactoryCard::Open(EventBaseFactoryUI& ui, int slotIdx) {
    _ui = &ui;
    _slotIdx = slotIdx;
    _Fill();
}

FactoryStage& FactoryCard::_Stage() const { return _ui->Stage(); }

// A line

Ref<Object> FactoryLevelCard::Subject() const { return &_Stage().workshops.at(size_t(_slotIdx))->object(); }

void FactoryLevelCard::_Fill() {
    const FactoryProduction production = _ui->Production();
    // Levels are stored from 0 and shown from 1: a stored 4 reads as 5 with 6 as the next, while
    // the prices are asked for 4 and 5.
    const int level = FactoryRules::GetFactorySlotLevel(_ui->uiEventId, _slotIdx);
    currentSlotTitleTxt->showPlain("{0}", FactoryRules::GetFactorySlotName(_ui->uiEventId, _slotIdx));
    currentSlotLevelTxt->showPhrase(Phrase::level(level + 1));
    nextSlotLevelTxt->showPhrase(Phrase::level(level + 2));
    currentSlotPriceTxt->showPlain("{0}", production.GetSlotProductSalePrice(_slotIdx, level));
    nextSlotPriceTxt->showPlain("{0}", production.GetSlotProductSalePrice(_slotIdx, level + 1));
    detailSlotUpgradeBtn->Show(*_ui, _slotIdx);
}

// A cheer

Ref<Object> FactoryCheerCard::Subject() const { return &_Stage().workshops.at(size_t(_slotIdx))->object(); }

void FactoryCheerCard::_Fill() {
    // Old points and the done flag must go, or a card opened again would finish at once or not
    // react at all.
    _cheerUpGaugePoint = _currentCheerGauge = _lean = _nextLean = 0;
    _isDone = false;
    cheerUpBar->setValue(0);
    readyObj->show();
    endObj->hide();
    // The first callback only notes where the finger is; the other two measure the way from there.
    cheerUpDragPanel->Init({this, [this](Vec2 pixel) { _startDragPos = pixel; }},
                           {this, &FactoryCheerCard::OnDragChecker}, {this, &FactoryCheerCard::OnDragChecker});
}

void FactoryCheerCard::OnDragChecker(Vec2 pixel) {
    constexpr float pointsOfUnit = 0.02f;
    // Each call measures from the place noted by the call before. Dividing by the canvas scale
    // makes the effort independent of resolution: 300 pixels at scale 2 are 150 units, hence 3
    // points, whichever way the finger goes.
    float way = distance(pixel, std::exchange(_startDragPos, pixel)) / object().findAbove<Canvas>()->scale();
    _cheerUpGaugePoint += way * pointsOfUnit;
    _nextLean = _lean + _leanSide * way;
}

/// Whoever is cheered on sways to and fro with the finger.
void FactoryCheerCard::Execute(float dt) {
    if (_isDone) return;
    constexpr float mostLean = 14;
    const auto& constants = _ui->Constants();
    // The share of the remaining way covered in this frame. With a swipe gauge of 5 and 0.02
    // seconds it is a tenth; the clamps below keep a long frame from overshooting.
    const float eagerness = dt * float(constants.cheer_one_swipe_gauge);
    _lean = std::clamp(std::lerp(_lean, _nextLean, clamp01(eagerness)), -mostLean, mostLean);
    // At 14 degrees the side changes, so further swiping leans the worker back the other way.
    if (std::fabs(_lean) >= mostLean) _leanSide = _lean > 0 ? -1.f : 1.f;
    // The target itself sinks to 0, so the worker straightens up when the finger rests.
    _nextLean = std::lerp(_nextLean, 0.f, clamp01(eagerness));
    _Stage().workshops.at(size_t(_slotIdx))->Lean(_lean);

    // The raw points decide when it is done; the smoothed value only moves the bar, which
    // therefore jumps to full at the end.
    const float gauge = _cheerUpGaugePoint / float(constants.cheer_max_gauge);
    _currentCheerGauge = std::lerp(_currentCheerGauge, gauge, clamp01(eagerness));
    cheerUpBar->setValue(gauge < 1 ? _currentCheerGauge : 1);
    if (gauge >= 1) _StartCheerUpEvent();
}

Routine FactoryCheerCard::_StartCheerUpEvent() {
    // Set first, since Execute would otherwise start this again in the next frame.
    _isDone = true;
    FactoryRules::StartFactoryCheerEvent(_ui->uiEventId, _slotIdx);
    _ui->Slot(_slotIdx).SetState(Event_Factory_Slot_State::CheerUp);
    playSound("mini-perfect-sound");
    readyObj->hide();
    endObj->show();
    play(*endObj, "Cheered");
    // Leaves the cheered picture on view before the card closes.
    co_await gameSeconds(1.2);
    _ui->HidePopUpCardPanel();
    _ui->Tutorial().DoEndTutorial();
}

// Offers

void FactoryOfferCard::_Fill() {
    rubyBtn->show({DefsValue::E_MoneyType::Ruby, _Offer().rubies});
    _Tell();
}

/// Whoever buys the package meanwhile has the bonus at once.
void FactoryOfferCard::Execute(float) {
    vipOfferBtn->setShown(!_ui->IsVip());
    vipTxt->get<Text>()->setAlpha(_ui->IsVip() ? 1 : 0.6f);
}

// One path for both buttons: watch the ad or pay, then give, log and close. A failed payment
// leaves the card open.
Routine FactoryOfferCard::OnClickDoEvent(bool isAd) {
    if (!_ui->_CheckCanButtonAction()) co_return;
    const Offer offer = _Offer();
    const Price price{DefsValue::E_MoneyType::Ruby, offer.rubies};
    // Lives as long as the coroutine, so input stays blocked during the ad and is freed on every
    // way out.
    Hold busy = _ui->blockInput();
    if (isAd && !co_await watchAd()) {
        _OnNoAd();
        co_return;
    }
    // The record is looked up after the wait, as the event may have ended during the ad. It is
    // tested before payOrOffer, so no rubies are taken for an event without a record.
    if (!_ui->Record() || (!isAd && !payOrOffer(price, _ui->UI_Type()))) co_return;
    _Give();
    Events::controller().UpdateUdataInfo();
    LogManager::SimpleEvent(isAd ? offer.adLog : offer.rubyLog);
    _ui->HidePopUpCardPanel();
}

static Phrase vipName(const EventBaseFactoryUI& ui) {
    return Events::tables().GetTravelerData(ui.Constants().event_vip_id)->local_name;
}

Ref<Object> FactoryLuckyCard::Subject() const { return _Stage().luckyBag; }

FactoryOfferCard::Offer FactoryLuckyCard::_Offer() const {
    return {_ui->Constants().lucky_need_ruby, EVENT_FACTORY_LUCKY_RUBY, EVENT_FACTORY_LUCKY_AD};
}

void FactoryLuckyCard::_Tell() {
    offerTxt->show("local_event_28_luckybag_event_info", _ui->Production().CalculateLuckyEventGetPrice());
    vipTxt->show("local_event_28_luckybag_event_v064_info", vipName(*_ui),
                 int(_ui->Constants().lucky_on_vip_rate) * 100);
}

void FactoryLuckyCard::_Give() {
    // Worked out anew instead of taken from the text, so it follows the levels at the moment of
    // giving.
    _ui->GetPopEventPrice(_ui->Production().CalculateLuckyEventGetPrice() * (_ui->IsVip() ? 2 : 1));
    playSound("gift-sound");
    _ui->Boosts().HideLuckyEventBtn();
}

/// The bag goes with the chance.
void FactoryLuckyCard::_OnNoAd() {
    _ui->Boosts().HideLuckyEventBtn();
    _ui->HidePopUpCardPanel();
}

Ref<Object> FactoryFeverCard::Subject() const { return _Stage().bell; }

FactoryOfferCard::Offer FactoryFeverCard::_Offer() const {
    return {_ui->Constants().fever_need_ruby, EVENT_FACTORY_FEVER_RUBY, EVENT_FACTORY_FEVER_AD};
}

void FactoryFeverCard::_Tell() {
    offerTxt->show("local_event_28_fevertime_event_info", _ui->Constants().fever_on_time);
    vipTxt->show("local_event_28_fevertime_event_v064_info", vipName(*_ui), _ui->Constants().fever_on_vip_add_time);
}

// This card has no _OnNoAd of its own, so after a failed ad it stays open and the rubies can still
// be used.
void FactoryFeverCard::_Give() { _ui->Boosts().StartFeverEvent(); }

// The time away

Ref<Object> FactoryOfflineCard::Subject() const { return _Stage().host; }

void FactoryOfflineCard::_Fill() {
    double passed = FactoryRules::SetFactoryOfflinePassedTime(_ui->uiEventId, 0);
    auto absence = _ui->Production().CalculateTotalOfflineProductPrice(passed, _ui->IsVip());
    // Kept in the record so that the button pays the amount shown here and does not calculate
    // again.
    FactoryRules::SetFactoryOfflineProductPrice(_ui->uiEventId, absence.price);
    offlineGetValueTxt->showPlain("{0}", absence.price);
    offlineTotalTimeValueTxt->showPhrase(Phrase::time(std::llrint(passed), TimeStyle::Minutes));
    // One hour away with a maximum of four fills a quarter of the bar.
    offlineTimeBar->setValue(float(passed / _ui->Constants().offline_reward_max_time));
    offlineFeverDescObj->setShown(absence.hadFever);
    offlineCheerUpDescObj->setShown(absence.hadCheer);
}

Routine FactoryOfflineCard::OnClickGetOfflineTimeReward(bool isAd) {
    if (!_ui->_CheckCanButtonAction()) co_return;
    Hold busy = _ui->blockInput();
    // Without an ad the plain amount is paid. An ad that was not watched pays nothing and leaves
    // the stored price alone, but the card closes all the same.
    if (!isAd || co_await watchAd()) {
        // Read into a local before EndGetOfflineProductPrice is called, then raised by the ad rate
        // if there was an ad.
        BigInteger price = FactoryRules::GetFactoryOfflineProductPrice(_ui->uiEventId);
        if (isAd) price = FactoryProduction::AtRate(price, _ui->Constants().offline_ad_reward_rate);
        FactoryRules::EndGetOfflineProductPrice(_ui->uiEventId);
        _ui->GetPopEventPrice(price);
        if (isAd) LogManager::SimpleEvent(EVENT_FACTORY_OFFLINE_AD);
    }
    _ui->HidePopUpCardPanel();
}
