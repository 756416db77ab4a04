/*
 * Keeps the island's guests in two places: DecoDataInfo holds the saved list of who is invited,
 * and travelerDic the actors of those who have one. Loading fills the roster from a list of ids,
 * while IsInviteTraveler asks the saved list alone. SetGuests compares the wanted ids with both
 * and hands the newcomers to a coroutine that shows them arriving.
 */
#include "game/travelers/TravelerInviteController.h"

#include "game/actors/BaseActor.h"
#include "game/actors/InteractiveObjectManager.h"
#include "game/actors/spots/GateSpotController.h"
#include "game/camera/CameraManager.h"
#include "game/data/definitions/ConstantValue.h"
#include "game/data/definitions/DefsAnimation.h"
#include "game/deco/DecoObjectController.h"
#include "game/quests/QuestController.h"
#include "game/state/DecoDataInfo.h"
#include "game/travelers/TravelerController.h"
#include "game/ui/Words.h"

COMPONENT(TravelerInviteController)

using DefsValue::ConstantValue::DECO_ISLAND_GROUP_ID;

void TravelerInviteController::Init() {
    travelerDic.clear();
    LoadHomeInviteTraveler();
    DecoDataInfo::Instance()->DecoInviteInit();
}

// With the world

void TravelerInviteController::ReturnInviteTraveler() {
    _inviteCoroutine.stop();
    // The roster is emptied before the loop starts, so whatever the removal sets off already finds
    // no guests in it.
    for (const auto& [id, actor] : std::exchange(travelerDic, {}))
        if (actor) InteractiveObjectManager::Instance().RemoveFiexedActor(DECO_ISLAND_GROUP_ID, *actor);
}

void TravelerInviteController::LoadHomeInviteTraveler() {
    LoadFriendInviteTraveler(DecoDataInfo::Instance()->DecoInviteTraveler);
}

void TravelerInviteController::LoadFriendInviteTraveler(const DataObject::LocalDecoInviteTravelerInfoList& list) {
    for (const auto& guest : list.Travelers) {
        // RenewGuest acts only on ids in the roster, so the id goes in without an actor first. It
        // then gets its actor, or is dropped if there is none.
        travelerDic.add(guest.travelerId, nullptr);
        RenewGuest(guest.travelerId);
    }
}

void TravelerInviteController::RenewGuest(int travelerId) {
    if (!travelerDic.contains(travelerId)) return;
    travelerDic.erase(travelerId);
    auto actor = TravelerController::Instance()->GetActor(travelerId);
    if (!actor) return;
    travelerDic.add(travelerId, actor);
    InteractiveObjectManager::Instance().AddFixedActor(DECO_ISLAND_GROUP_ID, *actor);
}

// Who is invited

bool TravelerInviteController::IsInviteTraveler(int travelerId) const {
    return DecoDataInfo::Instance()->IsInviteTraveler(travelerId);
}

void TravelerInviteController::AddInviteTraveler(int travelerId) {
    DecoDataInfo::Instance()->SaveDecoInviteTravelerData(travelerId);
    if (auto actor = TravelerController::Instance()->GetActor(travelerId)) travelerDic.add(travelerId, actor);
}

void TravelerInviteController::RemoveInviteTraveler(int travelerId, bool fromDecoMode) {
    // In deco mode only the saved list changes; otherwise the traveler is called back while roster
    // and list still know it.
    if (!fromDecoMode) {
        InteractiveObjectManager::Instance().ForceCallback(travelerId);
        travelerDic.erase(travelerId);
    }
    DecoDataInfo::Instance()->SaveLocalDecoInviteTravelerRemove(travelerId);
}

void TravelerInviteController::SetGuests(const std::vector<int>& travelerIds) {
    // Walks a copy, since RemoveInviteTraveler erases from travelerDic. With guests 1 and 2 and
    // the wanted ids 2 and 3, 1 is removed here, 2 is skipped below, and 3 is added and shown
    // arriving.
    for (const auto& [id, actor] : Roster(travelerDic))
        if (!std::ranges::count(travelerIds, id)) RemoveInviteTraveler(id, false);
    std::vector<int> newGuests;
    for (int id : travelerIds) {
        if (IsInviteTraveler(id)) continue;
        AddInviteTraveler(id);
        QuestController::Instance()->UpdateQuest(DefsQuest::E_QuestTermType::DecoInviteTraveler, 0);
        newGuests.push_back(id);
    }
    if (!newGuests.empty()) InviteAniStart(newGuests);
}

// Their arrival

void TravelerInviteController::InviteAniStart(std::vector<int> travelerList) {
    // An arrival still running is stopped, so that two don't steer the gate and the camera at
    // once.
    _inviteCoroutine.stop();
    _inviteCoroutine = _InviteAniStart(std::move(travelerList));
}

// Takes the list by value: the coroutine goes on after its caller has returned, when a reference
// could dangle.
Routine TravelerInviteController::_InviteAniStart(std::vector<int> travelerList) {
    auto gate = InteractiveObjectManager::Instance().GetGate(DECO_ISLAND_GROUP_ID);
    if (!gate) co_return;
    // Locals of the coroutine, so they hold across its waits until it ends.
    Hold lobby = hideLobby(), topBar = hideTopBar(), world = blockWorld(), backKey = blockBackKey();
    Ref<TargetViewController> view = CameraManager::Instance()->targetViewController;
    gate->TriggerSpotAnimator(DefsAnimation::trigger_inviteIn);
    view->StartTargetView(TargetViewTargetType::LandMark, gate->object(), {});
    co_await engineSeconds(2);
    for (int id : travelerList) {
        InteractiveObjectManager::Instance().ForceRecall(id, DECO_ISLAND_GROUP_ID);
        co_await engineSeconds(2);
    }
    // Asked again, for the gate may have gone during the waits. With two guests the whole takes 2
    // + 2 * 2 + 3.3 = 9.3 seconds.
    if (gate) gate->TriggerSpotAnimator(DefsAnimation::trigger_inviteOut);
    co_await engineSeconds(3.3);
    view->StopTargetView();
}
