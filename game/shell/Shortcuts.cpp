/*
 * Plays the game's own screens so that scripts can start from the lobby. passTitle answers
 * whatever stands between the boot and play, and reachLobby then clears popups until none has come
 * for a while. begin goes through the title once, gives the player what belongs to the stage,
 * waits until the server has the save, and restarts into the lobby. The conditions given to
 * waitUntil do more than test: each check may also touch a button, so one that had no effect is
 * followed by another.
 */
#include "game/shell/Shortcuts.h"

#include "engine/app/Element.h"
#include "engine/app/Person.h"
#include "game/data/definitions/TutorialValue.h"
#include "game/framework/loop/GamePlayManager.h"
#include "game/framework/loop/Main.h"
#include "game/lobby/MenuUI.h"
#include "game/lobby/notices/MenuContentUnlockNotice.h"
#include "game/net/WASServerClient.h"
#include "game/shell/TitleUI.h"
#include "game/state/LocalUserInfo.h"
#include "game/ui/UIManager.h"
#include "game/ui/WayOut.h"

#include <utility>

using HeadStart::Stage;

// A button that can't be reached at the moment is left alone; the waiting conditions come back to
// it at a later check.
static void touchWithinReach(engine::Object& button) {
    if (engine::withinReach({&button}).empty()) return;
    const engine::Vec2 place = engine::touchPoint(button);
    engine::person::touch(place, place, 0);
}

/// Whoever has played on another device too is asked for one of the islands, and whether that is sure.
static void keepThisIsland() {
    // The confirmation goes first while it is shown, otherwise the local island is chosen.
    // Repeated checks thus answer both questions in turn.
    touchWithinReach(engine::findElement(engine::isShown("_confirmBtn") ? "_confirmBtn" : "localBtn"));
}

static bool isPlaying() {
    auto game = GamePlayManager::Instance();
    return game && game->IsGamePlay();
}

static void passTitle() {
    engine::person::waitUntil(
        [] {
            UIManager& screens = UIManager::Instance();
            if (screens.IsOpen(E_UIType::LoadServerDataPopupUI))
                keepThisIsland();
            else if (screens.IsOpen(E_UIType::TermsPopupUI)) // whoever has left the last island begins anew
                touchWithinReach(engine::findElement("allButton"));
            else if (screens.IsOpen(E_UIType::CommonPopUpUI)) // the server has stumbled
                touchWayOut();
            // Stands apart from the chain above, so the title is looked for in each check, even
            // after a popup was dealt with. While the boot is still running it isn't open and
            // nothing happens.
            if (screens.IsOpen(E_UIType::TitleUI)) screens.GetUI<TitleUI>(E_UIType::TitleUI)->OnClickStartGame();
            return isPlaying();
        },
        "the game to start");
}

void Shortcuts::reachLobby() {
    passTitle();
    int quietFrames = 0; ///< popups follow each other with a pause
    engine::person::waitUntil(
        [&] {
            if (!isPlaying()) passTitle(); // a popup may have led back there
            UIManager& screens = UIManager::Instance();
            engine::Object& news = screens.menuUI->alarmNoticeInfo->contentUnlockNotice->Notice();
            const bool isPopupOpen = screens.IsOpenPopup();
            // The quiet has to last over one and a half seconds without a break: at 60 frames per
            // second the limit is 90, so the 91st quiet frame ends the wait. A popup or a shown
            // notice sets the count back to zero.
            if (!isPopupOpen && !news.active()) return ++quietFrames > engine::person::framesPerSecond * 3 / 2;
            quietFrames = 0;
            isPopupOpen ? touchWayOut() : touchWithinReach(news);
            return false;
        },
        "all popups to close");
}

static void clearTutorials(Stage stage) {
    using namespace DefsValue::TutorialValue;
    // The loop includes the last number, so the tutorial that marks the stage is cleared as well.
    int last = stage == Stage::Camp ? TUTORIAL_BASECAMP_ID : TUTORIAL_END_ID_CHECK;
    for (int id = 1; id <= last; id++) LocalUserInfo::Instance()->ClearTutorial(id);
}

void Shortcuts::begin(Stage stage) {
    // Raised before the title is passed, so that neither the intro nor the tutorial gets in the
    // way. The earlier value is kept and put back before the restart, which then runs under the
    // setting the script had.
    bool skippedTutorial = std::exchange(Main::Instance().isTutorialSkip, true);
    passTitle();
    clearTutorials(stage);
    for (auto share :
         {HeadStart::economy, HeadStart::travelers, HeadStart::items, HeadStart::deco, HeadStart::quests}) {
        share(stage);
        engine::person::frame();
    }
    LocalUserInfo::Instance()->SaveLocalData(true, 0);
    WASServerClient& server = WASServerClient::Instance();
    // RestartGame logs out of the server, so nothing may be under way or still queued by then.
    engine::person::waitUntil([&] { return !server.sendWasPacket() && !server.IsPacketQueue(); },
                              "the server to have it");
    Main::Instance().isTutorialSkip = skippedTutorial;
    Main::Instance().RestartGame(true);
    reachLobby();
}
