/*
 * Completes a wardrobe record from one half: the id is read off the actor, or the actor is looked
 * up by the id.
 */
#include "game/ui/params/ShopParams.h"

#include "game/actors/BaseActor.h"
#include "game/travelers/TravelerController.h"

namespace UI {

UIParamWardrobeData UIParamWardrobeData::Of(Ref<Pebblestone::Actor::BaseActor> actor) {
    // Without an actor the id is -1.
    return {.actorId = actor ? actor->actorId : -1, .baseActor = actor};
}

UIParamWardrobeData UIParamWardrobeData::Of(int travelerId, bool sale, int id) {
    return {travelerId, TravelerController::Instance()->GetActor(travelerId), sale, id};
}

} // namespace UI
