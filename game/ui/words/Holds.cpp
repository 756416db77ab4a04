/*
 * Hands out holds on touches, the back key, the lobby and the waiting cover, each taken from the
 * object that owns the matter.
 */
#include "game/ui/words/Holds.h"

#include "engine/motion/Sequence.h"
#include "game/camera/TouchManager.h"
#include "game/ui/UIManager.h"
#include "game/ui/popups/BlackScreenUI.h"

Hold blockTouches() { return UIManager::Instance().blackScreenUI->Block(); }
Hold blockBackKey() { return UIManager::Instance().backKeyHolders.take(); }

Hold blockWorld() {
    auto touches = TouchManager::Instance();
    // Where there is no TouchManager the caller gets an empty Hold.
    return touches ? touches->holders.take() : Hold();
}

static LobbyView& lobby() { return UIManager::Instance().lobby; }

Hold hideLobby(BannerAd ad) {
    return lobby().take({.parts = 0, .questNotice = false, .bannerAd = ad == BannerAd::Stays});
}
Hold hideQuestNotice() { return lobby().take({.questNotice = false}); }
Hold hideTopBar() { return lobby().take({.topBar = false}); }
Hold showTopBar() { return lobby().take({.topBar = true}); }

Hold showWaiting() {
    UIManager& screens = UIManager::Instance();
    screens.ShowLoadingIndicator(true);
    return screens.replyHolders.take({&screens, [&screens] { screens.ShowLoadingIndicator(false); }});
}

std::shared_ptr<Hold> showWaiting(float longest) {
    // Shared by the caller and the timer, and the first release() ends the cover. The timer's copy
    // keeps the Hold alive, so dropping the returned pointer early does not end it.
    auto cover = std::make_shared<Hold>(showWaiting());
    sequence().wait(longest).call([cover] { cover->release(); });
    return cover;
}
