#include "game/shop/screens/ShopPing.h"

#include "game/net/WASServerClient.h"
#include "game/ui/UIManager.h"

void afterShopPing(Callback<void()> goOn) {
    WASServerClient& server = WASServerClient::Instance();
    if (server.IsCanCheckPing())
        server.IsConnectNetworkCheckPing(goOn, [] { UIManager::Instance().Close(E_UIType::ShopUI); });
}
