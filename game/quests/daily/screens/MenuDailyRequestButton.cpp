/*
 * Shows or hides _objTarget by whether the requests are open and by the connection, once at start
 * and again on two messages.
 */
#include "game/quests/daily/screens/MenuDailyRequestButton.h"

#include "game/net/WASServerClient.h"
#include "game/quests/daily/DailyRequestQuestController.h"

COMPONENT(MenuDailyRequestButton)

void MenuDailyRequestButton::onStart() {
    _messages.Listen(eMESSAGE_CODE::CheckDailyRequestOpenContent, this, &MenuDailyRequestButton::_Refresh);
    _messages.Listen(eMESSAGE_CODE::ServerStateChange, this, &MenuDailyRequestButton::_Refresh);
    _Refresh();
}

void MenuDailyRequestButton::_Refresh() {
    auto requests = DailyRequestQuestController::Instance();
    // With the flag true the target shows only offline, with it false only online; without a
    // controller it stays hidden.
    _objTarget->setShown(requests && requests->IsDailyRequestOpenContent() &&
                         WASServerClient::Instance().IsConnectNetwork() != _isNetworkActiveObjectOff);
}
