/*
 * Decides from the camera's view which groups are awake, and resumes or pauses their actors and
 * spots. CheckIntersectArea turns the view into a list of groups, UpdateActivateNavGroup compares
 * it with the list before, and Resume or Pause handles each group that changed. A group that was
 * away long enough is shuffled as well. The level-of-detail routine and _MakeRoom work on the
 * groups that are active at that moment.
 */
#include "game/actors/InteractiveObjectManager.h"

#include "game/actors/Sidestep.h"
#include "game/actors/VIPActor.h"
#include "game/actors/spots/VIPSpotController.h"
#include "game/actors/wandering/WanderingArea.h"
#include "game/camera/CameraManager.h"
#include "game/framework/Util.h"

// Areas of one group are merged into a single camera area. Entries are only added or widened here,
// never taken away.
void InteractiveObjectManager::_ReconstructCameraArea() {
    for (const auto& area : _wanderingAreas) {
        const NavGroupArea around{area->groupIndex, area->range, area->transform().position()};
        auto known = std::ranges::find(_navGroupAreas, around.navGroupId, &NavGroupArea::navGroupId);
        known == _navGroupAreas.end() ? _navGroupAreas.push_back(around) : known->Include(around);
    }
}

void InteractiveObjectManager::CheckIntersectArea(const CameraMoveData& cameraMoveData) {
    std::vector<int> seen;
    for (const NavGroupArea& area : _navGroupAreas)
        if (area.IsSeen(cameraMoveData.cameraPos, cameraMoveData.cameraFoward(), cameraMoveData.cameraFov))
            seen.push_back(area.navGroupId);
    UpdateActivateNavGroup(seen);
}

void InteractiveObjectManager::UpdateActivateNavGroup(const std::vector<int>& activatedGroups) {
    const double now = clocks().game();
    // Whoever changes its group during what follows must find it as it is going to be.
    const std::vector<int> before = std::exchange(_currentActivatedGroups, activatedGroups);
    for (int group : activatedGroups) {
        if (contains(before, group)) continue;
        // A time that is already there is kept by try_emplace, so only a group without one counts
        // as first and is shuffled at once. With a _suffleActorTime of 60, a group left at 100 is
        // due at 160: seen again at 130 it just resumes, at 170 it is shuffled.
        auto [due, isFirst] = _suffleGroupTimes.try_emplace(group, now + _suffleActorTime);
        Resume(group, isFirst || now >= due->second);
    }
    for (int group : before) {
        if (IsActivated(group)) continue;
        _suffleGroupTimes[group] = now + _suffleActorTime;
        Pause(group);
    }
}

void InteractiveObjectManager::Pause(int groupId) {
    for (const auto& actor : _navGroupActors.copyOf(groupId)) actor->Pause();
    for (const auto& spot : _navGroupSpots.copyOf(groupId)) spot->Pause();
}

void InteractiveObjectManager::Resume(int groupId, bool suffle) {
    if (!_navGroupActors.has(groupId)) return;
    Actors actors = _navGroupActors.copyOf(groupId);
    for (const auto& actor : actors) actor->Resume();
    if (suffle) _Suffle(groupId, actors);
    for (const auto& actor : actors)
        if (actor->IsInteractable() && actor->ActionCommands().empty())
            actor->MoveCommands().empty() ? actor->PlayWandering() : actor->StartMove();

    // The empty references must go first, as the sort dereferences each entry. Higher
    // InteractionType values come to the front, and equal ones keep their order.
    std::erase(_interactiveObjects[groupId], nullptr);
    std::ranges::stable_sort(_interactiveObjects[groupId], std::greater(),
                             [](auto& met) { return met->InteractionObejctType(); });
    for (const auto& spot : _navGroupSpots.copyOf(groupId)) spot->Resume();
}

/// Those whom a spot seats leave the list.
void InteractiveObjectManager::_Suffle(int groupId, Actors& actors) {
    Pebblestone::Util::Shuffle(actors);
    for (const auto& actor : std::exchange(_wanderingActors[groupId], {})) {
        if (!actor) continue;
        // The move is removed while the reservation still stands, because the reservation tells
        // which point that move leads to.
        if (Point point = GetReservedWanderingPoint(*actor)) actor->RemoveTargetMoveCommand(*point);
        ReleaseWanderingPoint(*actor);
    }
    Pebblestone::Util::Shuffle(_navGroupSpots[groupId]);
    for (const auto& spot : _navGroupSpots.copyOf(groupId)) spot->Resume(actors);
    for (const auto& actor : actors) {
        auto start = _startSpots.find(actor->actorId);
        auto vip = actor.as<VIPActor>();
        // A VIP goes back to its start spot only if that spot is in this group; everyone else
        // still in the list is resumed by group.
        if (vip && start != _startSpots.end() && start->second && start->second->CurNavGroupId() == groupId)
            start->second->Resume(*vip);
        else
            actor->Resume(groupId);
    }
}

// Detail

void InteractiveObjectManager::ForceLODLevel(int forceGroupId) {
    if (auto due = _suffleGroupTimes.find(forceGroupId); due != _suffleGroupTimes.end() && !IsActivated(forceGroupId)) {
        const bool suffle = clocks().game() >= due->second;
        // The group is not active, so no Pause is coming that would set its next time. Without
        // this, each forced call after the due time would shuffle it again.
        if (suffle) due->second = clocks().game() + _suffleActorTime;
        Resume(forceGroupId, suffle);
    }
    for (const auto& actor : _navGroupActors.copyOf(forceGroupId)) actor->ForceLODLevel(-1);
}

void InteractiveObjectManager::StartCheckActorLOD(float startDelay) {
    StopCheckActorLOD();
    _checkActorLODLevel = _CheckActorLOD(startDelay);
}

Routine InteractiveObjectManager::_CheckActorLOD(float startDelay) {
    if (startDelay > 0) co_await gameSeconds(startDelay);
    co_await endOfFrame();
    while (true) {
        if (CameraManager::CheckInstance() && CameraManager::Instance()->CurrentCamera()) {
            const Camera& camera = *CameraManager::Instance()->mainCamera();
            const Transform& view = camera.transform();
            for (int group : _currentActivatedGroups) {
                // Ended actors are dropped before the loop calls each one. A field of view below
                // 30 is passed on as 30, so a zoomed-in camera at 20 is tested like one at 30.
                std::erase(_navGroupActors[group], nullptr);
                for (const auto& actor : _navGroupActors.of(group))
                    actor->CheckCameraVolume(view.forward(), view.position(), view.up(),
                                             std::max(camera.fieldOfView, 30.f));
            }
        }
        co_await gameSeconds(0.5f);
    }
}

void InteractiveObjectManager::_MakeRoom() {
    if (clocks().game() < _nextRoomTime) return;
    _nextRoomTime = clocks().game() + Sidestep::glance;
    // Static only to reuse its memory from call to call; the old pointers are cleared before it is
    // filled again.
    static std::vector<BaseActor*> seen;
    seen.clear();
    auto gather = [](const Actors& actors) {
        for (const auto& actor : actors)
            if (actor && !actor->IsLowestLevel()) seen.push_back(actor.get());
    };
    for (int group : _currentActivatedGroups) gather(_navGroupActors.of(group));
    gather(_transportingActors);
    Sidestep::MakeRoom(seen);
}
