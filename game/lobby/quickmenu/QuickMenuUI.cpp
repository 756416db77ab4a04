/*
 * Sets up the lobby's quick menu and passes messages on to its parts. A change of gold redraws the
 * invitation and level-up buttons, while rubies, tickets and shop items first renew the list of
 * travelers who can be invited.
 */
#include "game/lobby/quickmenu/QuickMenuUI.h"

#include "game/framework/messages/TravelMessages.h"
#include "game/lobby/quickmenu/QuickMenuButtonContainer.h"
#include "game/lobby/quickmenu/QuickMenu_AreaLevelUp.h"
#include "game/lobby/quickmenu/QuickMenu_InviteTraveler.h"
#include "game/lobby/quickmenu/QuickMenu_TravelerBook.h"
#include "game/travelers/TravelerController.h"

COMPONENT(QuickMenuUI)

void QuickMenuUI::Init() {
    _quickMenu->Init();
    _quickHelper.Init();
    _quickAreaLevelUp->Init();
    UpdateMenu();
    _messages.Listen(eMESSAGE_CODE::ChangeGold, this, &QuickMenuUI::UpdateMenu);
    for (auto code : {eMESSAGE_CODE::UpdateVipTicket, eMESSAGE_CODE::ShopItemChange, eMESSAGE_CODE::ChangeRuby})
        _messages.Listen(code, this, &QuickMenuUI::_OnChangeRuby);
    _messages.Listen(this, &QuickMenuUI::_OnTravelObjectAppear);
}

void QuickMenuUI::UpdateMenu() {
    _quickInviteTraveler->UpdateMenu();
    _quickAreaLevelUp->UpdateMenu();
}

void QuickMenuUI::UpdateTravelerBookMenu() { _quickTravelerBook->ForceShow(); }

void QuickMenuUI::_OnChangeRuby() {
    // UpdateMenu asks this same controller whether anybody can be invited, so the list is renewed
    // before it.
    TravelerController::Instance()->UpdateInviteAbleList();
    UpdateMenu();
}

void QuickMenuUI::_OnTravelObjectAppear(const Message::TravelObjectAppear& message) {
    // Area 2 is the one that both buttons below test before they open.
    if (message.id != 2) return;
    _quickInviteTraveler->UpdateMenu();
    _quickTravelerBook->UpdateMenu();
}
