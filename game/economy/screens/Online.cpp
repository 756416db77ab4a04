/*
 * Asks for the connection afresh at each call, and shows the error popup itself.
 */
#include "game/economy/screens/Online.h"

#include "game/net/WASServerClient.h"
#include "game/ui/UIManager.h"

bool isOnlineOrTell() {
    if (WASServerClient::Instance().IsConnectNetwork()) return true;
    UIManager::Instance().ShowNetworkErrorPop();
    return false;
}
