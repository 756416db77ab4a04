/*
 * Takes an event game through its ready, play and end panels, with the pause panel laid over the
 * play. Which panels are shown is the state that Execute, Close and the pause go by, so they have
 * to be switched through the methods here. A new play is paid for, begun, saved, shown and led in,
 * in that order. The rules and the record of the play come from the derived class through its
 * virtual methods.
 */
#include "game/events/kit/EventPlayUI.h"

#include "game/data/tables/EventConstantData.h"
#include "game/events/EventWords.h"
#include "game/framework/sound/SoundManager.h"
#include "game/minigames/widgets/PlayResult.h"
#include "game/ui/UIManager.h"
#include "game/ui/Words.h"
#include "game/ui/params/ShopParams.h"

COMPONENT(EventPlayUI)

void EventPlayUI::OnOpenStart(const UI::UIParam& param) {
    EventBaseUI::OnOpenStart(param);
    if (!Events::running(uiEventId)) return UIBase::Close();
    Listen(eMESSAGE_CODE::ChangeRuby, &EventPlayUI::SetStartButtons);
    pausePanel->hide();
    countDownTxt->object().hide();
    if (!_IsPlaying()) return _ShowReadyGamePanel();
    // The play panel has to be up first, as _ShowPauseGamePanel does nothing without it.
    _ShowPlayGamePanel();
    _TakeUpPlay();
    _ShowPauseGamePanel();
}

void EventPlayUI::Execute(float elapsed) {
    EventBaseUI::Execute(elapsed);
    if (!Events::running(uiEventId)) return UIBase::Close();
    // No time reaches the play while it is paused, busy or at a point that cannot be paused. A
    // pause that fell due meanwhile stays noted until the first frame that gets past these checks.
    if (!playPanel->shown() || pausePanel->shown() || IsBusy() || !_CanPause()) return;
    if (UIManager::Instance().IsPopupOver(*this)) return;
    // Taking the flag down as it is read makes one interruption bring up one pause.
    std::exchange(_isPauseDue, false) ? _ShowPauseGamePanel() : _RunPlay(elapsed);
}

/// Whatever is under way, a screen whose event is over can be left.
void EventPlayUI::Close() {
    if (!Events::running(uiEventId)) return UIBase::Close();
    if (IsBusy() || pausePanel->shown() || endPanel->shown()) return;
    if (!playPanel->shown()) return UIBase::Close();
    // Leaving in the middle of a play only pauses it. The way out from there is OnClickLeave,
    // which goes straight to the base.
    if (_CanPause()) _ShowPauseGamePanel();
}

void EventPlayUI::_ShowOnly(Ref<Object> panel) {
    for (auto& each : {readyPanel, playPanel, endPanel}) each->setShown(each == panel);
    menu->setShown(panel == readyPanel);
    wayBack->setShown(panel != endPanel); // which has its own
}

void EventPlayUI::_ShowReadyGamePanel() {
    _SetGameState(Event_GameState::Ready);
    Events::save(uiEventId);
    _ShowOnly(readyPanel);
    SetStartButtons();
    play(*readyPanel, "ReadyShow");
}

// Beginning

void EventPlayUI::SetStartButtons() {
    // Both buttons offer the same: with 2 free plays left they show 2 tries, with none left the
    // price in rubies.
    for (auto& button : {startBtn, againBtn})
        if (int left = _FreePlays(); left > 0)
            button->showTries(left);
        else
            button->show(_PlayPrice());
}

Price EventPlayUI::_PlayPrice() const {
    if (_FreePlays() > 0) return {};
    return {DefsValue::E_MoneyType::Ruby, _eventConstantData->limited_play_ruby_fee};
}

void EventPlayUI::OnClickStartGame() {
    if (_CheckCanButtonAction()) _StartGame(false);
}

void EventPlayUI::_StartGame(bool hasAd) {
    // Read before _BeginPlay, which counts the play. With one free play left, reading it
    // afterwards would give the ruby price for a play that was free.
    Price price = _PlayPrice();
    if (!canPayOrTell(price) || !pay(price)) return;
    _BeginPlay(hasAd);
    // Saved only now, so that the payment and the play it bought are kept together.
    Events::save(uiEventId);
    if (price.takesMoney()) Events::controller().UpdateUdataInfo();
    _ShowPlayGamePanel();
    _LeadIn();
}

void EventPlayUI::_ShowPlayGamePanel() {
    _ShowOnly(playPanel);
    // An interruption from before this play must not pause it.
    _isPauseDue = false;
}

Routine EventPlayUI::_CountDown() {
    countDownTxt->object().show();
    // Shows 3, 2 and 1 for a second each, then 0 for 0.4: 3.4 seconds in all.
    for (int left = 3; left >= 0; left--) {
        countDownTxt->showPlain("{0}", left);
        play(countDownTxt->object(), "Count");
        playSound(left > 0 ? "mini-tick-sound" : "mini-good-sound");
        co_await seenSeconds(object(), left > 0 ? 1 : 0.4);
    }
    countDownTxt->object().hide();
}

// A pause

void EventPlayUI::_ShowPauseGamePanel() {
    if (!_IsPlaying() || !playPanel->shown() || pausePanel->shown()) return;
    pausePanel->show();
    pauseBox->show();
    pausePointTxt->show("local_matchcard_get_point", _Score());
    play(*pausePanel, "PauseShow");
}

Routine EventPlayUI::OnClickPauseEnd() {
    if (!_CheckCanButtonAction() || !pausePanel->shown()) co_return;
    // The pause panel stays shown through the countdown, which is what keeps Execute from running
    // the play. Only the box on it goes at once.
    Hold busy = blockInput();
    pauseBox->hide();
    co_await _CountDown();
    pausePanel->hide();
    // An interruption during the countdown is dropped here, or the next frame could pause again.
    _isPauseDue = false;
    busy.release();
    _GoOn();
}

// The end

void EventPlayUI::_ShowEndGamePanel() {
    _ShowOnly(endPanel);
    SetStartButtons();
    revealResult(*this, "EndShow");
}

void EventPlayUI::OnClickReturnToReadyGame() {
    if (_CheckCanButtonAction()) _ShowReadyGamePanel();
}

void EventPlayUI::OnClickRateInfo() {
    if (!_CheckCanButtonAction()) return;
    UIManager::Instance().Show(
        E_UIType::GachaDropProbabilityUI,
        UI::UIParamGachaDropProbabilityData{
            .dataType = GachaDropProbabilityDataType::Event,
            .title = Phrase("local_event_box_rate_title", Phrase(oddsName)),
            .desc = Phrase("local_can_get_box_reward_count", _eventConstantData->matchcard_reward_count),
            .itemIcon = oddsIcon,
            .itemGroupId = _eventData->data_id,
            .eventId = uiEventId});
}
