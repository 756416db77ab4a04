/*
 * Plays the shooting star game on top of the record that ShootingStarRules keeps for the event.
 * Lives, score, items and passed time are read from there each time, while the screen itself
 * counts only the time since the last save. _BeginPlay starts the record and _TakeUpPlay draws it.
 * _RunPlay then moves the star field, which reports each catch to _Catch, and when no life is left
 * _EndPlay gives the rewards and closes the play.
 */
#include "game/events/stars/EventBaseShootingStarUI.h"

#include "engine/math/Numbers.h"
#include "game/data/definitions/LogToken.h"
#include "game/data/tables/EventShootingStarBalanceData.h"
#include "game/events/EventWords.h"
#include "game/events/kit/EventStage.h"
#include "game/framework/sound/SoundManager.h"
#include "game/minigames/widgets/StarField.h"
#include "game/platform/LogManager.h"
#include "game/rewards/Ads.h"
#include "game/ui/Words.h"
#include "game/ui/widgets/Slots.h"

#include <cmath>

COMPONENT(EventBaseShootingStarUI)

void EventBaseShootingStarUI::Init() {
    EventPlayUI::Init();
    starField->caught = {this, &EventBaseShootingStarUI::_Catch};
    starField->nextWave = {this, [this](StarWave& wave) {
                               // Read when a wave is asked for, so waves follow the time played so
                               // far and not the time since the screen opened.
                               wave = StarWave::at(ShootingStarRules::GetShootingStarPassedTime(uiEventId),
                                                   Events::tables().EventShootingStarBalanceData());
                           }};
}

void EventBaseShootingStarUI::Execute(float elapsed) {
    EventPlayUI::Execute(elapsed);
    starField->ShowWalker(*stageView, _IsPlaying() || endPanel->shown(), playPanel->shown());
}

/// The rewards are a constellation, each joined to the next.
void EventBaseShootingStarUI::UpdateZodiacStar() {
    EventPlayUI::UpdateZodiacStar();
    const auto& stars = zodiac->children();
    // With more stars than places the places repeat: out of five, the star with index 5 takes
    // place 0 again.
    auto placeOf = [&](size_t star) { return starPlaces[star % starPlaces.size()]; };
    for (size_t i = 0; i < stars.size(); i++) stars[i]->transform().setAnchoredPosition(placeOf(i));
    showSlots(*skyLine, int(stars.size()) - 1, [&](Object& line, int index) {
        // A line from (0, 0) to (30, 40) is put at (15, 20), is 50 long and turned by about 53
        // degrees; its thickness stays as it was.
        Vec2 from = placeOf(size_t(index)), way = placeOf(size_t(index) + 1) - from;
        line.transform().setAnchoredPosition(from + way * 0.5f);
        line.transform().setSize({length(way), line.transform().size().y});
        line.transform().setLocalAngles({0, 0, std::atan2(way.y, way.x) / degrees});
    });
}

void EventBaseShootingStarUI::SetStartButtons() {
    EventPlayUI::SetStartButtons();
    freeStartMark->setShown(_FreePlays() > 0);
    adFee->setShown(_PlayPrice().takesMoney()); // an ad brings a life, and pays for nothing else
    adFeeTxt->showPlain("{0}", _PlayPrice().amount);
}

// What is kept

int EventBaseShootingStarUI::_FreePlays() const {
    return ShootingStarRules::GetCanRestartShootingStarGameCount(uiEventId);
}
bool EventBaseShootingStarUI::_IsPlaying() const {
    // Without a running event there is no record to ask, and it counts as not playing.
    auto event = Events::running(uiEventId);
    return event && event->record<DataObject::EventTypeShootingStarData>().currentGameState == Event_GameState::Playing;
}
void EventBaseShootingStarUI::_SetGameState(Event_GameState state) {
    ShootingStarRules::UpdateShootingStarGameState(uiEventId, state);
}
int EventBaseShootingStarUI::_Score() const { return ShootingStarRules::GetShootingStarGameScore(uiEventId); }

// A play

Routine EventBaseShootingStarUI::OnClickStartByAd() {
    // The price is checked before the ad, so nobody watches one for a play they cannot pay for.
    if (!_CheckCanButtonAction() || !canPayOrTell(_PlayPrice())) co_return;
    Hold busy = blockInput();
    // The event may end during the ad, so it is looked up again afterwards.
    if (!co_await watchAd() || !Events::running(uiEventId)) co_return;
    busy.release();
    LogManager::SimpleEvent(DefsValue::LogToken::EVENT_COMMON_AD_USE);
    _StartGame(true);
}

void EventBaseShootingStarUI::_BeginPlay(bool hasAd) {
    // Comes first, because _TakeUpPlay reads the lives and tallies from the record that this
    // starts.
    ShootingStarRules::DoStartShootingStarGame(uiEventId, hasAd);
    _TakeUpPlay();
}

Routine EventBaseShootingStarUI::_LeadIn() {
    Hold busy = blockInput();
    startRoundPanel->show();
    playSound("mini-good-sound");
    co_await play(*startRoundPanel, "RoundShow");
    co_await gameSeconds(0.5);
    startRoundPanel->hide();
}

void EventBaseShootingStarUI::_TakeUpPlay() {
    _saveGameTime = 0;
    startRoundPanel->hide();
    starField->Reset();
    int lives = ShootingStarRules::GetShootingStarLife(uiEventId);
    constexpr int ownLives = 2;
    showSlots(*playerHeartImg, lives, [&](Object& heart, int index) {
        // The first two hearts are the player's own. With three lives and one from an ad, the
        // heart at index 2 gets the other picture; with two lives left none does.
        const bool isFromAd = index >= ownLives && ShootingStarRules::IsGetAdHeart(uiEventId);
        heart.get<Image>()->setSprite(Asset<Sprite>::find(isFromAd ? "lobby/heart_big" : "lobby/Money_heart"));
        // Undoes the fading and growing that _Catch leaves on a lost heart, as a heart may be used
        // again.
        heart.get<Graphic>()->setAlpha(1);
        heart.transform().setLocalScale(1);
    });
    _ShowTallies();
}

void EventBaseShootingStarUI::_ShowTallies() {
    currentScoreTxt->showPlain("{0}", _Score());
    for (auto& count : {currentItemTxt, pauseItemTxt})
        count->showPlain("{0}", ShootingStarRules::GetShootingStarItemCount(uiEventId));
}

void EventBaseShootingStarUI::_RunPlay(float elapsed) {
    _saveGameTime += elapsed;
    ShootingStarRules::UpdateShootingStarPassedTime(uiEventId, elapsed);
    if (ShootingStarRules::GetShootingStarLife(uiEventId) > 0) starField->Run(elapsed);
    // The lives are asked for again because Run can report a catch that takes the last one; the
    // play then ends in the same step.
    if (ShootingStarRules::GetShootingStarLife(uiEventId) < 1) _EndPlay();
}

/// Points are many, and kept every ten seconds; what else is caught at once.
void EventBaseShootingStarUI::_Catch(Event_ShootingStarType type) {
    constexpr float savePause = 10;
    if (type == Event_ShootingStarType::Trash) {
        int left = ShootingStarRules::UpdateShootingStarLife(uiEventId, -1);
        // The life is taken off first, so the new count is the index of the heart just lost: from
        // three lives to two, the heart at index 2 fades. A count below zero is held at the first
        // heart.
        Object& heart = *playerHeartImg->parent()->children()[size_t(std::max(left, 0))];
        fade(heart.get<Graphic>(), 0, 0.5f);
        scale(&heart, 1.5f, 0.5f);
        if (left < 1) starField->End();
        playSound("error-sound");
    } else if (type == Event_ShootingStarType::Item) {
        ShootingStarRules::UpdateShootingStarItemCount(uiEventId, 1);
        play(*playPanel, "UpdateItem");
        playSound("mini-perfect-sound");
    } else {
        ShootingStarRules::UpdateShootingStarGameScore(uiEventId, 1);
        play(*playPanel, "UpdateScore");
        playSound("mini-good-sound");
    }
    _ShowTallies();
    if (type == Event_ShootingStarType::Normal && _saveGameTime <= savePause) return;
    // Every save starts the wait anew: after trash caught at 8 s, a point alone is not saved
    // before 18 s.
    _saveGameTime = 0;
    Events::save(uiEventId);
}

// Its end

void EventBaseShootingStarUI::OnClickForceGameEnd() {
    if (_CheckCanButtonAction() && _IsPlaying()) _EndPlay();
}

void EventBaseShootingStarUI::_EndPlay() {
    starField->End();
    pausePanel->hide();
    // Read once before the play is closed, so the title, the panel and the points added below
    // agree.
    int points = _Score();
    endTitleTxt->show(points > 0 ? "local_event_18_end" : "local_minigame_miss");
    endGetPointTxt->showPlain("{0}", points);
    endGetItemTxt->showPlain("{0}", ShootingStarRules::GetShootingStarItemCount(uiEventId));
    std::vector<DefsValue::RewardInfo> rewards;
    // Drawn once and used twice, so the panel and the messages at the end name the same rewards.
    const auto drawn = ShootingStarRules::SelectShootingStarEventReward(uiEventId);
    for (auto& reward : drawn) rewards.push_back(Events::asReward(reward));
    endRewards->show(rewards);
    ShootingStarRules::UpdateShootingStarGamePoint(uiEventId, points);
    ShootingStarRules::DoEndShootingStarGame(uiEventId);
    // Saved before the panel appears, so leaving the screen there loses neither the points nor the
    // end of the play.
    Events::save(uiEventId);
    _ShowEndGamePanel();
    // Told last, when the panel that holds `endRewards` is up.
    for (auto& reward : drawn) EventController::TellOf(reward, &endRewards->object());
}
