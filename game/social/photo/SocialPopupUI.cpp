#include "game/social/photo/SocialPopupUI.h"

#include "game/state/LocalUserInfo.h"

COMPONENT(SocialPopupUI)

void SocialPopupUI::OnOpenStart(const UI::UIParam& param) {
    toggleBtn->setOn(LocalUserInfo::Instance()->User.isInviteSocialPopup);
    UIBase::OnOpenStart(param);
}

void SocialPopupUI::OnCloseEnd() {
    LocalUserInfo::Instance()->User.isInviteSocialPopup = toggleBtn->isOn();
    LocalUserInfo::Instance()->SaveLocalUserData();
    UIBase::OnCloseEnd();
}
