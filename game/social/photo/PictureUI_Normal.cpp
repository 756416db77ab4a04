/*
 * Shows the viewfinder with the photo mission's reward and turns its three buttons into state
 * messages, so it opens and closes no other panel itself.
 */
#include "game/social/photo/PictureUI_Normal.h"

#include "game/economy/PhotoMissionController.h"
#include "game/framework/MessageSender.h"
#include "game/net/WASServerClient.h"

COMPONENT(PictureUI_Normal)

void PictureUI_Normal::Open() {
    const PhotoMissionController& mission = *PhotoMissionController::Instance();
    object().show();
    missionRewardText->showPlain("{0}", mission.GetRewardValue());
    // Offline or without an active mission the reward is hidden, by the same test that
    // PictureUI_Save makes before it completes the mission.
    missionRewardObj->setShown(WASServerClient::Instance().IsConnectNetwork() && mission.IsActiveMission());
}

void PictureUI_Normal::OnClickBtnPicture() { MessageSender::Instance().UpdatePictureState(PictureStateType::Save); }
void PictureUI_Normal::OnClickBtnFilter() { MessageSender::Instance().UpdatePictureState(PictureStateType::filter); }
void PictureUI_Normal::OnClickBtnClose() { MessageSender::Instance().UpdatePictureState(PictureStateType::Close); }
