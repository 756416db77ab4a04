/*
 * Collects decorations to sell as pairs of id and count, and turns them into gold in one go.
 * Filling the basket takes nothing from the inventory; it only checks that enough unbuilt copies
 * exist. SellDecoItem then fixes the price, empties the basket, removes the copies and grants the
 * gold.
 */
#include "game/deco/DecoObjectController.h"

#include "game/data/CSVDataManager.h"
#include "game/data/tables/DecoObjectData.h"
#include "game/economy/MoneyDataController.h"
#include "game/framework/MessageSender.h"
#include "game/quests/QuestController.h"
#include "game/rewards/Grant.h"

// The basket of what is about to be sold.

BigInteger DecoObjectController::GetSellPrice() const {
    int seconds = 0;
    // The scale is worth seconds of gold income. Two pieces of scale 30 and one of 10 make 70
    // seconds; at 5 gold per second, that is 350.
    for (auto [id, count] : _dicSellHelper)
        seconds += CSVDataManager::Instance().GetDecoObjectData(id)->sell_price_gold_scale * count;
    return MoneyDataController::Instance()->GetGoldPerSecond() * seconds;
}

int DecoObjectController::GetSellCount(int decoId) const {
    auto entry = std::ranges::find(_dicSellHelper, decoId, &std::pair<int, int>::first);
    return entry == _dicSellHelper.end() ? 0 : entry->second;
}

bool DecoObjectController::AddSellItem(int decoId) {
    auto row = CSVDataManager::Instance().GetDecoObjectData(decoId);
    const int count = GetSellCount(decoId) + 1;
    // The count already includes the piece being added: with 2 unbuilt copies and 2 in the basket,
    // 3 is refused. A scale below 1 marks a piece that can't be sold.
    if (!row || row->sell_price_gold_scale < 1 || count > GetUnbuiltCount(decoId)) return false;
    if (count == 1) _dicSellHelper.emplace_back(decoId, 0);
    std::ranges::find(_dicSellHelper, decoId, &std::pair<int, int>::first)->second = count;
    MessageSender::Instance().DecoAddSell(row->parts, decoId, count);
    return true;
}

void DecoObjectController::RemoveSellItem(int decoId) {
    auto entry = std::ranges::find(_dicSellHelper, decoId, &std::pair<int, int>::first);
    if (entry == _dicSellHelper.end()) return;
    // Copied out before the entry may be erased, since the message below still needs it, 0
    // included.
    const int count = --entry->second;
    if (count == 0) _dicSellHelper.erase(entry);
    MessageSender::Instance().DecoRemoveSell(CSVDataManager::Instance().GetDecoObjectData(decoId)->parts, decoId,
                                             count);
}

void DecoObjectController::RemoveAllSellItem() {
    // The basket is emptied before the messages go out, so a listener that asks for a count gets
    // 0.
    for (auto [id, count] : std::exchange(_dicSellHelper, {}))
        MessageSender::Instance().DecoRemoveSell(CSVDataManager::Instance().GetDecoObjectData(id)->parts, id, 0);
}

void DecoObjectController::SellDecoItem() {
    if (_dicSellHelper.empty()) return;
    RewardOrigin sale{E_GetItemRoute::DecoCraft};
    // Must be worked out before the basket is emptied below; afterwards the sum would be 0.
    const BigInteger price = GetSellPrice();
    for (auto [id, count] : std::exchange(_dicSellHelper, {})) {
        RemoveObjectWithId(id, count);
        sale.paid.push_back({.priceType = E_GetItemPrice::DecoSell, .priceId = id, .priceCount = count});
    }
    // Counts different decorations, not copies: three of one id are a single entry.
    QuestController::Instance()->UpdateQuest(DefsQuest::E_QuestTermType::SellAccessory, int(sale.paid.size()), 0);
    grant({.RewardType = DefsValue::E_RewardType::Gold, .biRewardCount = price}, sale);
    MessageSender::Instance().DecoSellComplete();
}
