#pragma once

#include "engine/ui/Button.h"
#include "game/ui/motion/UIShowTween.h"

/// The way to invitations: locked before the second area, and bright while somebody can come.
class QuickMenu_InviteTraveler : public UIShowTween {
public:
    FIELDS(QuickMenu_InviteTraveler, inviteBtnObj, disableBtn, lockObj, vipInviteCanFXObj)

    void UpdateMenu();

private:
    Ref<Object> inviteBtnObj, lockObj, vipInviteCanFXObj;
    Ref<Button> disableBtn; ///< its quiet look
};
