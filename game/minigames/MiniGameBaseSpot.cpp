/*
 * Clears a place in the world for a mini game and restores it afterwards. Occupy hides travelers
 * and the spot's own objects and hands the stage to ClearView, and the hold it returns undoes all
 * three.
 */
#include "game/minigames/MiniGameBaseSpot.h"

#include "game/actors/BaseActor.h"
#include "game/camera/CameraManager.h"
#include "game/scenery/ClearView.h"
#include "game/travelers/TravelerController.h"

COMPONENT(MiniGameBaseSpot)
COMPONENT(MiniGameFishSpot)
COMPONENT(MiniGamePuddingSpot)

static std::vector<Ref<Pebblestone::Actor::BaseActor>> sendAway(Vec3 place, int hostId) {
    constexpr float reach = 16; // or they would stroll into the picture
    std::vector<Ref<Pebblestone::Actor::BaseActor>> away;
    // Only travelers shown at this moment are collected, so one hidden for another reason is not
    // brought back at the end. The host goes at any distance, the others when nearer than 16.
    for (auto [id, actor] : TravelerController::Instance()->travelerDic)
        if (actor->object().shown() && (id == hostId || length(actor->transform().position() - place) < reach))
            away.push_back(actor);
    // A pass of its own, so that hiding an actor cannot disturb the walk over travelerDic.
    for (auto& actor : away) actor->DoHideActor(false);
    return away;
}

Hold MiniGameBaseSpot::Occupy(int hostId) {
    auto away = sendAway(transform().position(), hostId);
    StopOriginSpots();
    auto view = scenes().findFirst<ClearView>();
    if (view) view->stage = stage;
    // The hold keeps its own list of those sent away. Each of them, and the view, may be gone by
    // the time it is let go, so they are tested first.
    return Holders().take(Callback<void()>(this, [this, away, view] {
        ResumeOriginSpots();
        if (view) view->stage.clear();
        for (auto& actor : away)
            if (actor) actor->DoShowActor(false);
    }));
}

void MiniGamePuddingSpot::LookFrom(const Object& view) const {
    CameraManager::Instance()->ChangeCamera(CameraStateType::OnlyShow,
                                            {view.transform().position(), view.transform().angles(), fov});
}

void MiniGameBaseSpot::StopOriginSpots() {
    for (auto& spot : originSpots) spot->hide();
}

void MiniGameBaseSpot::ResumeOriginSpots() {
    for (auto& spot : originSpots)
        if (spot) spot->show();
}
