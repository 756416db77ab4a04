/*
 * Runs a fishing game in which each tap on a moving marker is turned into points, a catch icon and
 * a sound. Opening puts an actor with a rod at the pond, then _InfoInit resets the counts and
 * _Cast lays out the first gauge. Execute sweeps the marker frame by frame, while OnClickBtnHit
 * grades its position, waits, and then either casts again or calls _Finish. _gameState guards that
 * round: it is Pause from the tap until the next gauge is laid out.
 */
#include "game/minigames/screens/MiniGameFishUI.h"

#include "engine/motion/Animator.h"
#include "game/actors/models/MiniGameActor.h"
#include "game/camera/CameraManager.h"
#include "game/camera/TargetViewCamera.h"
#include "game/framework/sound/SoundManager.h"
#include "game/minigames/BorrowCamera.h"
#include "game/minigames/MiniGameBaseSpot.h"
#include "game/minigames/widgets/CoinTrack.h"
#include "game/quests/QuestController.h"
#include "game/travelers/TravelerController.h"
#include "game/ui/Words.h"

COMPONENT(MiniGameFishUI)

void MiniGameFishUI::OnOpenStart(const UI::UIParam& param) {
    MiniGameBaseUI::OnOpenStart(param);
    _fishSpot = scenes().findTag("Tag_MiniGameFish")->get<MiniGameFishSpot>();
    keep(borrowCamera());
    keep(_fishSpot->Occupy());
    _miniGamePlayer = TravelerController::Instance()->MakeMiniGameActor(*_ShuffledTravelers().front());
    _miniGamePlayer->object().setParent(_fishSpot->fishTr, Object::Pose::KeepLocal);
    _fishLodObj = &_miniGamePlayer->Hold(fishLodObj);
    _InfoInit();
    QuestController::Instance()->UpdateQuest(DefsQuest::E_QuestTermType::PlayMiniFishingGame, 0);
    playSound("splash-sound");
}

void MiniGameFishUI::OnCloseStart(bool bForceHide) {
    MiniGameBaseUI::OnCloseStart(bForceHide);
    if (_miniGamePlayer) _miniGamePlayer->object().destroy();
}

// The counts go to zero before _Cast, which picks its gauge by _touchCount. The scale of 1 undoes
// the shrinking in _Finish, without which the rod would stay at size 0 in another play.
void MiniGameFishUI::_InfoInit() {
    _touchCount = _fishScore = 0;
    track->Init(CoinTiers::ofFishing(_Rules()));
    for (auto& cast : casts) cast->setSprite("minigames/hook");
    touchResultTxt->object().hide();
    _fishLodObj->transform().setLocalScale(1);
    _SwingRod({-70, 0, 0}, {0, 0, 0});
    _miniGamePlayer->SetTrigger("Fishing");
    _Cast();
    TargetViewController& view = *CameraManager::Instance()->targetViewController;
    view.targetActor = nullptr; // the angler is only a model
    view.StartOffsetTargetView(TargetViewTargetType::Traveler, _miniGamePlayer->object(),
                               {0, 1.6f, 0}); // below the title
    view.CurrentTargetViewCamera().FocusOnTarget();
}

/// The camera stays, behind the result and for another play.
void MiniGameFishUI::_OnResultShown() {
    CameraManager::Instance()->targetViewController->ForceStop();
    CameraManager::Instance()->ChangeCamera(CameraStateType::OnlyShow);
}

void MiniGameFishUI::_Cast() {
    _gauge = FishingGauge::forCast(_touchCount, _Rules());
    float width = fishGaugeBarRectTr->transform().size().x;
    // Zone i spans bounds[i] to bounds[i + 1], so bounds needs one entry more than there are
    // zones. They are fractions of the bar: on one 600 wide, 0.4 to 0.6 gives x 240 and width 120.
    for (size_t i = 0; i < gaugeBarAreaRectTr.size(); i++) {
        Transform& zone = gaugeBarAreaRectTr[i]->transform();
        zone.setAnchoredPosition({_gauge.bounds[i] * width, 0});
        zone.setWidth((_gauge.bounds[i + 1] - _gauge.bounds[i]) * width);
    }
    _ShowMarker();
}

void MiniGameFishUI::_ShowMarker() {
    fishGaugeTriRectTr->transform().setAnchoredPosition(
        {_gauge.marker() * fishGaugeBarRectTr->transform().size().x, 0});
}

void MiniGameFishUI::Execute(float dt) {
    if (!_IsPlaying()) return;
    _gauge.sweep(dt);
    _ShowMarker();
}

Routine MiniGameFishUI::OnClickBtnHit() {
    if (_gameState != MiniGameState::Game || IsBusy()) co_return;
    // Set before the first wait, so that a second tap during it ends at the check above and cannot
    // use up another cast.
    _gameState = MiniGameState::Pause;
    const auto& rules = _Rules();
    const struct {
        int points;
        Grade grade;
        const char *sound, *catchIcon;
    } outcomes[] = {{rules.fishing_grade_good_score, Grade::Miss, "error-sound", "minigames/boot"},
                    {rules.fishing_grade_great_score, Grade::Good, "mini-good-sound", "minigames/fish"},
                    {rules.fishing_grade_perfect_score, Grade::Perfect, "mini-perfect-sound", "minigames/goldfish"}};
    // Grades count from 1, hence the - 1 below: grade 3 reads outcomes[2], the perfect score and
    // the goldfish. Even grade 1, shown as a Miss, adds its points.
    int grade = _gauge.gradeAt(_gauge.marker());
    const auto& outcome = outcomes[grade - 1];
    _fishScore += outcome.points;
    track->Show(_fishScore, float(_fishScore) / float(rules.fishing_gauge_total_score));
    casts[size_t(_touchCount++)]->setSprite(outcome.catchIcon);
    touchResultTxt->object().show();
    _ShowGrade(*touchResultTxt, outcome.grade);
    play("Hit");
    playSound(outcome.sound);
    if (grade > 1) {
        _Leap(grade);
        _SwingRod({-35, 0, 0}, {0, 0, 0});
    }

    // With the default of 0.3 this leaves the grade on screen for 0.6 seconds.
    co_await gameSeconds(2 * gaugeBarMoveTime);
    touchResultTxt->object().hide();
    if (_touchCount == int(casts.size())) co_return _Finish();
    _Cast();
    _gameState = MiniGameState::Game;
}

// The rod jumps to the first angle at once, then takes 0.6 seconds to the second, swinging a
// little past it because of OutBack.
void MiniGameFishUI::_SwingRod(Vec3 from, Vec3 to) {
    _fishLodObj->transform().setLocalAngles(from);
    spin(_fishLodObj, to, 0.6f).ease(Ease::OutBack);
    _fishLodObj->find<Animator>()->fire("Whip");
}

void MiniGameFishUI::_Leap(int grade) {
    constexpr float seconds = 0.7f;
    Ref<Object> fish = &Object::make("leap", _fishSpot->biteTr);
    fishObj->make(fish);
    fish->transform().setLocalScale(grade == 3 ? 1.4f : 0.9f);
    fish->transform().setLocalAngles({0, 0, 60});
    spin(fish, {0, 0, -80}, seconds).ease(Ease::Linear);
    // The lambda holds its own copy of the reference, since this function returns before the jump
    // ends. Spin and jump last equally long, so the fish goes as it lands.
    jump(fish, {1, -0.2f, 0}, 1.1f, seconds).ease(Ease::Linear).then([fish] { fish->destroy(); });
    playSound("splash-sound");
}

void MiniGameFishUI::_Finish() {
    int coins = track->CoinsOf(_fishScore);
    const char* mood = coins > 0 ? "Cheering" : "Surprise";
    scale(_fishLodObj, 0, 0.1f).ease(Ease::InBack).then(_miniGamePlayer, [this, mood] {
        _miniGamePlayer->SetTrigger(mood);
    });
    _ShowResultPanel(_fishScore, coins, _GradeOf(coins, 3, 5), 1.5f);
}
