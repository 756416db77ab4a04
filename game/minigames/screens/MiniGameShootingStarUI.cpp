#include "game/minigames/screens/MiniGameShootingStarUI.h"

#include "engine/ui/Graphic.h"
#include "game/framework/Util.h"
#include "game/minigames/Sounds.h"
#include "game/minigames/StarWave.h"
#include "game/minigames/widgets/CoinTrack.h"
#include "game/minigames/widgets/EventShootingStar.h"
#include "game/minigames/widgets/EventShootingStarPlayer.h"
#include "game/minigames/widgets/GameClock.h"
#include "game/ui/Words.h"
#include "game/ui/widgets/Slots.h"

COMPONENT(MiniGameShootingStarUI)

void MiniGameShootingStarUI::OnOpenStart(const UI::UIParam& param) {
    MiniGameBaseUI::OnOpenStart(param);
    keep(MiniGameSounds::music(bgmId));
    _InfoInit();
}

void MiniGameShootingStarUI::_InfoInit() {
    _gamePlayOn = false;
    _score = 0;
    _unsteppedTime = _untilWave = 0;
    _playerLife = _Rules().shootingstar_start_life_cnt;
    for (auto& star : std::exchange(_currentShootingStarList, {})) {
        star->object().hide();
        _shootingStarPool.push_back(star);
    }
    showSlots(*playerHeartImg, _playerLife, [](Object& heart, int) { heart.get<Graphic>()->setAlpha(1); });
    currentScoreTxt->showPlain("{0}", 0);
    track->Init(CoinTiers::ofStars(_Rules()));
    clock->Start(float(_Rules().shootingstar_max_play_time));
    gamePlayer->Init(0, 190, -maxPlayerMoveX, maxPlayerMoveX);
    _ShowDirection(true);
}

Routine MiniGameShootingStarUI::_AnnounceRound() {
    _blockClose = true;
    startRoundPanel->show();
    co_await play("RoundShow");
    co_await gameSeconds(0.5);
    startRoundPanel->hide();
    _blockClose = false;
    _gamePlayOn = true;
}

/// Stars and walker move by steps, so that they would be faster on a faster display.
void MiniGameShootingStarUI::Execute(float dt) {
    constexpr float step = 1.0f / 60, longestFrame = 0.25f;
    if (_gameState != MiniGameState::Game || !_gamePlayOn) return;
    for (_unsteppedTime += std::min(dt, longestFrame); _gamePlayOn && _unsteppedTime > step / 2; _unsteppedTime -= step)
        _Step(step);
}

void MiniGameShootingStarUI::_Step(float dt) {
    if ((_untilWave -= dt) <= 0) _MakeWave();
    gamePlayer->DoMove(dt);
    std::erase_if(_currentShootingStarList, [&](Ref<EventShootingStar> star) {
        if (!star->DoMove(dt)) {
            if (!gamePlayer->CheckBasketOverlap(star->transform())) return false;
            _Catch(*star);
        }
        star->Remove({this, [this, star] {
                          star->object().hide();
                          _shootingStarPool.push_back(star);
                      }});
        return true;
    });
    if (clock->Run(dt) && _playerLife > 0) return;

    _gamePlayOn = false;
    gamePlayer->EndGame();
    int coins = track->CoinsOf(_score);
    _ShowResultPanel(_score, coins, _GradeOf(coins, 9, 18), 0.3f);
}

void MiniGameShootingStarUI::_MakeWave() {
    constexpr float aimedShare = 0.3f;
    StarWave wave = StarWave::at(clock->Passed(), _Rules());
    _untilWave = wave.interval;
    float extraHeight = Pebblestone::Util::fullScreenAdj.y;
    for (int i = 0; i < wave.count; i++) {
        bool isTrash = dice().range(0.0f, wave.normal + wave.trash) > wave.normal;
        float x = dice().range(0.0f, 1.0f) < aimedShare ? gamePlayer->transform().anchoredPosition().x
                                                        : dice().range(-maxStarX, maxStarX);
        if (_shootingStarPool.empty())
            _shootingStarPool.push_back(&originShootingStar->make<EventShootingStar>(playGamePanel));
        _currentShootingStarList.push_back(_shootingStarPool.back());
        _shootingStarPool.pop_back();
        _currentShootingStarList.back()->Init(isTrash ? Event_ShootingStarType::Trash : Event_ShootingStarType::Normal,
                                              {x, extraHeight + 200}, -(2 * extraHeight + 1280),
                                              wave.speed * dice().range(0.5f, 1.5f));
    }
}

void MiniGameShootingStarUI::_Catch(const EventShootingStar& star) {
    if (star.GetStarType() == Event_ShootingStarType::Trash) {
        fade(playerHeartImg->parent()->children()[size_t(--_playerLife)]->get<Graphic>(), 0.2f, 0.5f);
        gamePlayer->DoHitAction();
        return MiniGameSounds::play("error-sound");
    }
    currentScoreTxt->showPlain("{0}", ++_score);
    track->Show(_score);
    play("UpdateScore");
    MiniGameSounds::play("mini-good-sound");
}

void MiniGameShootingStarUI::OnClickChangePlayerDir() {
    if (_gameState == MiniGameState::Game) _ShowDirection(gamePlayer->ChangeDir() > 0);
}

void MiniGameShootingStarUI::_ShowDirection(bool isLeft) {
    leftMarkAniObj->setShown(isLeft);
    rightMarkAniObj->setShown(!isLeft);
}
