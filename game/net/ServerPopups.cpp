/*
 * Turns what the network code has to say into popups and toasts, and offers the two ways out,
 * closing the window or restarting the game. TellFromServer builds the popup and gets its picture
 * from SignOfTrouble. A caller passes LeaveGame, StartOver or a callback of its own to be run on
 * confirming; without one the popup is mere information.
 */
#include "game/net/ServerPopups.h"

#include "engine/device/Window.h"
#include "game/framework/loop/Main.h"
#include "game/ui/UIManager.h"
#include "game/ui/params/CommonParams.h"
#include "game/ui/words/Asking.h"

Asset<Sprite> SignOfTrouble(std::string_view titleKey) {
    // Built once and keyed by views of literals, which live as long as the program.
    static const std::map<std::string_view, const char*> others = {
        {"local_check_server_title", "lobby/sweeping"},     {"local_server_banuser_title", "lobby/barrier"},
        {"local_check_version_title", "lobby/new_version"}, {"local_check_low_version_title", "lobby/new_version"},
        {"local_system_endmove_title", "lobby/own_island"},
    };
    auto other = others.find(titleKey);
    // Titles that are not listed get the torn line, as local_server_error_title does.
    return Asset<Sprite>::find(other == others.end() ? "lobby/torn_line" : other->second);
}

void TellFromServer(const char* titleKey, const Phrase& description, Callback<void()> confirmed) {
    // Asked before the callback is moved into the parameters below; afterwards it could no longer
    // tell whether there was one.
    bool mustHappen = bool(confirmed);
    UIManager::Instance().Show(E_UIType::CommonPopUpUI,
                               UI::UIParamCommonData{.titleStr = titleKey,
                                                     .descStr = description,
                                                     .buttonType = CommonPopupButtonType::OneButton,
                                                     .onConfirmAction = std::move(confirmed),
                                                     .isOnceOpen = mustHappen,
                                                     .titleIconSprite = SignOfTrouble(titleKey)});
}

void MentionFromServer(const char* key) { toast(key); }

void TellNoNetwork(Callback<void()> confirmed) { UIManager::Instance().ShowNetworkPingErrorPop(std::move(confirmed)); }
void TellNetworkUnstable(Callback<void()> confirmed) {
    UIManager::Instance().ShowNetworkUnstablePop(std::move(confirmed));
}

void LeaveGame() { window().close(); }
void StartOver() { Main::Instance().RestartGame(false); }
