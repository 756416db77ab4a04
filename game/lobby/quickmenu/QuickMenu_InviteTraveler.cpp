/*
 * Draws the invitation button afresh at each call in one of three states: locked while area 2 is
 * closed, quiet while nobody can be invited, and bright when a VIP or the normal travelers can.
 */
#include "game/lobby/quickmenu/QuickMenu_InviteTraveler.h"

#include "game/economy/TravelAreaController.h"
#include "game/travelers/TravelerController.h"

COMPONENT(QuickMenu_InviteTraveler)

void QuickMenu_InviteTraveler::UpdateMenu() {
    const TravelerController& travelers = *TravelerController::Instance();
    bool isOpen = TravelAreaController::Instance()->IsOpenedTravelArea(2);
    bool vipWaits = isOpen && travelers.CanInviteVipTraveler();
    bool canInvite = vipWaits || (isOpen && travelers.CanInviteAllNormalTraveler());
    // Has to come before setShown, as the entrance plays only on the change from hidden to shown.
    if (canInvite && !inviteBtnObj->shown() && !IsHidePlaying()) InitShowAnimations().restart();
    inviteBtnObj->setShown(canInvite);
    vipInviteCanFXObj->setShown(vipWaits);
    disableBtn->object().setShown(!canInvite);
    disableBtn->setInteractable(isOpen);
    lockObj->setShown(!isOpen);
}
