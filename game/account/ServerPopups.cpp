/*
 * Gives the server's messages their popup with one button, and the two ways on from there: closing
 * the window or restarting the game. The title comes as a key and is looked up here, while the
 * description is shown as it comes.
 */
#include "game/net/ServerPopups.h"

#include "engine/device/Window.h"
#include "game/framework/localization/Localization.h"
#include "game/framework/loop/Main.h"
#include "game/ui/UIManager.h"
#include "game/ui/params/CommonParams.h"

void TellFromServer(const char* titleKey, const std::string& description, Callback<void()> confirmed) {
    const Localization& texts = Localization::Instance();
    // Read before the callback is moved into the popup's record, since a moved one needn't tell
    // any more whether it was set. A message with something to do on confirmation thus gets
    // isOnceOpen.
    bool mustHappen = bool(confirmed);
    UIManager::Instance().Show(E_UIType::CommonPopUpUI,
                               UI::UIParamCommonData{.titleStr = texts.GetLocalText(titleKey),
                                                     .descStr = description,
                                                     .buttonType = CommonPopupButtonType::OneButton,
                                                     .confirmStr = texts.GetLocalText("local_common_confirm"),
                                                     .onConfirmAction = std::move(confirmed),
                                                     .isOnceOpen = mustHappen,
                                                     .titleIconSprite = Asset<Sprite>::find("lobby/mailboat")});
}

void LeaveGame() { window().close(); }
void StartOver() { Main::Instance().RestartGame(false); }
