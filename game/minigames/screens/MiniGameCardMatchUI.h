#pragma once

#include "game/minigames/screens/MiniGameBaseUI.h"

class CardTable;
class CoinTrack;
class EventMatchCard;
class GameClock;

/// Twelve pairs of travelers and one special card, face down, against the clock.
class MiniGameCardMatchUI : public MiniGameBaseUI {
public:
    FIELDS(MiniGameCardMatchUI, table, currentScoreTxt, newRoundTxt, readyPictures, closeBtnObj, track, clock)

    void Init() override;
    void OnOpenStart(const UI::UIParam& param) override;
    void Close() override;
    void Execute(float dt) override;

private:
    void _InfoInit() override;
    void _DrawBacks();
    Routine _TurnReadyPictures();
    void _LeadIn() override { _CountDown(); }
    Routine _CountDown();
    void _StartPlay() override { _DealAndPreview(); }
    Routine _DealAndPreview();
    void _OnPairCollected();
    void _OnSpecialUsed(const EventMatchCard& card);
    void _ShowEndGamePanel();

    Ref<CardTable> table;
    Ref<LocalFont> currentScoreTxt, newRoundTxt;
    Ref<Object> readyPictures; ///< follow each other until the play begins
    Ref<Object> closeBtnObj;   ///< only in the first play: it throws away the pairs without a question
    Ref<CoinTrack> track;
    Ref<GameClock> clock;

    int _currentMatchScore = 0;
};
