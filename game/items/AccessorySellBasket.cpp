#include "game/items/AccessorySellBasket.h"

#include "game/economy/MoneyDataController.h"
#include "game/framework/MessageSender.h"
#include "game/items/InventoryController.h"
#include "game/quests/QuestController.h"
#include "game/rewards/Rewards.h"

static BigInteger sellPriceOf(int accId) {
    auto accessory = InventoryController::Instance()->GetAccessoryItem(accId);
    return MoneyDataController::Instance()->GetGoldPerSecond() * accessory->TableData()->sell_price_gold_scale;
}

bool AccessorySellBasket::AddSellItem(int nAccId) {
    auto accessory = InventoryController::Instance()->GetAccessoryItem(nAccId);
    if (!accessory || GetSellCount(nAccId) >= accessory->Count()) return false;
    _sellPrice += sellPriceOf(nAccId);
    MessageSender::Instance().AccessoryAddSell(nAccId, ++_dicSellHelper[nAccId]);
    return true;
}

void AccessorySellBasket::RemoveSellItem(int nAccId) {
    if (GetSellCount(nAccId) == 0) return;
    _sellPrice = std::max(_sellPrice - sellPriceOf(nAccId), BigInteger(0));
    if (--_dicSellHelper[nAccId] == 0) _dicSellHelper.erase(nAccId);
    MessageSender::Instance().AccessoryRemoveSell(nAccId, GetSellCount(nAccId));
}

void AccessorySellBasket::SellAccItem() {
    if (_dicSellHelper.empty()) return;
    InventoryController& inventory = *InventoryController::Instance();
    ItemLog::PriceList sold;
    for (auto [id, copies] : _dicSellHelper) {
        inventory.RemoveAccessoryItem(id, copies);
        sold.push_back({.priceType = E_GetItemPrice::Item, .priceId = id, .priceCount = copies});
    }
    QuestController::Instance()->UpdateQuest(DefsQuest::E_QuestTermType::SellAccessory, GetSellCount(), 0);
    DefsFunc::GetReward(DefsValue::E_RewardType::Gold, 0, _sellPrice);
    inventory.SendGetItemLog(E_GetItemRoute::Inventory, DefsValue::E_RewardType::Gold, 0, _sellPrice, sold, "0");
    CloseSellUI();
    MessageSender::Instance().AccessorySellComplete();
}

void AccessorySellBasket::CloseSellUI() {
    _dicSellHelper.clear();
    _sellPrice = 0;
}
