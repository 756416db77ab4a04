/*
 * Keeps a lobby button locked while there is no island controller or the island isn't open, and
 * looks again when the message of its opening arrives.
 */
#include "game/deco/screens/MenuDecoButton.h"

#include "game/deco/DecoObjectController.h"
#include "game/ui/Words.h"

COMPONENT(MenuDecoButton)

void MenuDecoButton::_InitEvent() {
    MenuActiveButton::_InitEvent();
    _messages.Listen(eMESSAGE_CODE::OpenCustomizePlace, this, &MenuDecoButton::_ChangeNetworkState);
}

void MenuDecoButton::_ChangeNetworkState() {
    MenuActiveButton::_ChangeNetworkState();
    auto island = DecoObjectController::Instance();
    _disableButton->setShown(!island || !island->IsCustomOpen());
}

void MenuDecoButton::OnClickLocked() { toast("local_deco_locked"); }
