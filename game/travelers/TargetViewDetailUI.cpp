#include "game/travelers/TargetViewDetailUI.h"

#include "game/camera/CameraManager.h"
#include "game/travelers/AstarAI.h"
#include "game/travelers/BaseActor.h"
#include "game/ui/params/TravelerParams.h"

COMPONENT(TargetViewDetailUI)

void TargetViewDetailUI::OnOpenStart(const UI::UIParam& param) {
    UIBase::OnOpenStart(param);
    const auto opened = param.as<UI::UIParamTargetView>();
    Pebblestone::Actor::BaseActor& traveler = *opened->baseActor;
    travelerName->SetLocalizedText("traveler_local_name_" + std::to_string(traveler.actorId));
    if (opened->pathInType == TargetViewPathInType::Picture) return; // it still looks at the traveler
    CameraManager::Instance()->targetViewController->StartTargetView(TargetViewTargetType::Traveler, traveler.object(),
                                                                     traveler.get<AstarAI>()->targetViewOffset,
                                                                     opened->callAction);
}

void TargetViewDetailUI::OnCloseStart(bool bForceHide) {
    UIBase::OnCloseStart(bForceHide);
    CameraManager::Instance()->targetViewController->StopTargetView();
}
