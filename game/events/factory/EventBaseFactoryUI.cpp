/*
 * Runs an idle factory: its lines make products, the rail carries them, and sales pay into the
 * event's main material, which buys higher levels. This class is the centre its parts ask for the
 * record, the constants, the stage and each other, so Init hands it to them before anything else.
 * Execute drives the parts in each frame, but only with a record and a stage. The pop-up cards
 * share one place, _openCard, and while one is shown the menu and the lines step back. The time of
 * absence is counted from offlineCheckStartTime, which payments move forward.
 */
#include "game/events/factory/EventBaseFactoryUI.h"

#include "game/data/tables/EventFactoryConstantData.h"
#include "game/events/EventWords.h"
#include "game/events/factory/EventFactoryRail.h"
#include "game/events/factory/EventFactoryTutorialPanel.h"
#include "game/events/factory/FactoryBoosts.h"
#include "game/events/factory/FactoryCards.h"
#include "game/events/factory/FactoryPass.h"
#include "game/events/kit/EventRewardPanel.h"
#include "game/events/kit/EventSheet.h"
#include "game/events/kit/EventStage.h"
#include "game/framework/MessageSender.h"
#include "game/items/InventoryController.h"
#include "game/rewards/screens/PayButton.h"
#include "game/ui/Words.h"

COMPONENT(EventBaseFactoryUI)

using Record = DataObject::EventTypeFactoryData;

// Opening and closing

void EventBaseFactoryUI::Init() {
    EventBaseUI::Init();
    factoryRail->Init(*this);
    boosts->Init(*this);
    tutorialPanel->Init(*this);
}

void EventBaseFactoryUI::OnOpenStart(const UI::UIParam& param) {
    EventBaseUI::OnOpenStart(param);
    // Everything below needs the record, so the screen closes here if there is none. IsTutorialOn
    // is false without a record and doesn't hold that close back.
    if (!Record()) return Close();
    popUpCardPanel->hide();
    _ShowMenu(true);
    _openCard = nullptr;
    // A screen closed with a card open would still have its lines faded and untouchable, so both
    // are set back here.
    factorySlotPanel->setAlpha(1);
    factorySlotPanel->setTouchable(true);
    // Forgetting the stage makes _ShowStage treat the present one as new and set it up in full.
    _shownStage = nullptr;
    _ShowStage(true);
    const bool isTaught = tutorialPanel->CheckTutorialStart();
    boosts->Show();
    if (!isTaught) _CheckOfflineReward();
}

/// The screen of an event that is over can always be left, and one that teaches can't.
void EventBaseFactoryUI::Close() {
    if (!IsTutorialOn()) EventBaseUI::Close();
}

bool EventBaseFactoryUI::BackKey() {
    if (!Record()) return EventBaseUI::BackKey();
    // True without any action swallows the key. Otherwise an open card is closed first, and only
    // the next press reaches the base class.
    if (IsTutorialOn() || _blockClose) return true;
    if (!_openCard) return EventBaseUI::BackKey();
    HidePopUpCardPanel();
    return true;
}

void EventBaseFactoryUI::OnCloseEnd() {
    FactoryRules::CheckFactoryOfflineRewardTime(uiEventId);
    EventBaseUI::OnCloseEnd();
}

/// What lies closed keeps the time at which it was left.
void EventBaseFactoryUI::onPause(bool isPaused) {
    if (!IsOpen() || !Record()) return;
    isPaused ? FactoryRules::CheckFactoryOfflineRewardTime(uiEventId) : _CheckOfflineReward();
}

void EventBaseFactoryUI::Execute(float dt) {
    EventBaseUI::Execute(dt);
    if (!Record() || !stageView->stage()) return;
    // Asked in every frame, because the stage can be replaced while the screen stays open.
    _ShowStage(false);
    boosts->Execute(dt);
    for (auto& slot : factorySlots) slot->Execute(dt);
    factoryRail->MoveProduct(dt);
    if (_openCard) _openCard->Execute(dt);
}

void EventBaseFactoryUI::_ShowStage(bool isFirst) {
    Stage().SetHeight(stageView->transform().size().y);
    // Goes on only when the stage differs from the one seen last. A new stage knows nothing of
    // lines, boosts or the open card, so all are set on it again.
    if (std::exchange(_shownStage, stageView->stage()) == stageView->stage()) return;
    _SetFactorySlots(isFirst);
    boosts->ShowOnStage();
    if (_openCard) Stage().LookAt(_openCard->Subject());
    // On the first call OnOpenStart makes this check itself, after it knows whether the tutorial
    // runs.
    if (!isFirst) _CheckOfflineReward(); // nobody has worked behind what covered the screen
}

// What its parts ask

Found<Record> EventBaseFactoryUI::Record() const {
    return Events::recordOf<DataObject::EventTypeFactoryData>(uiEventId, Event_Game_Type::Factory);
}
const CSVData::EventFactoryConstantData& EventBaseFactoryUI::Constants() const {
    return *Events::tables().GetEventFactoryConstantData(uiEventId);
}
FactoryStage& EventBaseFactoryUI::Stage() const { return *stageView->stage()->get<FactoryStage>(); }
const BigInteger& EventBaseFactoryUI::EventMoney() const {
    return InventoryController::Instance()->GetItem(_eventMainMaterialId)->BigCount();
}
BigInteger EventBaseFactoryUI::GetSlotUpgradeNeedPoint(int slotIdx) const {
    return FactoryRules::GetSlotUpgradeNeedPoint(uiEventId, slotIdx,
                                                 FactoryRules::GetFactorySlotLevel(uiEventId, slotIdx));
}
bool EventBaseFactoryUI::IsVip() const { return !Events::controller().IsEventPackageExist(uiEventId, 0); }
bool EventBaseFactoryUI::IsFeverOn() const { return Record() && Record()->feverEventTimeOn; }
bool EventBaseFactoryUI::IsTutorialOn() const {
    // The last stage still counts as teaching; the tutorial is over once the step has gone past
    // it.
    return Record() && Record()->currentTutorialStep <= EventFactoryTutorialPanel::lastStage;
}
EventFactoryRail& EventBaseFactoryUI::Rail() const { return *factoryRail; }
FactoryBoosts& EventBaseFactoryUI::Boosts() const { return *boosts; }
EventFactoryTutorialPanel& EventBaseFactoryUI::Tutorial() const { return *tutorialPanel; }

// The lines

void EventBaseFactoryUI::_SetFactorySlots(bool isFirst) {
    const FactoryProduction production = Production();
    for (int slot = 0; slot < FactoryRules::factorySlots; slot++) {
        bool isLocked = FactoryRules::GetFactorySlotLevel(uiEventId, slot) < 0;
        if (isLocked &&
            FactoryRules::GetFactorySlotLevel(uiEventId, slot - 1) >= production.GetOpenConditionLevel(slot))
            FactoryRules::UpdateFactorySlot(uiEventId, slot, true);
        Slot(slot).Init(slot, isFirst);
    }
}

void EventBaseFactoryUI::DoSlotLevelUp(int slotIdx) {
    // Worked out before the level goes up, since the price follows from the present level. Asked
    // for later, it would be that of the next step.
    BigInteger price = GetSlotUpgradeNeedPoint(slotIdx);
    if (!Record() || EventMoney() < price) return;
    FactoryRules::UpdateFactorySlot(uiEventId, slotIdx, true);
    InventoryController::Instance()->RemoveBigIntItem(_eventMainMaterialId, price);
    _SetFactorySlots(false);
    Stage().workshops.at(size_t(slotIdx))->Make();
    play(Slot(slotIdx).object(), "LevelUp");
}

void EventBaseFactoryUI::AddFactoryProduct(int slotIdx) {
    int level = FactoryRules::GetFactorySlotLevel(uiEventId, slotIdx);
    // The price is set here, by the level the line has when the product goes on the rail.
    factoryRail->AddProduct(slotIdx, Production().GetSlotProductSalePrice(slotIdx, level));
}

// Money

void EventBaseFactoryUI::_UpdateEventMaterialInfo() {
    // The money is shown even without a record; the rest depends on one. Lines, card and pass are
    // refreshed together, as a change of money can alter what each offers.
    eventMoneyTxt->showPlain("{0}", EventMoney());
    if (!Record()) return;
    for (auto& slot : factorySlots) slot->CheckUpgrade();
    if (_openCard) _openCard->Refresh();
    if (passSheet->object().shown()) passSheet->get<FactoryPass>()->Refresh();
    ShowDots();
}

BigInteger EventBaseFactoryUI::SellFactoryProduct(bool isAuto, BigInteger value, Vec3 startPosition, float bonus) {
    if (!Record()) return 0;
    bool isFever = !isAuto && Events::now() < Record()->feverEventEndTime;
    // The bonus is added to the rate, not multiplied with it: with a fever scale of 2 and a bonus
    // of 0.5, a product worth 100 brings 250. An automatic sale gets no fever and brings 150.
    value = FactoryProduction::AtRate(value, (isFever ? Constants().fever_on_gold_scale : 1) + bonus);
    if (value <= 0) return 0;
    _Pay(value);
    // The money is paid in any case; only its flight is left out when something covers the lines.
    bool isCovered = _openCard || passSheet->object().shown() || IsBusy() || !IsActivated() ||
                     UIManager::Instance().IsPopupOver(*this);
    if (!isCovered) _FlyMoney(value, startPosition);
    return value;
}

// Pays what a card gives as it stands, with neither fever nor bonus, and lets it fly from the
// card.
void EventBaseFactoryUI::GetPopEventPrice(const BigInteger& value) {
    if (!Record() || value <= 0) return;
    _Pay(value);
    _FlyMoney(value, popUpCardPanel->transform().position());
}

/// The time until now is paid with it: who loses the game right after it has been away since then, not since the last
/// visit.
void EventBaseFactoryUI::_Pay(const BigInteger& value) {
    Record()->offlineCheckStartTime = Events::now();
    FactoryRules::AddFactoryTotalProductSellPrice(uiEventId, value);
    InventoryController::Instance()->AddBigIntItem(_eventMainMaterialId, value);
}

void EventBaseFactoryUI::_FlyMoney(const BigInteger& value, Vec3 startPosition) const {
    MessageSender::Instance().EventMaterialAcquireIconEffect(_eventMainMaterialId, value, startPosition);
}

void EventBaseFactoryUI::_CheckOfflineReward() {
    // Read before the rules are called, so the absence is measured from the old mark even if the
    // call sets a new one.
    const double leftAt = Record()->offlineCheckStartTime;
    if (IsTutorialOn() || leftAt == 0) return;
    FactoryRules::CheckFactoryOfflineRewardTime(uiEventId);
    // If the clock has been set back, the difference is negative and counts as 0. The card needs
    // more than the least time; exactly that much isn't enough.
    double passed = FactoryRules::SetFactoryOfflinePassedTime(uiEventId, std::max(Events::now() - leftAt, 0.));
    if (passed > Constants().offline_reward_min_time) ShowPopUpCardPanel(Event_Factory_PopUp_Type::OfflineRewardPop);
}

// Cheers and cards

Ref<EventFactorySlot> EventBaseFactoryUI::SetCheerUpSlot() {
    int asking = FactoryRules::SetFactoryCheerEvent(uiEventId);
    // A negative number means that no line asks for a cheer now, and the caller gets null.
    if (asking < 0) return nullptr;
    Slot(asking).SetState(Event_Factory_Slot_State::Help);
    return &Slot(asking);
}

/// A card that is there already stays, and is told anew what it shows.
void EventBaseFactoryUI::ShowPopUpCardPanel(Event_Factory_PopUp_Type type, int slotIdx) {
    Ref<FactoryCard> asked = subPopObjs.at(size_t(type));
    // A request for another card is dropped, not queued. The same card passes and is opened again
    // with the new slot.
    if (_openCard && _openCard != asked) return;
    _openCard = asked;
    passSheet->Close();
    for (auto& card : subPopObjs) card->object().setShown(card == _openCard);
    popUpCardPanel->show();
    _ShowMenu(false);
    _openCard->Open(*this, slotIdx);
    _openCard->object().find("closeCardBtn")->setShown(!IsTutorialOn());
    Stage().LookAt(_openCard->Subject());
    // Touch is cut at once, because the lines can still be seen while they fade.
    factorySlotPanel->setTouchable(false);
    fade(factorySlotPanel, 0, 0.2f);
    play(*popUpCardPanel, "PopUpCardShow");
}

void EventBaseFactoryUI::_ShowMenu(bool isShown) {
    menu->setShown(isShown);
    backBtn->setShown(isShown);
}

void EventBaseFactoryUI::HidePopUpCardPanel() {
    // Clears the field and leaves at once if no card was open, so a second call changes nothing.
    if (!std::exchange(_openCard, nullptr)) return;
    popUpCardPanel->hide();
    _ShowMenu(true);
    factorySlotPanel->setTouchable(true);
    fade(factorySlotPanel, 1, 0.3f);
    // The stage may be gone by now, and Stage() needs one.
    if (stageView->stage()) Stage().LookAt(nullptr);
}

// The button asks first whether it may act; code that calls HidePopUpCardPanel directly skips that
// question.
void EventBaseFactoryUI::OnClickHidePopUpCardPanel() {
    if (_CheckCanButtonAction()) HidePopUpCardPanel();
}
