#include "game/net/WASServerClient.h"

#include "engine/net/Transfer.h"
#include "game/shell/GameTimer.h"

COMPONENT(WASServerClient)

bool WASServerClient::IsConnectNetworkHardWear() const { return online(); }

Routine WASServerClient::coCheckChangePlatform() { co_return; }

Routine WASServerClient::coServerLogin(Callback<void()> onCallback, bool) {
    GameTimer::Instance().StartLocalTime();
    GameTimer::Instance().UpdateTimerServer();
    onCallback();
    co_return;
}

Routine WASServerClient::GetDecoInfo(Callback<void()> onCallback) {
    onCallback();
    co_return;
}
