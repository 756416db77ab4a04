/*
 * Clears the way for an arriving traveler: popups go first, then those of three screens that are
 * open, then the main menu, and only then is the invitation made.
 */
#include "game/events/kit/EventInvitation.h"

#include "game/lobby/MenuUI.h"
#include "game/travelers/TravelerController.h"
#include "game/ui/UIManager.h"

void inviteFromEvent(const CSVData::TravelerData& traveler, bool isFree) {
    UIManager& screens = UIManager::Instance();
    screens.CloseAllPopUp();
    for (E_UIType type : {E_UIType::EventUI, E_UIType::WardrobeUI, E_UIType::TravelerBookUI})
        if (screens.IsOpen(type)) screens.Close(type, true);
    screens.menuUI->OnClickCloseMainMenu(false);
    TravelerController::Instance()->InviteVipTravler(traveler, true, isFree);
}
