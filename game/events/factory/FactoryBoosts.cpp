/*
 * Starts and ends what speeds up or disturbs the shop: calls for help, the lucky bag and the
 * fever. Execute compares the clock with the times in the record, FactoryRules changes the record,
 * and the buttons, belt and stage are then set from it. Show() comes before ShowOnStage(), which
 * copies the state of the bag from its button. The record is read without a test, so the event
 * must be running.
 */
#include "game/events/factory/FactoryBoosts.h"

#include "game/data/tables/EventFactoryConstantData.h"
#include "game/events/EventWords.h"
#include "game/events/factory/EventBaseFactoryUI.h"
#include "game/events/factory/EventFactoryRail.h"
#include "game/framework/sound/SoundManager.h"
#include "game/ui/Words.h"

COMPONENT(FactoryBoosts)

void FactoryBoosts::Show() {
    // If the bag is due, _CheckLuckyBag brings it back at the next Execute.
    luckyEventBtn->hide();
    const auto& record = *_ui->Record();
    // A fever may have run out while the screen was closed; it is ended before _ShowFever reads
    // the record.
    if (record.feverEventTimeOn && record.feverEventEndTime <= Events::now())
        FactoryRules::EndFactoryFeverEvent(_ui->uiEventId);
    _ShowFever();
}

void FactoryBoosts::ShowOnStage() {
    _ui->Stage().luckyBag->setShown(luckyEventBtn->shown());
    _ui->Stage().party->setShown(_ui->IsFeverOn());
}

void FactoryBoosts::Execute(float dt) {
    if (!_ui->IsTutorialOn()) {
        _CheckHelp();
        _CheckLuckyBag();
    }
    _CheckFever(dt);
}

void FactoryBoosts::_CheckHelp() {
    // No line calls for help during a fever.
    if (_ui->IsFeverOn() || Events::now() < _ui->Record()->cheerEventRemainStartTime) return;
    for (int slot = 0; slot < FactoryRules::factorySlots; slot++)
        if (_ui->Slot(slot).IsOpenSlot() && _ui->Record()->cheerEventSlotIdxList[size_t(slot)] == 0) {
            // One open line that has not asked yet is enough; SetCheerUpSlot itself picks who
            // calls.
            _ui->SetCheerUpSlot();
            return;
        }
}

// The lucky bag

void FactoryBoosts::_CheckLuckyBag() {
    if (luckyEventBtn->shown() || Events::now() < _ui->Record()->luckyEventRemainStartTime) return;
    luckyEventBtn->show();
    _ui->Stage().luckyBag->show();
}

void FactoryBoosts::HideLuckyEventBtn() {
    luckyEventBtn->hide();
    _ui->Stage().luckyBag->hide();
    // Were the start time in the record still past, the next Execute would show the bag again.
    FactoryRules::EndFactoryLuckyEvent(_ui->uiEventId);
}

void FactoryBoosts::OnClickShowLuckEventPop() {
    if (_ui->_CheckCanButtonAction()) _ui->ShowPopUpCardPanel(Event_Factory_PopUp_Type::LuckyEventPop);
}

// The fever

bool FactoryBoosts::_IsFeverReady() const {
    return !_ui->IsFeverOn() && Events::now() >= _ui->Record()->feverEventRemainStartTime;
}

/// The gauge fills until the bell can be rung, and runs out with the fever.
void FactoryBoosts::_CheckFever(float dt) {
    const auto& record = *_ui->Record();
    const auto& constants = _ui->Constants();
    // Ended before the level is worked out, so that the gauge already counts the cooling time.
    if (record.feverEventTimeOn && record.feverEventEndTime <= Events::now()) _EndFeverEvent();
    // The extra time belongs to the full length: with 60 + 30 seconds, 45 left fill half the
    // gauge. While cooling for 600, 150 left make 0.75.
    const double length = constants.fever_on_time + (_ui->IsVip() ? constants.fever_on_vip_add_time : 0);
    const double level = _ui->IsFeverOn()
                             ? (record.feverEventEndTime - Events::now()) / length
                             : 1 - (record.feverEventRemainStartTime - Events::now()) / constants.fever_cool_time;
    // Glides to the level: a frame of 0.05 seconds goes a fifth of the way, one of 0.25 or more
    // all of it.
    feverGauge->setValue(std::lerp(feverGauge->value(), clamp01(float(level)), clamp01(4 * dt)));
    // What is shown serves as the memory of the last state, so the bell sounds once when the fever
    // becomes ready and not in each frame.
    if (feverReadyObj->shown() == _IsFeverReady()) return;
    _ShowFever();
    if (_IsFeverReady()) playSound("factory-bell-sound");
}

void FactoryBoosts::StartFeverEvent() {
    int extra = _ui->IsVip() ? _ui->Constants().fever_on_vip_add_time : 0;
    FactoryRules::StartFactoryFeverEvent(_ui->uiEventId, extra);
    // Both the belt and the stage ask IsFeverOn(), so the record has to be changed first.
    _ShowFever();
    ShowOnStage();
    playSound("factory-bell-sound");
    feverOnMark->show();
    play(*feverOnMark, "Fever");
}

void FactoryBoosts::_EndFeverEvent() {
    FactoryRules::EndFactoryFeverEvent(_ui->uiEventId);
    _ShowFever();
    ShowOnStage();
}

void FactoryBoosts::_ShowFever() {
    const bool isOn = _ui->IsFeverOn();
    const auto& constants = _ui->Constants();
    const float pace = isOn ? constants.fever_on_rail_rate : constants.rail_speed_rate;
    // During the tutorial the belt stands still, whatever the fever does.
    _ui->Rail().SetSpeed(_ui->IsTutorialOn() ? 0 : pace);
    feverReadyObj->setShown(_IsFeverReady());
    feverIngTimeTxt->object().setShown(isOn);
    if (isOn) feverIngTimeTxt->countDownTo(_ui->Record()->feverEventEndTime, {.style = TimeStyle::Minutes});
}

void FactoryBoosts::OnClickShowFeverEventPop() {
    if (_ui->_CheckCanButtonAction() && _IsFeverReady())
        _ui->ShowPopUpCardPanel(Event_Factory_PopUp_Type::FeverTimePop);
}
