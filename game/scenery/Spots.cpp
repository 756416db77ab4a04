/*
 * Starts the spot groups below a place, an area or some other object, and moves guests through
 * event spots or off a vehicle. The groups are split between callers: a place passes over those
 * below an area, which the area's own call starts. Nothing is stored here; guests come from the
 * roster or from the object tree.
 */
#include "game/scenery/Spots.h"

#include "game/actors/BaseActor.h"
#include "game/actors/InteractiveObjectManager.h"
#include "game/actors/spots/EventSpotController.h"
#include "game/scenery/TravelArea.h"
#include "game/scenery/TravelPlace.h"
#include "game/travelers/TravelerController.h"

void startSpotsOf(const TravelPlace& place) {
    for (const auto& group : place.object().findAll<DynamicSpotController>(Hidden::Skip))
        if (!group->object().findAbove<TravelArea>()) group->Init();
}

void startSpotsOf(const TravelArea& area) { startSpotsBelow(area.object()); }

void startSpotsBelow(const Object& object) {
    for (const auto& group : object.findAll<DynamicSpotController>(Hidden::Skip)) group->Init();
}

void sendThroughEventSpots(const Object& spots, bool isInvited) {
    TravelerController& roster = *TravelerController::Instance();
    Ref<BaseActor> actor = isInvited ? roster.GetLastInvitedActor() : roster.GetFirstActor();
    if (!actor) return;
    EventSpotController& way = *spots.get<EventSpotController>();
    way.DoStartEventSpotAction(*actor);
    // Whoever reads the card of a new guest has it in view.
    if (isInvited) way.StayWhile({&roster, &TravelerController::IsWelcoming});
}

void setRidersDown(const Object& vehicle, int navGroupId) {
    for (const auto& rider : vehicle.findAll<BaseActor>()) {
        // The rider is reset before its arrival is told, and resumes last, with the same group id
        // that the manager got.
        rider->Reset();
        InteractiveObjectManager::Instance().ArrivedNavGroupActor(*rider, navGroupId);
        rider->Resume(navGroupId);
    }
}
