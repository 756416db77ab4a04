/*
 * Shows a traveler's name while the camera looks at that traveler. Opening needs a
 * UIParamTargetView with an actor in it, starts the view unless the player comes from a picture,
 * and focuses in both cases. Closing ends the view, whichever way it began.
 */
#include "game/travelers/TargetViewDetailUI.h"

#include "game/actors/AstarAI.h"
#include "game/actors/BaseActor.h"
#include "game/camera/CameraManager.h"
#include "game/camera/TargetViewCamera.h"
#include "game/camera/TouchManager.h"
#include "game/ui/params/TravelerParams.h"

COMPONENT(TargetViewDetailUI)

void TargetViewDetailUI::OnOpenStart(const UI::UIParam& param) {
    UIBase::OnOpenStart(param);
    const auto opened = param.as<UI::UIParamTargetView>();
    Pebblestone::Actor::BaseActor& traveler = *opened->baseActor;
    travelerName->SetLocalizedText("traveler_local_name_" + std::to_string(traveler.actorId));
    TouchManager::Instance()->HitTr = &traveler.object();
    TargetViewController& view = *CameraManager::Instance()->targetViewController;
    if (opened->pathInType != TargetViewPathInType::Picture) // from there it still looks at the traveler
        view.StartTargetView(TargetViewTargetType::Traveler, traveler.object(),
                             traveler.get<AstarAI>()->targetViewOffset, opened->callAction);
    // Outside the condition, because the view that is kept after a picture needs the focus as
    // well.
    view.CurrentTargetViewCamera().FocusOnTarget();
}

void TargetViewDetailUI::OnCloseStart(bool bForceHide) {
    UIBase::OnCloseStart(bForceHide);
    CameraManager::Instance()->ToggleBokeh(false);
    CameraManager::Instance()->targetViewController->StopTargetView();
}
