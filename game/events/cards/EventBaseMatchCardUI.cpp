/*
 * Runs a game of card pairs against a clock, from the deal to the paying out of its points, and
 * opens reward boxes for the event's main material. The table reports taps, pairs and special
 * cards through the callbacks set in Init; their handlers write time, score and cards into the
 * event record, from which _TakeUpPlay can lay the same play again. _RunPlay watches clock and
 * table and ends in _ShowResult, which works out _currentGameAddPoint, and _SaveEndPoint pays out.
 * _UpdateEventMaterialInfo compares the stock with _prevEventMaterialCount to show what was gained
 * or spent.
 */
#include "game/events/cards/EventBaseMatchCardUI.h"

#include "engine/motion/Motion.h"
#include "game/data/tables/EventConstantData.h"
#include "game/data/tables/EventMatchCardSpecialData.h"
#include "game/events/EventWords.h"
#include "game/framework/sound/SoundManager.h"
#include "game/minigames/widgets/CardTable.h"
#include "game/minigames/widgets/EventMatchCard.h"
#include "game/minigames/widgets/GameClock.h"
#include "game/rewards/Ads.h"
#include "game/ui/UIManager.h"
#include "game/ui/Words.h"
#include "game/ui/params/ShopParams.h"
#include "game/ui/widgets/Slots.h"

COMPONENT(EventBaseMatchCardUI)

using Game = DataObject::EventTypeMatchCardData;
static Found<Game> gameOf(int eventId) { return Events::recordOf<Game>(eventId, Event_Game_Type::MatchCard); }

void EventBaseMatchCardUI::Init() {
    EventPlayUI::Init();
    table->shufflePairs = _eventConstantData->matchcard_shuffle_pair_count;
    table->pairGoal = &currentScoreTxt->object();
    table->tapped = {this, &EventBaseMatchCardUI::_KeepTime};
    table->paired = {this, &EventBaseMatchCardUI::_OnPair};
    table->collected = {this, &EventBaseMatchCardUI::_OnPairCollected};
    table->specialTurned = {this, &EventBaseMatchCardUI::_OnSpecialTurned};
    table->specialUsed = {this, &EventBaseMatchCardUI::_OnSpecialUsed};
}

void EventBaseMatchCardUI::OnOpenStart(const UI::UIParam& param) {
    if (!_IsPlaying()) _DrawBacks();
    // With -1 the next _UpdateEventMaterialInfo takes the stock as it finds it and plays no gain
    // or use effect.
    _prevEventMaterialCount = -1;
    endPanel->hide();
    gamePoint->parent()->hide();
    EventPlayUI::OnOpenStart(param);
    continueAdTitleTxt->show("local_matchcard_continue_by_ad", _eventConstantData->add_value_by_ad1);
    addPointAdTitleTxt->show("local_matchcard_addpoint_by_ad", _eventConstantData->add_value_by_ad2);
}

void EventBaseMatchCardUI::_DrawBacks() {
    constexpr std::pair<const char*, const char*> backs[] = {
        {"card-mint", "Event_MatchCard/plum"}, {"card-honey", "lobby/menu_bag"}, {"card-sea", "lobby/search"}};
    auto [style, mark] = backs[dice().below(int(std::size(backs)))];
    table->SetBacks(style, Asset<Sprite>::find(mark));
}

/// Whoever leaves a result in a hurry gets the points of the pairs alone.
void EventBaseMatchCardUI::Close() {
    // Once the event is over, or while the screen is busy, the base class alone decides. Otherwise
    // a pause is ended first, and only a further call can leave the screen.
    if (!Events::running(uiEventId) || IsBusy()) return EventPlayUI::Close();
    if (pausePanel->shown()) {
        OnClickPauseEnd();
    } else if (endPanel->shown()) {
        _SaveEndPoint(_Score());
        UIBase::Close();
    } else {
        EventPlayUI::Close();
    }
}

// What is kept

int EventBaseMatchCardUI::_FreePlays() const { return MatchCardRules::GetCanRestartMatchCardGameCount(uiEventId); }
bool EventBaseMatchCardUI::_IsPlaying() const {
    auto game = gameOf(uiEventId);
    return game && game->currentGameState == Event_GameState::Playing;
}
void EventBaseMatchCardUI::_SetGameState(Event_GameState state) {
    MatchCardRules::UpdateMatchCardGameState(uiEventId, state);
}
int EventBaseMatchCardUI::_Score() const {
    auto game = gameOf(uiEventId);
    return game ? Events::numberOf(game->cardGameCurrentScore) : 0;
}

// Writes both times, since _TakeUpPlay needs their difference to know how much has passed. It
// doesn't save by itself: handlers that need the time on record at once call Events::save after
// it.
void EventBaseMatchCardUI::_KeepTime() {
    MatchCardRules::UpdateMatchCardGameMaxPlayTime(uiEventId, clock->Whole());
    MatchCardRules::UpdateMatchCardGameRemainTime(uiEventId, clock->Left());
}

void EventBaseMatchCardUI::OnClickLeave() {
    _KeepTime();
    EventPlayUI::OnClickLeave();
}

// Writes the whole layout anew, with the matched cards in a second list. It is needed after a deal
// and after a shuffle, because the record knows a card by its position and _TakeUpPlay joins the
// two lists by posX and posY.
void EventBaseMatchCardUI::_KeepCards() {
    MatchCardRules::ResetMatchCardInfo(uiEventId);
    for (const auto& card : table->Cards()) {
        MatchCardRules::AddOpenedMatchCard(uiEventId, card);
        if (card.isMatched) MatchCardRules::AddDeletedMatchCard(uiEventId, card);
    }
    Events::save(uiEventId);
}

// A play

void EventBaseMatchCardUI::_BeginPlay(bool) {
    // Points of an earlier result that were not yet taken are paid before the new play begins. If
    // they were taken, the field is 0 and nothing is added twice.
    _SaveEndPoint(_currentGameAddPoint);
    auto* special = Events::draw(Events::tables().GetEventMatchCardSpecialData(uiEventId));
    table->Deal(special->type);
    clock->Start(float(_eventConstantData->matchcard_play_time_sec));
    currentScoreTxt->showPlain("{0}", 0);
    MatchCardRules::DoStartMatchCardGame(uiEventId);
    MatchCardRules::UpdateMatchCardCurrentGameScore(uiEventId, "0");
    _KeepTime();
    _KeepCards();
}

Routine EventBaseMatchCardUI::_LeadIn() {
    // Held until the routine ends, so that no card can be tapped between the countdown and the
    // showing of the cards.
    Hold busy = blockInput();
    co_await _CountDown();
    co_await _ShowCards();
}

void EventBaseMatchCardUI::_TakeUpPlay() {
    const Game& game = *gameOf(uiEventId);
    // A copy, so marking cards as matched leaves the list in the record as it was.
    auto layout = game.currentRoundCardSetList;
    for (auto& card : layout)
        card.isMatched = std::ranges::any_of(game.currentRoundCardDeleteList, [&](auto& taken) {
            return taken.posX == card.posX && taken.posY == card.posY;
        });
    table->Lay(layout);
    // The second value is the time already used: a play of 60 seconds with 45 left goes on at 15.
    // The whole is kept at 1 or more, even if the record holds 0.
    clock->Start(std::max(game.cardGameMaxTime, 1.0f), game.cardGameMaxTime - game.cardGameRemainTime);
    currentScoreTxt->showPlain("{0}", _Score());
}

void EventBaseMatchCardUI::_GoOn() { table->Begin(); }

Routine EventBaseMatchCardUI::_ShowCards() {
    Hold busy = blockInput();
    co_await table->ShowAndBegin();
}

void EventBaseMatchCardUI::_RunPlay(float elapsed) {
    if (!table->IsOn()) return;
    bool isOver = !clock->Run(elapsed);
    if (isOver) table->Stop();
    // A play ends by time or by the last pair, but the result waits until the cards have stopped
    // moving.
    if ((isOver || table->IsCleared()) && !table->IsMoving()) _ShowResult();
}

/// What a special card shows can be seen to its end.
bool EventBaseMatchCardUI::_CanPause() const { return !table->IsSpecialAtWork(); }

// Score and both cards go into the record with a single save, so a play taken up later has the
// points and lacks the pair. The score on the screen follows in _OnPairCollected.
void EventBaseMatchCardUI::_OnPair(const EventMatchCard& first, const EventMatchCard& second) {
    int score = _Score() + _eventConstantData->matchcard_get_point_by_pair;
    MatchCardRules::UpdateMatchCardCurrentGameScore(uiEventId, std::to_string(score));
    for (auto* card : {&first, &second}) MatchCardRules::AddDeletedMatchCard(uiEventId, CardTable::InfoOf(*card));
    Events::save(uiEventId);
}

void EventBaseMatchCardUI::_OnPairCollected() {
    currentScoreTxt->showPlain("{0}", _Score());
    addScoreTxt->setText(fmt::format("+{}", _eventConstantData->matchcard_get_point_by_pair));
    play(*playPanel, "UpdateScore");
}

// The card goes on the list of taken cards when it is turned, before its effect is done, so
// _TakeUpPlay lays it as matched.
void EventBaseMatchCardUI::_OnSpecialTurned(const EventMatchCard& card) {
    MatchCardRules::AddDeletedMatchCard(uiEventId, CardTable::InfoOf(card));
    Events::save(uiEventId);
}

void EventBaseMatchCardUI::_OnSpecialUsed(const EventMatchCard& card) {
    if (card.type == Event_MatchCard_SpecialType::AddTime) clock->Add(float(_eventConstantData->add_value_by_ad1));
    // Comes after clock->Add, so that added seconds are in the record too. A shuffle moves the
    // cards and needs the full _KeepCards, which saves as well; for the other types a plain save
    // is enough.
    _KeepTime();
    card.type == Event_MatchCard_SpecialType::Shuffle ? _KeepCards() : Events::save(uiEventId);
}

// Its end

void EventBaseMatchCardUI::_ShowResult() {
    bool isCleared = table->IsCleared();
    int seconds = int(clock->Left()), score = _Score();
    table->End(false);
    // Only whole seconds count. With 40 points from pairs, 12.8 seconds left and 2 points a second
    // this gives 40 + 12 * 2 = 64, and the time line below shows 24.
    _currentGameAddPoint = score + seconds * _eventConstantData->matchcard_get_point_by_sec;
    endTitleTxt->show(isCleared ? "local_matchcard_end_success" : "local_matchcard_end_fail");
    endMatchPointTxt->showPlain("{0}", score);
    endTimePointTxt->showPlain("{0}", _currentGameAddPoint - score);
    endTotalPointTxt->showPlain("{0}", _currentGameAddPoint);
    takeBtn->find<LocalFont>()->show("local_minigame_take");
    // A cleared table offers more points for an ad, a lost one offers more time.
    addPointAdBox->setShown(isCleared);
    continueAdBox->setShown(!isCleared);
    _ShowEndGamePanel();
}

// The field is cleared before the payment, so a later call that passes it pays 0. The parameter is
// a copy and keeps its value even when the field itself was passed.
void EventBaseMatchCardUI::_SaveEndPoint(int points) {
    _currentGameAddPoint = 0;
    MatchCardRules::PayMatchCardGame(uiEventId, points);
    Events::save(uiEventId);
    SetEventSpecialDecoInfo();
}

void EventBaseMatchCardUI::OnClickReturnToReadyGame() {
    if (!_CheckCanButtonAction()) return;
    _SaveEndPoint(_currentGameAddPoint);
    EventPlayUI::OnClickReturnToReadyGame();
    // The stock has been paid into by now, while _prevEventMaterialCount holds what was last
    // shown. If nothing was gained, nothing flies.
    if (Events::materialOf(uiEventId) > _prevEventMaterialCount) _ShowFlyGamePoint();
}

/// From the result into the bag, which counts them when they have arrived.
Routine EventBaseMatchCardUI::_ShowFlyGamePoint() {
    constexpr int seen = 6;
    constexpr float flight = 0.55f, pause = 0.06f, height = 160;
    Hold busy = blockInput();
    const Transform& sky = gamePoint->parent()->transform();
    const Vec3 from = sky.toLocal(endTotalPointTxt->transform().position());
    const Vec3 to = sky.toLocal(eventBoxBtn->transform().position());
    gamePoint->parent()->show();
    showSlots(*gamePoint, seen, [&](Object& point, int index) {
        point.transform().setAnchoredPosition(from.xy());
        jump(&point, to, height, flight).delay(pause * float(index)).ease(Ease::InOutSine).then([&point] {
            point.hide();
        });
    });
    // The last of the six starts after 5 * 0.06 = 0.30 seconds and lands at 0.85, which is the
    // time waited here. Hiding the layer earlier would cut its flight short.
    co_await gameSeconds(flight + pause * (seen - 1));
    gamePoint->parent()->hide();
    _UpdateEventMaterialInfo();
}

Routine EventBaseMatchCardUI::OnClickAddExtraPointByAd() {
    if (!_CheckCanButtonAction()) co_return;
    Hold busy = blockInput();
    bool isWatched = co_await watchAd();
    // Let go before OnClickReturnToReadyGame, which asks _CheckCanButtonAction again. Without a
    // watched ad the player still gets the plain points that way.
    busy.release();
    if (!isWatched || !_IsPlaying()) co_return OnClickReturnToReadyGame();
    // The constant is a percentage of the whole, not an extra on top: 150 turns 64 points into 96.
    // The result is rounded to the nearest whole number.
    int points = int(std::lrint(float(_currentGameAddPoint) * (float(_eventConstantData->add_value_by_ad2) * 0.01f)));
    _SaveEndPoint(points);
    addPointAdBox->hide();
    takeBtn->find<LocalFont>()->show("local_common_confirm"); // they have been taken by now
    endTotalPointTxt->showPlain("{0}", points);
    play(endTotalPointTxt->object(), "Extra");
}

Routine EventBaseMatchCardUI::OnClickContinueGameByAd() {
    if (!_CheckCanButtonAction()) co_return;
    Hold busy = blockInput();
    if (!co_await watchAd() || !_IsPlaying()) {
        busy.release();
        co_return OnClickReturnToReadyGame();
    }
    // The table isn't dealt again: the same play goes on with the added seconds, which are
    // recorded and saved before the cards are shown. The hold lasts until _ShowCards is done.
    clock->Add(float(_eventConstantData->add_value_by_ad1));
    _KeepTime();
    Events::save(uiEventId);
    _ShowPlayGamePanel();
    co_await _ShowCards();
}

// Cases of remedies

void EventBaseMatchCardUI::_UpdateEventMaterialInfo() {
    EventPlayUI::_UpdateEventMaterialInfo();
    // While the result is open the shown count stays old, so the gain can be noticed and played
    // once the player is back. The same need is kept at 1 or more below, as it divides the count:
    // 25 with a need of 10 makes 2 boxes.
    if (endPanel->shown()) return;
    int count = Events::materialOf(uiEventId), need = std::max(_eventConstantData->matchcard_need_point_for_openbox, 1);
    eventPointTxt->showPlain("{0}/{1}", count, need);
    eventBoxOpenMark->setShown(count >= need);
    eventBoxOpenCountTxt->showPlain("{0}", count / need);
    int before = std::exchange(_prevEventMaterialCount, count);
    if (before < 0 || before == count) return;
    // A loss brings its own minus sign, so only a gain needs one written before it.
    pointChangeTxt->showPlain(count > before ? "+{0}" : "{0}", count - before);
    play(pointChangeTxt->object(), count > before ? "Gain" : "Use");
    playSound(count > before ? "heart-sound" : "coin-sound");
}

void EventBaseMatchCardUI::OnClickOpenBox() {
    int need = _eventConstantData->matchcard_need_point_for_openbox;
    if (!_CheckCanButtonAction() || Events::materialOf(uiEventId) < need) return;
    MatchCardRules::UpdateMatchCardGamePoint(uiEventId, _eventMainMaterialId, -need);
    auto rewards = MatchCardRules::SelectMatchCardEventReward(uiEventId);
    // The price is taken before the rewards are drawn, so it is given back when the draw yields
    // none.
    if (rewards.empty()) return MatchCardRules::UpdateMatchCardGamePoint(uiEventId, _eventMainMaterialId, need);
    UI::UIParamGachaOpenData opened{.isFromMainEvent = true, .eventId = uiEventId, .eventRewardInfoList = rewards};
    UIManager::Instance().Show({.uiType = E_UIType::GachaOpenUI,
                                .uiDataParamObject = std::move(opened),
                                .callBackCloseEnd = {this, [this, rewards](UIBase&) {
                                                         // Runs when the opening screen has closed, long
                                                         // after this method has returned, which is why the
                                                         // callback holds its own copy of the rewards.
                                                         for (auto& found : rewards)
                                                             EventController::TellOf(found, eventBoxBtn);
                                                     }}});
}

void EventBaseMatchCardUI::SetEventSpecialDecoInfo() {
    EventPlayUI::SetEventSpecialDecoInfo();
    auto record = Events::controller().GetEventLocalData(uiEventId);
    // The text is optional, and without a record there are no points to show.
    if (record && eventDecoText)
        eventDecoText->showPlain("{0}/{1}", Events::numberOf(record->eventDecoPoint),
                                 int(_eventConstantData->max_deco_point));
}
