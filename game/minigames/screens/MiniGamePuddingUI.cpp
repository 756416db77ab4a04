/*
 * Runs a food stall where guests are served one after another against the clock. OnOpenStart sets
 * up the stall and _InfoInit places the guests; _StartPlay then starts clock and rails, writes the
 * first order and opens the curtains. Each rail calls back through DoGetFood or ShowMissMark when
 * a dish is touched, and once all rails have delivered, _Serve feeds the guest and moves the queue
 * on. _actorIdx ties this together as both the guest in turn and the number served so far.
 */
#include "game/minigames/screens/MiniGamePuddingUI.h"

#include "engine/ui/Image.h"
#include "game/actors/models/MiniGameActor.h"
#include "game/data/CSVDataManager.h"
#include "game/data/tables/MiniGameData.h"
#include "game/framework/sound/SoundManager.h"
#include "game/minigames/BorrowCamera.h"
#include "game/minigames/MiniGameBaseSpot.h"
#include "game/minigames/screens/MiniGamePudding_FoodRail.h"
#include "game/minigames/widgets/GameClock.h"
#include "game/travelers/TravelerController.h"
#include "game/ui/Words.h"

COMPONENT(MiniGamePuddingUI)

namespace {

constexpr size_t stallSeats = 2;
// These numbers go to the actor's "State" as they are, so changing one changes the posture that is
// asked for.
enum GuestPosture { GuestStands = 0, GuestSits = 1, GuestWalks = 3 };

// The guest becomes a child of the place first, so the local move to zero ends exactly on it. Only
// on arrival does the posture change from walking to the one wanted there.
void walkTo(MiniGameActor& guest, Ref<Object> place, float seconds, GuestPosture there) {
    guest.object().setParent(place);
    guest.SetInt("State", GuestWalks);
    guest.SetInt("Speed", 2);
    rotate(&guest, {}, 0.3f);
    moveLocal(&guest, {}, seconds).ease(Ease::Linear).then(&guest, [&guest, there] { guest.SetInt("State", there); });
}

} // namespace

void MiniGamePuddingUI::OnOpenStart(const UI::UIParam& param) {
    MiniGameBaseUI::OnOpenStart(param);
    _puddingSpot = scenes().findTag("Tag_MiniGamePudding")->get<MiniGamePuddingSpot>();
    keep(borrowCamera());
    // The unlock value of this game serves as a traveler id, and _Finish looks up the host with
    // the same one.
    keep(_puddingSpot->Occupy(_GameData().open_condition_value));
    _stall = &Object::make("stall", &_puddingSpot->object());
    stallObj->make(_stall);
    for (auto& curtain : {curtainL, curtainR}) curtain->transform().setAnchoredPosition({0, 0});
    _InfoInit();
}

void MiniGamePuddingUI::OnCloseStart(bool bForceHide) {
    _RemoveActors();
    _music.release();
    if (_stall) _stall->destroy();
    MiniGameBaseUI::OnCloseStart(bForceHide);
}

// The list is emptied before its actors are destroyed, so _tempActors holds none of them
// afterwards.
void MiniGamePuddingUI::_RemoveActors() {
    for (auto& actor : std::exchange(_tempActors, {}))
        if (actor) actor->object().destroy();
}

MiniGameActor& MiniGamePuddingUI::_AddActor(const CSVData::TravelerData& traveler, Ref<Object> place) {
    MiniGameActor& actor = *_tempActors.emplace_back(TravelerController::Instance()->MakeMiniGameActor(traveler));
    actor.object().setParent(place, Object::Pose::KeepLocal);
    return actor;
}

void MiniGamePuddingUI::_InfoInit() {
    _RemoveActors();
    _actorIdx = 0;
    auto travelers = _ShuffledTravelers();
    // With two seats, guests 0 and 1 sit, 2 and 3 wait behind them, and those from 4 on stand
    // hidden at a waiting place until _MoveUp shows them. Guest 5 gets place 5 % 2 = 1. Travelers
    // repeat if there are fewer than guests.
    for (size_t i = 0; i < size_t(_Rules().pudding_game_max_traveler_count); i++) {
        const auto& places = i < stallSeats ? _puddingSpot->sitPosTr : _puddingSpot->waitPosTr;
        MiniGameActor& guest = _AddActor(*travelers[i % travelers.size()], places[i % stallSeats]);
        guest.SetInt("State", i < stallSeats ? GuestSits : GuestStands);
        guest.object().setShown(i < 2 * stallSeats);
    }
    for (auto& mark : scoreImgObj) mark->get<Graphic>()->setAlpha(0.25f);
    missCoverImg->hide();
    _puddingSpot->LookFrom(*_puddingSpot->viewTr);
}

void MiniGamePuddingUI::_StartPlay() {
    _music = playMusic(bgmId);
    clock->Start(float(_Rules().pudding_game_play_time));
    for (auto& rail : foodRail) rail->Init(*this);
    _ChangeWaitFoodPop();
    _DrawCurtains(true);
}

void MiniGamePuddingUI::_DrawCurtains(bool open) {
    // A curtain 500 wide moves 550 aside, a tenth more than its width; closing brings both back to
    // 0.
    float aside = open ? 1.1f * curtainL->transform().size().x : 0;
    move(curtainL, {-aside, 0, 0}, 0.5f);
    move(curtainR, {aside, 0, 0}, 0.5f);
    playSound("page-sound");
}

void MiniGamePuddingUI::Execute(float dt) {
    if (!_IsPlaying()) return;
    const auto& rules = _Rules();
    // Belts speed up evenly over the play: from 100 to 300, half the time gives 200.
    float speed = std::lerp(float(rules.pudding_game_first_speed), float(rules.pudding_game_max_speed),
                            clock->Passed() / float(rules.pudding_game_play_time));
    for (auto& rail : foodRail) rail->MoveDish(dt, speed);
    if (!clock->Run(dt)) _Finish();
}

// Rail i and waitFoods[i] belong together, so both lists need the same order. Clearing isDelivered
// and the "delivered" mark together matters, as DoGetFood compares the two.
void MiniGamePuddingUI::_ChangeWaitFoodPop() {
    for (size_t i = 0; i < foodRail.size(); i++) {
        MiniGamePudding_FoodRail& rail = *foodRail[i];
        rail.orderedFood = dice().below(int(rail.foods.size()));
        rail.isDelivered = false;
        waitFoods[i]->find<Image>()->setSprite(rail.foods[size_t(rail.orderedFood)]);
        waitFoods[i]->find("delivered")->hide();
    }
    Transform& bubble = waitFoodPop->transform();
    // Even guests sit at seat 0 and odd ones at seat 1, so the bubble changes sides with
    // _actorIdx: -130 for guest 0, 130 for guest 1 by default.
    bubble.setAnchoredPosition({_actorIdx % stallSeats ? waitFoodPopX : -waitFoodPopX, bubble.anchoredPosition().y});
    waitFoodPop->show();
    play("Order");
}

// The call does not say which rail it was. It is the one that has delivered but whose mark is
// still hidden, so earlier deliveries are not animated again.
void MiniGamePuddingUI::DoGetFood() {
    for (size_t i = 0; i < foodRail.size(); i++)
        if (Ref<Object> mark = waitFoods[i]->find("delivered"); foodRail[i]->isDelivered && !mark->shown()) {
            mark->show();
            play(*mark, "Delivered");
        }
    playSound("mini-good-sound");
    if (std::ranges::all_of(foodRail, [](const auto& rail) { return rail->isDelivered; })) _Serve();
}

Routine MiniGamePuddingUI::_Serve() {
    Hold busy = blockInput();
    playSound("mini-perfect-sound");
    // There may be more guests than marks; those beyond the last mark light nothing.
    if (_actorIdx < scoreImgObj.size()) scoreImgObj[_actorIdx]->get<Graphic>()->setAlpha(1);
    MiniGameActor& guest = *_tempActors[_actorIdx];
    guest.Hold(aniFoodObj);
    guest.SetTrigger("Eating");
    _MoveUp(_actorIdx++);
    co_await gameSeconds(1);
    _actorIdx < _tempActors.size() ? _ChangeWaitFoodPop() : _Finish();
}

/// The seat is taken again before it is its turn.
Routine MiniGamePuddingUI::_MoveUp(size_t served) {
    co_await gameSeconds(1.2);
    // Places are two apart per seat: when guest 1 leaves seat 1, guest 3 takes it and guest 5
    // appears where 3 stood.
    size_t seat = served % stallSeats, waiting = served + stallSeats, arriving = waiting + stallSeats;
    walkTo(*_tempActors[served], _puddingSpot->outPosTr[seat], 2, GuestStands);
    if (waiting < _tempActors.size()) walkTo(*_tempActors[waiting], _puddingSpot->sitPosTr[seat], 0.5f, GuestSits);
    co_await gameSeconds(0.6);
    if (arriving >= _tempActors.size()) co_return;
    _tempActors[arriving]->object().show();
    _tempActors[arriving]->transform().setLocalScale(0.1f);
    scale(_tempActors[arriving], 1.0f, 0.3f).ease(Ease::OutBack);
}

// A wrong pick costs time: input stays blocked until the routine ends, after
// pudding_game_miss_time seconds.
Routine MiniGamePuddingUI::ShowMissMark() {
    Hold busy = blockInput();
    missCoverImg->show();
    playSound("error-sound");
    _tempActors[_actorIdx]->SetTrigger("Surprise");
    co_await gameSeconds(_Rules().pudding_game_miss_time);
    missCoverImg->hide();
}

void MiniGamePuddingUI::_Finish() {
    _music.release();
    waitFoodPop->hide();
    // _actorIdx rises once for each guest served, but no more count than there are marks: 9 served
    // with 8 marks score 8. The same number is used for the coins.
    int score = int(std::min(_actorIdx, scoreImgObj.size()));
    _RemoveActors();
    // The host joins _tempActors too, so the next _InfoInit or the closing removes this actor like
    // the guests.
    MiniGameActor& host = _AddActor(*CSVDataManager::Instance().GetTravelerData(_GameData().open_condition_value),
                                    _puddingSpot->puddingEndPosTr);
    host.Hold(aniFoodObj);
    host.SetTrigger("MiniGameEnd"); // in a hand that hangs or waves, the pudding would stand on its side
    _puddingSpot->LookFrom(*_puddingSpot->endViewTr);
    _ShowResultPanel(score, score, _GradeOf(score, 3, 6), 0.4f);
}
