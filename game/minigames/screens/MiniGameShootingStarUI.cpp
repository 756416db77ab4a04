/*
 * Runs a star catching game that ends when the time or the lives run out. StarField reports each
 * catch to _Catch and asks for its next wave by the time passed on the clock. _gamePlayOn holds
 * the field and the clock still until _AnnounceRound has finished, and Execute clears it again at
 * the end.
 */
#include "game/minigames/screens/MiniGameShootingStarUI.h"

#include "engine/ui/Graphic.h"
#include "game/events/kit/EventStage.h"
#include "game/framework/sound/SoundManager.h"
#include "game/minigames/widgets/CoinTrack.h"
#include "game/minigames/widgets/GameClock.h"
#include "game/minigames/widgets/StarField.h"
#include "game/ui/Words.h"
#include "game/ui/widgets/Slots.h"

COMPONENT(MiniGameShootingStarUI)

void MiniGameShootingStarUI::Init() {
    starField->caught = {this, &MiniGameShootingStarUI::_Catch};
    starField->nextWave = {this, [this](StarWave& wave) { wave = StarWave::at(clock->Passed(), _Rules()); }};
}

void MiniGameShootingStarUI::OnOpenStart(const UI::UIParam& param) {
    MiniGameBaseUI::OnOpenStart(param);
    keep(playMusic(bgmId));
    _InfoInit();
}

void MiniGameShootingStarUI::_InfoInit() {
    _gamePlayOn = false;
    _score = 0;
    _playerLife = _Rules().shootingstar_start_life_cnt;
    starField->Reset();
    showSlots(*playerHeartImg, _playerLife, [](Object& heart, int) { heart.get<Graphic>()->setAlpha(1); });
    currentScoreTxt->showPlain("{0}", 0);
    track->Init(CoinTiers::ofStars(_Rules()));
    clock->Start(float(_Rules().shootingstar_max_play_time));
}

Routine MiniGameShootingStarUI::_AnnounceRound() {
    Hold busy = blockInput();
    startRoundPanel->show();
    co_await play("RoundShow");
    co_await gameSeconds(0.5);
    startRoundPanel->hide();
    _gamePlayOn = true;
}

void MiniGameShootingStarUI::Execute(float dt) {
    starField->ShowWalker(*stageView, _gameState != MiniGameState::Ready, _gamePlayOn);
    if (!_IsPlaying() || !_gamePlayOn) return;
    starField->Run(dt);
    // Run comes first in the condition, so the clock also advances in the frame that finds no life
    // left.
    if (clock->Run(dt) && _playerLife > 0) return;

    // Cleared before the result is shown, so the next Execute returns early and the play ends just
    // once.
    _gamePlayOn = false;
    starField->End();
    int coins = track->CoinsOf(_score);
    _ShowResultPanel(_score, coins, _GradeOf(coins, 9, 18), 0.3f);
}

void MiniGameShootingStarUI::_Catch(Event_ShootingStarType type) {
    if (type == Event_ShootingStarType::Trash) {
        // Lowering the count first gives the index of the last full heart: from 3 lives, heart 2
        // fades. At 0 no heart is left, and the check keeps the index from going negative.
        if (_playerLife > 0)
            fade(playerHeartImg->parent()->children()[size_t(--_playerLife)]->get<Graphic>(), 0.2f, 0.5f);
        return playSound("error-sound");
    }
    currentScoreTxt->showPlain("{0}", ++_score);
    track->Show(_score);
    play("UpdateScore");
    playSound("mini-good-sound");
}
