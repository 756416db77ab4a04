#include "game/social/photo/SocialPopupUI.h"

#include "game/state/LocalUserInfo.h"
#include "game/ui/UIManager.h"

COMPONENT(SocialPopupUI)

void SocialPopupUI::OnOpenStart(const UI::UIParam& param) {
    toggleBtn->setOn(LocalUserInfo::Instance()->User.isInviteSocialPopup);
    UIBase::OnOpenStart(param);
    if (auto photo = UIManager::Instance().GetUI(E_UIType::PictureUI)) keep(photo->stayOnTop()); // it lies on that
}

void SocialPopupUI::OnCloseEnd() {
    LocalUserInfo::Instance()->User.isInviteSocialPopup = toggleBtn->isOn();
    LocalUserInfo::Instance()->SaveLocalUserData();
    UIBase::OnCloseEnd();
}
