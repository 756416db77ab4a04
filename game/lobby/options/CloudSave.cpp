/*
 * Sends the island to the cloud or loads the save from there, and tells the player how it went.
 * Saving is one request with an answer. Loading ends the running game before it asks, then leads
 * to a restart on success or starts the game again on failure.
 */
#include "game/lobby/options/CloudSave.h"

#include "game/account/SendIsland.h"
#include "game/framework/loop/GamePlayManager.h"
#include "game/framework/loop/Main.h"
#include "game/net/WASServerClient.h"
#include "game/ui/UIManager.h"
#include "game/ui/Words.h"
#include "game/ui/params/CommonParams.h"

void saveToCloud() {
    sendIsland([](bool isSent) {
        tell("local_option_save_title",
             isSent ? "local_option_save_complete_success" : "local_option_save_complete_fail");
    });
}

/// The world still holds the save before, so there is no way past this but to start over.
static void startOverWithLoadedSave() {
    // Confirm and cancel share this callback, so either answer restarts.
    Callback<void()> restart([] { Main::Instance().RestartGame(true); });
    UIManager::Instance().Show(E_UIType::CommonPopUpUI,
                               UI::UIParamCommonData{.titleStr = "local_option_load_title",
                                                     .descStr = "local_option_load_success",
                                                     .buttonType = CommonPopupButtonType::OneButton,
                                                     .onConfirmAction = restart,
                                                     .onCancelAction = restart,
                                                     .isBlocking = true,
                                                     .titleIconSprite = Asset<Sprite>::find("lobby/cloud")});
}

void loadFromCloud() {
    Ref<GamePlayManager> game = GamePlayManager::Instance();
    // Ended before the request, so the game isn't running when the answer comes.
    game->EndGame();
    // The callback holds the waiting cover until the answer; mutable lets it release its own copy.
    auto answered = [game, cover = showWaiting()](bool isLoaded) mutable {
        cover.release();
        if (isLoaded) return startOverWithLoadedSave();
        // Undoes the EndGame above; after a success the game stays ended until the restart.
        game->StartGame();
        tell("local_option_load_title", "local_option_load_fail");
    };
    WASServerClient::Instance().GetUserInfo({game, answered});
}
