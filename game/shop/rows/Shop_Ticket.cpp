/*
 * Turns a gold or heart ticket into the production of a stretch of time, paid for through _Pay.
 * The amount is the current rate times the item's scale, and it is credited, shown flying, counted
 * for quests and logged. Other tickets leave early, after one has been taken.
 */
#include "game/shop/rows/Shop_Ticket.h"

#include "game/data/definitions/LogToken.h"
#include "game/data/tables/ShopData.h"
#include "game/economy/MoneyDataController.h"
#include "game/quests/QuestController.h"
#include "game/rewards/Price.h"
#include "game/rewards/Rewards.h"

// Gives null outside the three tokens, and _Pay then skips that event.
static const char* ticketToken(const std::array<const char*, 3>& tokens, int index) {
    return index >= 0 && index < int(tokens.size()) ? tokens[size_t(index)] : nullptr;
}

void Shop_Ticket::BuyComplete() {
    using namespace DefsValue;
    using Term = DefsQuest::E_QuestTermType;
    // The token index counts from these rows: gold row 8 gives 1, heart row 12 gives 2.
    constexpr int firstGoldRow = 7, firstHeartRow = 10;
    const bool isGold = shopData->product_item_type == ShopProductItemType::Gold_Ticket;
    if (!isGold && shopData->product_item_type != ShopProductItemType::Heart_Ticket) {
        if (pay(Price::ofItem(shopData->product_item_id, 1))) _Completed();
        return;
    }
    auto paid = isGold
                    ? _Pay("GoldTicket", ticketToken(LogToken::SHOP_GOLD_TICKET_RUBY, shopData->id - firstGoldRow))
                    : _Pay("HeartTicket", ticketToken(LogToken::SHOP_HEART_TICKET_RUBY, shopData->id - firstHeartRow));
    if (!paid) return;

    MoneyDataController& money = *MoneyDataController::Instance();
    // At 50 gold per second, a scale of 3600 gives 180000.
    const BigInteger amount = (isGold ? money.GetGoldPerSecond() : money.GetBaseHeartProduct()) * ItemScale();
    isGold ? money.AddGold(amount, false) : money.AddHeart(amount, false);
    _Fly(isGold ? E_MoneyType::Gold : E_MoneyType::Heart, amount);
    for (Term term : {Term::UseTimeTicket, isGold ? Term::UsingGoldTicket : Term::UsingHeartTicket})
        QuestController::Instance()->UpdateQuest(term, 0);
    _Log(DefsFunc::CreateRewardInfo(isGold ? E_RewardType::Gold : E_RewardType::Heart, 0, amount), *paid);
    _Completed();
}
