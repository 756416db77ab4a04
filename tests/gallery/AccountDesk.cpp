/*
 * Hands each operation straight on to the game's singletons and keeps no state of its own: three
 * of them open a pop-up, one logs out of the server. The invitation to sign in clears a tutorial
 * entry first.
 */
#include "tests/gallery/AccountDesk.h"

#include "game/account/screens/PlatformLoginPopUpUI.h"
#include "game/data/definitions/TutorialValue.h"
#include "game/net/WASServerClient.h"
#include "game/state/LocalUserInfo.h"
#include "game/ui/UIManager.h"

COMPONENT(AccountDesk)

void AccountDesk::inviteToSignIn() {
    LocalUserInfo::Instance()->ClearTutorial(DefsValue::TutorialValue::TUTORIAL_BASECAMP_ID);
    PlatformLoginPopUpUI::DoOpenGoogleLoginPopUp();
}

void AccountDesk::moveAway() { UIManager::Instance().Show(E_UIType::MoveDataReadyPopupUI); }
void AccountDesk::moveHere() { UIManager::Instance().Show(E_UIType::MoveDataDoPopupUI); }
void AccountDesk::logOut() { WASServerClient::Instance().ServerLogout(); }
