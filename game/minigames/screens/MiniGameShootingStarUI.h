#pragma once

#include "game/minigames/screens/MiniGameBaseUI.h"

class CoinTrack;
class EventStage;
class GameClock;
class StarField;
enum class Event_ShootingStarType : int;

/// A walker catches stars in a basket, and loses a heart for each rock. A tap turns it around.
class MiniGameShootingStarUI : public MiniGameBaseUI {
public:
    FIELDS(MiniGameShootingStarUI, stageView, startRoundPanel, starField, playerHeartImg, currentScoreTxt, track, clock,
           bgmId)

    void Init() override;
    void OnOpenStart(const UI::UIParam& param) override;
    void Execute(float dt) override;

private:
    void _InfoInit() override;
    void _StartPlay() override { _AnnounceRound(); }
    Routine _AnnounceRound();
    void _Catch(Event_ShootingStarType type);

    Ref<Object> startRoundPanel, playerHeartImg;
    Ref<EventStage> stageView;
    Ref<StarField> starField;
    Ref<LocalFont> currentScoreTxt;
    Ref<CoinTrack> track;
    Ref<GameClock> clock;
    int bgmId = 4;

    bool _gamePlayOn = false;
    int _score = 0, _playerLife = 0;
};
