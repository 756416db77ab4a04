/*
 * Asks the server before a purchase goes on: an answer runs the callback, none closes the shop's
 * screens, and while IsCanCheckPing() is false neither happens.
 */
#include "game/shop/screens/ShopPing.h"

#include "game/net/WASServerClient.h"
#include "game/ui/UIManager.h"
#include "game/ui/words/Server.h"

void leaveShop() {
    for (E_UIType open : {E_UIType::SubscribePopupUI, E_UIType::GachaOpenUI, E_UIType::ShopUI})
        UIManager::Instance().Close(open);
}

Routine afterShopPing(Component&, Callback<void()> goOn) {
    if (WASServerClient::Instance().IsCanCheckPing()) co_await serverAnswers() ? goOn() : leaveShop();
}
