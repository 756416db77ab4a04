/*
 * Collects accessory ids, one entry for each copy to sell, and turns them into gold. Adding stops
 * at the spare count; selling removes the copies, updates the quest, pays and then empties the
 * list. With 7, 7 and 9 in it, SellIds gives 7 and 9, while SellPrice adds up three copies.
 */
#include "game/items/AccessorySellBasket.h"

#include "game/economy/MoneyDataController.h"
#include "game/framework/Lists.h"
#include "game/framework/MessageSender.h"
#include "game/items/InventoryController.h"
#include "game/quests/QuestController.h"
#include "game/rewards/Grant.h"
#include "game/rewards/Rewards.h"

static BigInteger sellPriceOf(int accId) {
    auto accessory = InventoryController::Instance()->GetAccessoryItem(accId);
    // The lookup isn't checked: the ids come from the basket, and AddSellItem takes only ones that
    // are found. At 100 gold per second and a scale of 60, a copy brings 6000.
    return MoneyDataController::Instance()->GetGoldPerSecond() * accessory->TableData()->sell_price_gold_scale;
}

bool AccessorySellBasket::AddSellItem(int nAccId) {
    auto accessory = InventoryController::Instance()->GetAccessoryItem(nAccId);
    if (!accessory || GetSellCount(nAccId) >= accessory->Count()) return false;
    _copies.push_back(nAccId);
    MessageSender::Instance().AccessoryAddSell(nAccId, GetSellCount(nAccId));
    return true;
}

void AccessorySellBasket::RemoveSellItem(int nAccId) {
    if (GetSellCount(nAccId) == 0) return;
    // The last copy goes, so the order of SellIds holds: 7, 9, 7 becomes 7, 9. Without the check
    // above, a missing id would put the iterator before the start.
    _copies.erase(std::find(_copies.rbegin(), _copies.rend(), nAccId).base() - 1);
    MessageSender::Instance().AccessoryRemoveSell(nAccId, GetSellCount(nAccId));
}

BigInteger AccessorySellBasket::SellPrice() const {
    BigInteger price;
    for (int id : _copies) price += sellPriceOf(id);
    return price;
}

std::vector<int> AccessorySellBasket::SellIds() const {
    std::vector<int> ids;
    for (int id : _copies) addOnce(ids, id);
    return ids;
}

void AccessorySellBasket::SellAccItem() {
    if (_copies.empty()) return;
    InventoryController& inventory = *InventoryController::Instance();
    ItemLog::PriceList sold;
    for (int id : SellIds()) {
        int copies = GetSellCount(id);
        inventory.RemoveAccessoryItem(id, copies);
        sold.push_back({.priceType = E_GetItemPrice::Item, .priceId = id, .priceCount = copies});
    }
    QuestController::Instance()->UpdateQuest(DefsQuest::E_QuestTermType::SellAccessory, GetSellCount(), 0);
    // SellPrice reads the basket, so this has to come before CloseSellUI empties it.
    grant(DefsFunc::CreateRewardInfo(DefsValue::E_RewardType::Gold, 0, SellPrice()), {E_GetItemRoute::Inventory, sold});
    CloseSellUI();
    MessageSender::Instance().AccessorySellComplete();
}
