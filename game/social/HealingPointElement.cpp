/*
 * Runs the life of a single healing plant: it grows, passes through stages of height, ripens and
 * is set growing again after a harvest. Init puts it on the island and settles its first state,
 * Execute watches the clock, and UpdateHealingPointState changes the state and tells those who
 * show it. The player's plant goes through the saved record, while the friend's version overrides
 * the change of state to touch its own copy alone.
 */
#include "game/social/HealingPointElement.h"

#include "engine/math/Random.h"
#include "game/actors/InteractiveObjectManager.h"
#include "game/actors/wandering/WanderingArea.h"
#include "game/actors/wandering/WanderingPoint.h"
#include "game/data/CSVDataManager.h"
#include "game/data/tables/ConstantData.h"
#include "game/deco/DecoObjectController.h"
#include "game/framework/MessageSender.h"
#include "game/framework/sound/SoundManager.h"
#include "game/framework/time/GameTimer.h"
#include "game/social/SocialController.h"
#include "game/state/LocalUserInfo.h"

static double growingSeconds() { return CSVDataManager::Instance().constantData().social_healing_product_cooltime; }

static Vec3 freePlaceOnIsland() {
    constexpr int islandGroup = 99;
    constexpr Vec3 nook{-33.2f, 9.68f, 5.4f}; // out of the way of what is newly set down
    constexpr float room = 2.2f;              // to the middle of what stands there already
    constexpr float side = 3;                 // further out its bubble lies under the lobby's buttons
    const auto standing = DecoObjectController::Instance()->DecoObjectInventory().Built(0);
    auto isClear = [&](Vec3 place) {
        // A place must lie less than 3 from the nook along x, between -36.2 and -30.2, and at
        // least 2.2 from whatever stands there.
        return std::abs(place.x - nook.x) < side &&
               std::ranges::none_of(standing, [&](auto& other) { return distance(other->Position(), place) < room; });
    };
    std::vector<Vec3> places;
    for (const auto& area : InteractiveObjectManager::Instance().GetWanderingAreaList(islandGroup))
        for (const auto& point : area->wanderingPoints)
            if (!point->Reserved() && isClear(point->GetWorldPosition())) places.push_back(point->GetWorldPosition());
    // One of the free places is drawn at random. If there is none, the nook serves even when
    // something stands near it.
    return places.empty() ? nook : places[size_t(dice().below(int(places.size())))];
}

void HealingPointElement::Init() {
    DecoObjectController& decorations = *DecoObjectController::Instance();
    // Owning and standing are separate: a missing plant is first added to the inventory, and then
    // set down if no copy is built.
    if (decorations.GetDecoObjectCount(Id()) == 0) decorations.AddDecoObject(Id(), 1, true);
    if (!decorations.CheckDecoObjectBuild(Id())) decorations.AddDecoObjectByHealingPoint(Id(), freePlaceOnIsland());

    // Before the first harvest the plant is made ripe at once, so a new player need not wait.
    // After that, a record without a state starts to grow, and a state already saved is merely
    // announced.
    if (!LocalUserInfo::Instance()->HealingPoint.isFirstComplete && !IsRipe())
        UpdateHealingPointState(HealingPointState::Complete);
    else if (localObjectData.currentState == HealingPointState::None)
        UpdateHealingPointState(HealingPointState::InProduction);
    else
        Tell();
}

void HealingPointElement::Execute() {
    if (!IsGrowing()) return;
    // Returns so that a plant which has just ripened does not also announce a stage of growth.
    if (GetRemainTime() <= 0) return UpdateHealingPointState(HealingPointState::Complete);
    auto stage = GetHealingPointCooltimeState();
    if (std::exchange(_toldStage, stage) != stage) Tell();
}

void HealingPointElement::UpdateHealingPointState(HealingPointState state) {
    LocalUserInfo& player = *LocalUserInfo::Instance();
    player.UpdateHealingPointData(Id(), state);
    // The player's record sets the new times, so it is copied back. Without it the plant would go
    // on with its old state.
    if (auto saved = player.GetHealingPointData(Id())) localObjectData = *saved;
    Tell();
    playSound(IsRipe() ? "social_plantgrowth1" : "social_plantgrowth2");
}

double HealingPointElement::GetRemainTime() const {
    // Despite its name, startTime holds the moment when growing ends. The result turns negative
    // once that has passed.
    return localObjectData.startTime - GameTimer::Instance().CurrentTime();
}

HealingPointCooltimeState HealingPointElement::GetHealingPointCooltimeState() const {
    using enum HealingPointCooltimeState;
    double left = GetRemainTime() / growingSeconds();
    // The fewer seconds left, the taller the plant. Of 1000 seconds, 600 left give Tall, 500
    // Grande and 100 Venti. 0.1f is slightly more than 0.1 as a double, so exactly a tenth still
    // counts as Venti.
    return left <= double(0.1f) ? Venti : left <= 0.5 ? Grande : Tall;
}

int HealingPointElement::NormalProductionPoint() {
    return DecoObjectController::Instance()->MaxtBuildCount() *
           CSVDataManager::Instance().constantData().social_heal_point_base_revise;
}

int HealingPointElement::HelpProducePoint() {
    return SocialController::Instance()->GetHelpMeCurrentRoundCount() *
           CSVDataManager::Instance().constantData().social_heal_point_help_bonus;
}

void HealingPointElement::Tell() { MessageSender::Instance().UpdateHealingPointState(shared_from_this(), false); }
void HealingPointElement_Friend::Tell() { MessageSender::Instance().UpdateHealingPointState(shared_from_this(), true); }

void HealingPointElement_Friend::UpdateHealingPointState(HealingPointState state) {
    localObjectData.currentState = state;
    // Stores the end of growth, as GetRemainTime expects, and 0 for a plant that does not grow.
    localObjectData.startTime = IsGrowing() ? GameTimer::Instance().CurrentTime() + growingSeconds() : 0;
    Tell();
}
