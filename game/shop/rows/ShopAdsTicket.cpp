/*
 * Sells tickets for money: BuyItem begins the payment while the row is active, and BuyComplete
 * puts the tickets in the inventory.
 */
#include "game/shop/rows/ShopAdsTicket.h"

#include "game/data/tables/ShopData.h"
#include "game/items/InventoryController.h"
#include "game/ui/Words.h"

void ShopAdsTicket::BuyItem() {
    if (IsActive()) _AskForMoney();
}

void ShopAdsTicket::BuyComplete() {
    InventoryController::Instance()->AddItem(shopData->product_item_id, shopData->product_item_amount, false);
    _Completed();
    toast("local_shop_buy_complete");
}
