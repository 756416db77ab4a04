/*
 * Adds a lock to the base button's network state, worked out again on each CheckSocialOpenContent
 * message; a missing controller counts as locked.
 */
#include "game/social/screens/MenuSocialButton.h"

#include "game/social/SocialController.h"

COMPONENT(MenuSocialButton)

void MenuSocialButton::_InitEvent() {
    MenuActiveButton::_InitEvent();
    _messages.Listen(eMESSAGE_CODE::CheckSocialOpenContent, this, &MenuSocialButton::_ChangeNetworkState);
}

void MenuSocialButton::_ChangeNetworkState() {
    MenuActiveButton::_ChangeNetworkState();
    auto social = SocialController::Instance();
    _disableButton->setShown(!social || !social->IsOpenContent());
}
