/*
 * Times one line of the shop and passes a product to the belt whenever its time is up. Init reads
 * level and cheer state from the record and has to run first; Execute then counts, with _Pace
 * stretching or shortening the usual time. The state is kept here and passed on to the workshop on
 * the stage. Whether the open box is shown serves as the mark of an open line.
 */
#include "game/events/factory/EventFactorySlot.h"

#include "game/data/tables/EventFactoryConstantData.h"
#include "game/events/EventWords.h"
#include "game/events/factory/EventBaseFactoryUI.h"
#include "game/events/factory/EventFactorySlot_UpgradeButton.h"

COMPONENT(EventFactorySlot)

using enum Event_Factory_Slot_State;

// Looked up at each use, since the stage is made anew whenever the screen is shown.
FactoryWorkshop& EventFactorySlot::_Workshop() const { return *_ui->Stage().workshops.at(size_t(_slotIdx)); }

void EventFactorySlot::Init(int slotIdx, bool isFirst) {
    _ui = object().findAbove<EventBaseFactoryUI>();
    _slotIdx = slotIdx;
    const FactoryProduction production = _ui->Production();
    const int level = FactoryRules::GetFactorySlotLevel(_ui->uiEventId, slotIdx);
    // Levels count from 0 and are written one higher; below 0 the line is locked.
    const bool isOpen = level >= 0;
    // A full timer brings the first product at the next Execute, unless the line waits for help
    // and so takes longer. A later Init leaves the timer as it is.
    if (isFirst) _passedTime = isOpen ? production.GetProductCoolTime(slotIdx) : 0;

    openBoxObj->setShown(isOpen);
    lockBoxObj->setShown(!isOpen);
    _Workshop().SetOpen(isOpen, isFirst);
    _Workshop().SetStep(production.GetSlotStep(level));
    if (isOpen) {
        currentLevelTxt->showPhrase(Phrase::level(level + 1));
        levelUpBtn->Show(*_ui, slotIdx);
    } else {
        lockTxt->show("local_event_28_rail_slot_unlock_info",
                      FactoryRules::GetFactorySlotName(_ui->uiEventId, slotIdx - 1),
                      production.GetOpenConditionLevel(slotIdx) + 1);
    }

    const auto& record = *_ui->Record();
    bool wasAsked = record.cheerEventSlotIdxList[size_t(slotIdx)] == 1;
    bool isCheered = record.cheerEventEndTimeList[size_t(slotIdx)] > 0;
    // Asked without an end time means that the call for help is still open; with one, the line has
    // been cheered.
    SetState(!wasAsked ? Normal : isCheered ? CheerUp : Help);
}

void EventFactorySlot::SetState(Event_Factory_Slot_State state) {
    _currentState = state;
    _Workshop().SetState(state);
    helpMark->setShown(state == Help);
    cheerEndTxt->object().parent()->setShown(state == CheerUp);
    // The end time must be in the record before this state is set.
    if (state == CheerUp)
        cheerEndTxt->countDownTo(_ui->Record()->cheerEventEndTimeList[size_t(_slotIdx)], {.style = TimeStyle::Minutes});
}

void EventFactorySlot::CheckUpgrade() {
    if (IsOpenSlot()) levelUpBtn->CheckUpgrade();
}

float EventFactorySlot::_Pace() {
    const auto& constants = _ui->Constants();
    // A fever rate of 2 halves the time.
    const float fever = _ui->IsFeverOn() ? 1 / constants.fever_on_product_rate : 1;
    // With a debuff of 0.5 a product takes 1.5 times as long, or 0.75 times during such a fever.
    if (_currentState == Help) return fever * (1 + constants.cheer_debuff_rate);
    if (_currentState == Normal) return fever;
    if (Events::now() < _ui->Record()->cheerEventEndTimeList[size_t(_slotIdx)]) return fever / constants.cheer_on_rate;
    // The end of a cheer is noticed here, so asking for the pace can change the state. The record
    // is closed first, then the line is shown as normal.
    FactoryRules::EndFactoryCheerEvent(_ui->uiEventId, _slotIdx);
    SetState(Normal);
    return fever;
}

void EventFactorySlot::Execute(float dt) {
    if (!IsOpenSlot() || _ui->IsTutorialOn()) return;
    _passedTime += dt;
    // The pace is asked anew each frame, so a boost also shortens the product in work: 10 seconds
    // at 0.75 are done after 7.5.
    if (_passedTime < _Pace() * _ui->Production().GetProductCoolTime(_slotIdx)) return;
    // Time beyond the mark is dropped, so a long frame makes one product at most.
    _passedTime = 0;
    _ui->AddFactoryProduct(_slotIdx);
    _Workshop().Make();
}

void EventFactorySlot::OnClickDoDetailPop() {
    using enum Event_Factory_PopUp_Type;
    if (IsOpenSlot() && _ui->_CheckCanButtonAction())
        _ui->ShowPopUpCardPanel(_currentState == Help ? CheerUpPop : DetailSlotPop, _slotIdx);
}
