/*
 * Finds out whether the server can be reached, by a fresh ping or from the state last known.
 */
#include "game/ui/words/Server.h"

#include "game/ui/UIManager.h"

Answer<bool> serverAnswers() {
    Answer<bool> isThere;
    WASServerClient& server = WASServerClient::Instance();
    if (server.IsCanCheckPing()) server.IsConnectNetworkCheckPing(isThere.giver(true), isThere.giver(false));
    return isThere;
}

bool isOnlineOrTell() {
    if (WASServerClient::Instance().IsConnectNetwork()) return true;
    // The player is told here, so a caller only has to stop.
    UIManager::Instance().ShowNetworkErrorPop();
    return false;
}
