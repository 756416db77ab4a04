#include "game/social/photo/SocialPopupUI.h"

#include "engine/ui/CanvasGroup.h"
#include "game/state/LocalUserInfo.h"
#include "game/ui/UIManager.h"

COMPONENT(SocialPopupUI)

void SocialPopupUI::OnOpenStart(const UI::UIParam& param) {
    toggleBtn->setOn(LocalUserInfo::Instance()->User.isInviteSocialPopup);
    UIBase::OnOpenStart(param);
    if (auto photo = UIManager::Instance().GetUI(E_UIType::PictureUI)) keep(photo->stayOnTop()); // it lies on that
    _LetFingersLand();
}

/// It comes by itself, often just as the player reaches for "Save". That tap would be lost, and the photo with it.
Routine SocialPopupUI::_LetFingersLand() {
    get<CanvasGroup>()->setTouchable(false);
    co_await engineSeconds(0.5);
    get<CanvasGroup>()->setTouchable(true);
}

void SocialPopupUI::OnCloseEnd() {
    LocalUserInfo::Instance()->User.isInviteSocialPopup = toggleBtn->isOn();
    LocalUserInfo::Instance()->SaveLocalUserData();
    UIBase::OnCloseEnd();
}
