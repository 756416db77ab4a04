#pragma once

#include "game/events/kit/EventBaseUI.h"

enum class Event_GameState : int;

/// The base of an event's games of skill: some plays a day, then for rubies. One goes from the `readyPanel` to the
/// `playPanel` and the `endPanel`. What is kept of a play lets it be taken up again, with a pause first.
class EventPlayUI : public EventBaseUI {
public:
    FIELDS(EventPlayUI, menu, wayBack, readyPanel, playPanel, pausePanel, pauseBox, endPanel, startBtn, againBtn,
           pausePointTxt, countDownTxt, oddsName, oddsIcon)
    OPERATIONS(EventPlayUI, OnClickStartGame, OnClickPauseEnd, OnClickLeave, OnClickReturnToReadyGame, OnClickRateInfo)

    void OnOpenStart(const UI::UIParam& param) override;
    void Execute(float elapsed) override;
    void Close() override;
    void SetStartButtons() override;

    void OnClickStartGame();
    Routine OnClickPauseEnd();
    /// The play is kept.
    virtual void OnClickLeave() { UIBase::Close(); }
    virtual void OnClickReturnToReadyGame();
    void OnClickRateInfo();

protected:
    void onPause(bool) override { _isPauseDue = true; }

    // The play, as the record of the event has it
    virtual int _FreePlays() const = 0;
    virtual bool _IsPlaying() const = 0;
    virtual void _SetGameState(Event_GameState state) = 0;
    virtual int _Score() const = 0;

    /// Counts a new play, and sets all that is kept of it.
    virtual void _BeginPlay(bool hasAd) = 0;
    /// Follows _BeginPlay, and ends when the player can act.
    virtual Routine _LeadIn() = 0;
    /// Shows the play that is kept. It goes on after the pause.
    virtual void _TakeUpPlay() = 0;
    virtual void _GoOn() = 0;
    virtual void _RunPlay(float elapsed) = 0;
    virtual bool _CanPause() const { return true; }

    Price _PlayPrice() const;
    /// Pays for a play only when it begins.
    void _StartGame(bool hasAd);
    void _ShowReadyGamePanel();
    void _ShowPlayGamePanel();
    void _ShowPauseGamePanel();
    void _ShowEndGamePanel();
    Routine _CountDown();

    Ref<Object> playPanel, pausePanel, endPanel;

private:
    void _ShowOnly(Ref<Object> panel);
    Ref<Object> menu, wayBack, readyPanel, pauseBox;
    Ref<PayButton> startBtn, againBtn;
    Ref<LocalFont> pausePointTxt, countDownTxt;
    std::string oddsName; ///< of what is drawn, for the list of its chances
    Asset<Sprite> oddsIcon;

    bool _isPauseDue = false;
};
