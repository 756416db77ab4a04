/*
 * Sends the island in one coroutine: the features first bring their data up to date, then the
 * user's record goes out, and then it waits until the queue of packets is empty. Success needs
 * both a good answer and no unsent parts.
 */
#include "game/account/SendIsland.h"

#include "game/events/EventController.h"
#include "game/net/WASServerClient.h"
#include "game/quests/daily/DailyRequestQuestController.h"
#include "game/state/DecoDataInfo.h"
#include "game/state/SavedParts.h"
#include "game/ui/words/Holds.h"

static Routine _Send(WASServerClient& server, Callback<void(bool)> onSent) {
    Hold waiting = showWaiting();
    DecoDataInfo::Instance()->UpdateDecoInfo();
    if (auto events = EventController::Instance()) events->UpdateAllEventInfo();
    if (auto requests = DailyRequestQuestController::Instance()) requests->SaveDailyRequestServerData();
    Answer<bool> isSaved;
    server.UpdateUserInfo(isSaved.giver());
    // This answer covers the user's record; packets may still be queued, hence the second wait.
    bool isSent = co_await isSaved;
    co_await until([&] { return !server.sendWasPacket() && !server.IsPacketQueue(); });
    // Released before the callback, so that whatever it opens isn't under the waiting sign.
    waiting.release();
    onSent(isSent && !SavedParts::Instance().HasUnsentParts());
}

void sendIsland(Callback<void(bool)> onSent) { _Send(WASServerClient::Instance(), std::move(onSent)); }
