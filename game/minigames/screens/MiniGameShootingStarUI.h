#pragma once

#include "game/minigames/screens/MiniGameBaseUI.h"

class CoinTrack;
class EventShootingStar;
class EventShootingStarPlayer;
class GameClock;

/// A walker catches stars in a basket, and loses a heart for each rock. A tap turns it around.
class MiniGameShootingStarUI : public MiniGameBaseUI {
public:
    FIELDS(MiniGameShootingStarUI, startRoundPanel, playGamePanel, originShootingStar, maxStarX, leftMarkAniObj,
           rightMarkAniObj, gamePlayer, playerHeartImg, maxPlayerMoveX, currentScoreTxt, track, clock, bgmId)
    OPERATIONS(MiniGameShootingStarUI, OnClickChangePlayerDir)

    void OnOpenStart(const UI::UIParam& param) override;
    void Execute(float dt) override;
    void OnClickChangePlayerDir();

private:
    void _InfoInit() override;
    void _StartPlay() override { _AnnounceRound(); }
    Routine _AnnounceRound();
    void _Step(float dt);
    void _MakeWave();
    void _Catch(const EventShootingStar& star);
    void _ShowDirection(bool isLeft);

    Ref<Object> startRoundPanel, playGamePanel, leftMarkAniObj, rightMarkAniObj, playerHeartImg;
    Asset<Template> originShootingStar;
    float maxStarX = 270, maxPlayerMoveX = 264; ///< to either side
    Ref<EventShootingStarPlayer> gamePlayer;
    Ref<LocalFont> currentScoreTxt;
    Ref<CoinTrack> track;
    Ref<GameClock> clock;
    int bgmId = 4;

    bool _gamePlayOn = false;
    int _score = 0, _playerLife = 0;
    float _unsteppedTime = 0, _untilWave = 0;
    std::vector<Ref<EventShootingStar>> _currentShootingStarList, _shootingStarPool;
};
