#include "game/shop/screens/ShopPing.h"

#include "game/net/WASServerClient.h"
#include "game/ui/UIManager.h"

void leaveShop() {
    for (E_UIType open : {E_UIType::SubscribePopupUI, E_UIType::GachaOpenUI, E_UIType::ShopUI})
        UIManager::Instance().Close(open);
}

void afterShopPing(Callback<void()> goOn) {
    WASServerClient& server = WASServerClient::Instance();
    if (server.IsCanCheckPing()) server.IsConnectNetworkCheckPing(goOn, leaveShop);
}
