/*
 * Declares the screen of a timed card game as a set of steps that EventPlayUI defines and this
 * class fills in: begin, lead in, take up, run and end a play. The private _On methods are handed
 * to the CardTable as callbacks, and the OnClick methods answer the buttons. What must outlast the
 * screen lives in the event record; the two numbers at the end are only for showing and paying.
 */
#pragma once

#include "game/events/kit/EventPlayUI.h"

class CardTable;
class EventMatchCard;
class GameClock;

/// Who is who: the doctor's cards have to be sorted in time. Its points open cases of remedies, and earn a decoration.
class EventBaseMatchCardUI : public EventPlayUI {
public:
    FIELDS(EventBaseMatchCardUI, table, clock, currentScoreTxt, addScoreTxt, eventPointTxt, pointChangeTxt,
           eventBoxOpenMark, eventBoxOpenCountTxt, endTitleTxt, endMatchPointTxt, endTimePointTxt, endTotalPointTxt,
           addPointAdBox, addPointAdTitleTxt, continueAdBox, continueAdTitleTxt, takeBtn, eventBoxBtn, gamePoint)
    OPERATIONS(EventBaseMatchCardUI, OnClickOpenBox, OnClickAddExtraPointByAd, OnClickContinueGameByAd)

    void Init() override;
    void OnOpenStart(const UI::UIParam& param) override;
    void Close() override;
    void SetEventSpecialDecoInfo() override;

    void OnClickOpenBox();
    // Both ad routines end like OnClickReturnToReadyGame if the ad wasn't watched to the end or
    // the play is no longer on.
    Routine OnClickAddExtraPointByAd();
    Routine OnClickContinueGameByAd();
    void OnClickLeave() override;
    void OnClickReturnToReadyGame() override;

private:
    int _FreePlays() const override;
    bool _IsPlaying() const override;
    void _SetGameState(Event_GameState state) override;
    int _Score() const override;
    void _BeginPlay(bool hasAd) override;
    Routine _LeadIn() override;
    void _TakeUpPlay() override;
    void _GoOn() override;
    void _RunPlay(float elapsed) override;
    bool _CanPause() const override;

    void _UpdateEventMaterialInfo() override;
    Routine _ShowCards();
    // Changes the record without saving it, unlike _KeepCards, which saves.
    void _KeepTime();
    void _KeepCards();
    void _DrawBacks();
    void _OnPair(const EventMatchCard& first, const EventMatchCard& second);
    void _OnPairCollected();
    void _OnSpecialTurned(const EventMatchCard& card);
    void _OnSpecialUsed(const EventMatchCard& card);
    void _ShowResult();
    void _SaveEndPoint(int points);
    Routine _ShowFlyGamePoint();

    Ref<CardTable> table;
    Ref<GameClock> clock;
    Ref<LocalFont> currentScoreTxt, eventPointTxt, pointChangeTxt, eventBoxOpenCountTxt;
    Ref<Text> addScoreTxt;
    Ref<LocalFont> endTitleTxt, endMatchPointTxt, endTimePointTxt, endTotalPointTxt, addPointAdTitleTxt,
        continueAdTitleTxt;
    // gamePoint is the pattern for the flying points; its parent is the layer shown only during
    // their flight.
    Ref<Object> eventBoxOpenMark, addPointAdBox, continueAdBox, takeBtn, eventBoxBtn, gamePoint;

    // Back to 0 as soon as it is paid.
    int _currentGameAddPoint = 0;     ///< what the play that has ended is worth
    // Is -1 until a count has been shown since opening.
    int _prevEventMaterialCount = -1; ///< as last shown
};
