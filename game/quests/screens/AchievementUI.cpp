/*
 * Lists the achievements with the lobby hidden, and closes itself when the network connection is
 * gone.
 */
#include "game/quests/screens/AchievementUI.h"

#include "game/quests/screens/AchievementUI_Slot.h"
#include "game/ui/UIManager.h"
#include "game/ui/Words.h"

COMPONENT(AchievementUI)

void AchievementUI::OnOpenStart(const UI::UIParam& param) {
    UIBase::OnOpenStart(param);
    keep(hideLobby());
    Listen(eMESSAGE_CODE::ServerStateChange, &AchievementUI::_OnServerStateChange);
    AchievementUI_Slot::ShowAll(*achievements);
}

void AchievementUI::OnClickOpenQuest() {
    Close();
    UIManager::Instance().Show(E_UIType::QuestUI);
}

void AchievementUI::_OnServerStateChange() {
    // The message tells of a change but not which one, so the connection itself is asked.
    if (!WASServerClient::Instance().IsConnectNetwork()) Close();
}
