/*
 * Plays a round of finding card pairs against the clock. Init ties the card table's callbacks to
 * the score and the clock, and _InfoInit resets all of them for each play. After the countdown the
 * play is spent and the table shows its cards and begins. Execute then watches for cleared pairs
 * or the end of the time, and passes the score and its coins to the base class.
 */
#include "game/minigames/screens/MiniGameCardMatchUI.h"

#include "game/data/Draw.h"
#include "game/framework/sound/SoundManager.h"
#include "game/minigames/widgets/CardTable.h"
#include "game/minigames/widgets/CoinTrack.h"
#include "game/minigames/widgets/EventMatchCard.h"
#include "game/minigames/widgets/GameClock.h"
#include "game/ui/Words.h"

COMPONENT(MiniGameCardMatchUI)

void MiniGameCardMatchUI::Init() {
    table->shufflePairs = _Rules().matchcard_shuffle_pair_count;
    table->pairGoal = &currentScoreTxt->object();
    table->collected = {this, &MiniGameCardMatchUI::_OnPairCollected};
    table->specialUsed = {this, &MiniGameCardMatchUI::_OnSpecialUsed};
}

void MiniGameCardMatchUI::OnOpenStart(const UI::UIParam& param) {
    MiniGameBaseUI::OnOpenStart(param);
    closeBtnObj->show();
    _InfoInit();
    _DrawBacks();
    _TurnReadyPictures();
}

void MiniGameCardMatchUI::_DrawBacks() {
    constexpr std::pair<const char*, const char*> backs[] = {
        {"card-rose", "minigames/clover"}, {"card-sea", "minigames/fish"}, {"card-plum", "minigames/sparkle"}};
    auto [style, mark] = backs[dice().below(int(std::size(backs)))];
    table->SetBacks(style, Asset<Sprite>::find(mark));
}

Routine MiniGameCardMatchUI::_TurnReadyPictures() {
    const auto& pictures = readyPictures->children();
    // Shows one picture at a time and starts over after the last: with 3 pictures, turn 4 shows
    // index 1. The loop ends at the first check that finds the state no longer Ready.
    for (size_t turn = 0; _gameState == MiniGameState::Ready; turn++) {
        for (size_t i = 0; i < pictures.size(); i++) pictures[i]->setShown(i == turn % pictures.size());
        play("ReadyPicture");
        co_await gameSeconds(3);
    }
}

void MiniGameCardMatchUI::Close() {
    if (!table->IsMoving()) MiniGameBaseUI::Close();
}

void MiniGameCardMatchUI::_InfoInit() {
    const auto& rules = _Rules();
    _currentMatchScore = 0;
    currentScoreTxt->showPlain("{0}", 0);
    track->Init(CoinTiers::ofCards(rules));
    clock->Start(float(rules.matchcard_play_time_sec));
    int special = drawIndex({rules.matchcard_joker_rate, rules.matchcard_insight_rate, rules.matchcard_addtime_rate,
                             rules.matchcard_shuffle_rate});
    // The draw counts from 0, and the + 1 skips the enum's value 0, so the first rate gives type
    // 1. The rates must stand in the enum's order.
    table->Deal(Event_MatchCard_SpecialType(special + 1));
}

Routine MiniGameCardMatchUI::_CountDown() {
    Hold busy = blockInput();
    newRoundTxt->object().show();
    // Shows 3, 2 and 1 for a second each, then the start words for half a second at 0.
    for (int count = 3; count >= 0; count--) {
        count > 0 ? newRoundTxt->showPlain("{0}", count) : newRoundTxt->show("local_matchcard_start_round");
        play("RoundShow");
        playSound(count > 0 ? "mini-tick-sound" : "mini-good-sound");
        co_await seenSeconds(object(), count > 0 ? 1 : 0.5);
    }
    newRoundTxt->object().hide();
    _CountPlay();
}

Routine MiniGameCardMatchUI::_DealAndPreview() {
    Hold busy = blockInput();
    co_await table->ShowAndBegin();
}

void MiniGameCardMatchUI::Execute(float dt) {
    if (!_IsPlaying() || !table->IsOn()) return;
    // A cleared table skips the clock, so the last pair ends the round with time to spare.
    if (!table->IsCleared() && clock->Run(dt)) return;
    table->Stop();
    if (!table->IsMoving()) _ShowEndGamePanel();
}

void MiniGameCardMatchUI::_OnPairCollected() {
    track->Show(++_currentMatchScore);
    currentScoreTxt->showPlain("{0}", _currentMatchScore);
    play("UpdateScore");
}

void MiniGameCardMatchUI::_OnSpecialUsed(const EventMatchCard& card) {
    if (card.type == Event_MatchCard_SpecialType::AddTime) clock->Add(float(_Rules().matchcard_add_time));
}

void MiniGameCardMatchUI::_ShowEndGamePanel() {
    table->End(true);
    closeBtnObj->hide();
    int coins = track->CoinsOf(_currentMatchScore);
    // The grade goes by coins, not pairs: 5 coins are Great and 8 Perfect.
    _ShowResultPanel(_currentMatchScore, coins, _GradeOf(coins, 5, 8), 1.5f);
}
