#include "game/net/ServerPopups.h"

#include "engine/device/Window.h"
#include "game/framework/loop/Main.h"
#include "game/ui/UIManager.h"
#include "game/ui/params/CommonParams.h"
#include "game/ui/words/Asking.h"

void TellFromServer(const char* titleKey, const Phrase& description, Callback<void()> confirmed) {
    bool mustHappen = bool(confirmed);
    UIManager::Instance().Show(E_UIType::CommonPopUpUI,
                               UI::UIParamCommonData{.titleStr = titleKey,
                                                     .descStr = description,
                                                     .buttonType = CommonPopupButtonType::OneButton,
                                                     .onConfirmAction = std::move(confirmed),
                                                     .isOnceOpen = mustHappen,
                                                     .titleIconSprite = Asset<Sprite>::find("lobby/mailboat")});
}

void MentionFromServer(const char* key) { toast(key); }

void TellNoNetwork(Callback<void()> confirmed) { UIManager::Instance().ShowNetworkPingErrorPop(std::move(confirmed)); }
void TellNetworkUnstable(Callback<void()> confirmed) {
    UIManager::Instance().ShowNetworkUnstablePop(std::move(confirmed));
}

void LeaveGame() { window().close(); }
void StartOver() { Main::Instance().RestartGame(false); }
