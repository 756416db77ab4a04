#include "game/ui/words/Holds.h"

#include "game/camera/TouchManager.h"
#include "game/data/definitions/TutorialValue.h"
#include "game/framework/MessageSender.h"
#include "game/framework/loop/GamePlayManager.h"
#include "game/state/LocalUserInfo.h"
#include "game/ui/E_MenuComponent.h"
#include "game/ui/UIManager.h"
#include "game/ui/popups/BlackScreenUI.h"

Hold blockTouches() { return UIManager::Instance().blackScreenUI->Block(); }
Hold blockBackKey() { return UIManager::Instance().backKeyHolders.take(); }

Hold blockWorld() {
    auto touches = TouchManager::Instance();
    return touches ? touches->holders.take() : Hold();
}

/// Other modes have taken the lobby away themselves, and bring it back when they end. So does the first tutorial.
static bool isLobbyWanted() {
    auto game = GamePlayManager::Instance();
    if (!game || game->PlayMode() != GamePlayMode::Normal) return false;
    return !UIManager::Instance().IsTutorialOn ||
           LocalUserInfo::Instance()->IsClearedTutorial(DefsValue::TutorialValue::TUTORIAL_BASECAMP_ID);
}

static void setLobbyShown(bool shown) {
    if (shown && !isLobbyWanted()) return;
    MessageSender::Instance().MenuComponentUpdate(shown ? E_MenuComponent::AllShow
                                                        : E_MenuComponent::AllHide_WithOutBanner);
    MessageSender::Instance().UpdateQuestNoti(shown);
}

Hold hideLobby() {
    UIManager& screens = UIManager::Instance();
    setLobbyShown(false);
    return screens.lobbyHolders.take({&screens, [] { setLobbyShown(true); }});
}

Hold coverLobby() {
    UIManager& screens = UIManager::Instance();
    MessageSender::Instance().UpdateQuestNoti(false);
    return screens.lobbyHolders.take({&screens, [] { setLobbyShown(true); }});
}

Hold hideTopBar() {
    UIManager& screens = UIManager::Instance();
    screens.HideTopUI();
    auto giveBack = [&screens] {
        if (isLobbyWanted()) screens.ShowTopUI(!screens.lobbyHolders.any());
    };
    return screens.topBarHolders.take({&screens, giveBack});
}

Hold showTopBar() {
    UIManager& screens = UIManager::Instance();
    screens.ShowTopUI(false);
    return Holders().take({&screens, [&screens] {
                               if (screens.topBarHolders.any()) screens.HideTopUI();
                           }});
}

Hold showWaiting() {
    UIManager& screens = UIManager::Instance();
    screens.ShowLoadingIndicator(true);
    return screens.replyHolders.take({&screens, [&screens] { screens.ShowLoadingIndicator(false); }});
}
