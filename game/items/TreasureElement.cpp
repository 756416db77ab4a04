/*
 * Runs a box in the world that holds one drop, from its appearance until it is taken or its time
 * is up. Init fills it and SetParentSpot ties it to a spot, which makes no other treasure
 * meanwhile. GetTreasure hands the drop over and lets the lid open, and both ends go through
 * Despawn.
 */
#include "game/items/TreasureElement.h"

#include "engine/motion/Sequence.h"
#include "engine/motion/TweenGroup.h"
#include "engine/render/Camera.h"
#include "game/actors/behaviors/TreasureFindEventBehavior.h"
#include "game/camera/CameraManager.h"
#include "game/events/EventController.h"
#include "game/framework/MessageSender.h"
#include "game/framework/sound/SoundManager.h"
#include "game/items/InventoryController.h"
#include "game/items/screens/TreasureGetUI.h"
#include "game/quests/QuestController.h"
#include "game/ui/Words.h"

COMPONENT(TreasureElement)

void TreasureElement::Init(Drop drop, float seconds) {
    // Lets go of the spot of an earlier use, so SetParentSpot has to be called after Init.
    _FreeSpot();
    _drop = std::move(drop);
    _lifeCouroutine.stop();
    // With negative seconds no clock runs, and the box stays until it is taken.
    if (seconds >= 0) _lifeCouroutine = _CheckLife(*GamePlayManager::Instance(), this, seconds);
    play(object(), "Appear");
}

/// The game loop keeps the time, as the box is hidden with its spot while the camera looks elsewhere.
Routine TreasureElement::_CheckLife(Component&, Ref<TreasureElement> box, float seconds) {
    co_await gameSeconds(seconds);
    // By now the box may be gone, or taken and about to vanish by itself when its lid is open.
    if (box && box->_drop) box->Despawn();
}

void TreasureElement::SetParentSpot(TreasureFindEventBehavior& treasureSpot) {
    _treasureSpot = &treasureSpot;
    treasureSpot.canMakeTreasure = false;
}

/// The player has it at once. It leaps out when the lid is up, and what an event adds soon after that, beside it.
static void collectMaterial(const MaterialElement& material, Vec3 start) {
    constexpr float opening = 0.15f, next = 0.3f;
    const float beside = TreasureGetUI::Beside(start);
    // Each flight copies the start at the moment of this call, so moving it aside for the next one
    // doesn't shift those already planned.
    auto flyAfter = [&start](float seconds, const MaterialElement& found) {
        GamePlayManager::Instance()->CallAfterDelay(seconds, [start, found] {
            // If the window is gone by then only the flight is lost, as the inventory has the
            // material already.
            if (auto finds = TreasureGetUI::Instance()) finds->FlyTreasureItem(found, start);
        });
    };
    InventoryController::Instance()->AddMaterialItem(material, true);
    flyAfter(opening, material);
    for (const MaterialElement& extra :
         EventController::Instance()->GetEventPlayRewardMaterial(Event_Play_Reward_Type::TreasureSpotBox)) {
        InventoryController::Instance()->AddMaterialItem(extra, true);
        // Several extras leave at the same moment, 0.45 seconds after the tap, each one step
        // further aside.
        start.x += beside;
        flyAfter(opening + next, extra);
    }
}

void TreasureElement::GetTreasure() {
    // Taken out before anything is granted, so a second tap while the lid opens finds nothing and
    // gives nothing.
    std::optional<Drop> drop = std::exchange(_drop, std::nullopt);
    if (!drop) return;
    constexpr Vec3 aboveTheLid{0, 1.8f, 0};
    Vec3 start = CameraManager::Instance()->mainCamera()->toScreen(transform().position() + aboveTheLid);
    start.z = 0;
    if (auto* material = std::get_if<MaterialElement>(&*drop))
        collectMaterial(*material, start);
    else
        InventoryController::Instance()->AddRecipeItem(std::get<RecipeElement>(*drop).Id(), 1, start, true, true);
    _Open();
    QuestController::Instance()->UpdateQuest(DefsQuest::E_QuestTermType::GetMaterial, 0);
    MessageSender::Instance().OpenTreasureBox();
}

/// Only the empty box is left to be seen, also when its spot is hidden meanwhile.
void TreasureElement::_Open() {
    // The spot is free before the lid has opened, so a new treasure may come there while this box
    // is still seen.
    _FreeSpot();
    _lifeCouroutine.stop();
    playSound(openSound);
    TweenGroup opening(object(), "Open");
    opening.restart();
    sequence().wait(opening.length()).call(this, [this] { Despawn(); });
}

void TreasureElement::Despawn() {
    _drop.reset();
    _FreeSpot();
    AttachObject::Despawn();
    // _CheckLife comes here too, and then this stops the very routine that is running.
    _lifeCouroutine.stop();
}

void TreasureElement::_FreeSpot() {
    // The box forgets its spot as it frees it. When Despawn follows _Open, the second call does
    // nothing, and a spot that has a new box by then isn't freed under it.
    if (auto spot = std::exchange(_treasureSpot, nullptr)) spot->canMakeTreasure = true;
}
