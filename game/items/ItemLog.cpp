/*
 * Makes a record of each gain and sends it to the server as a log. Amounts come as an int, a text
 * or a BigInteger. An int travels in the record's own count; the other two travel as text beside
 * the prices, with a count of 0.
 */
#include "game/items/ItemLog.h"

#include "game/framework/NumericalFormatter.h"
#include "game/net/ServerAPI.h"
#include "game/net/WASServerClient.h"
#include "game/net/records/LogGetItem.h"
#include "game/rewards/Rewards.h"

using DefsValue::E_RewardType;

void ItemLog::SendGetItemLog(E_GetItemRoute route, E_RewardType rewardType, int rewardId, int rewardAmount,
                             const PriceList& priceList, const std::string& seqKey) {
    // A negative id is sent as 0.
    send(route, rewardType, std::max(rewardId, 0), rewardAmount, {.dataList = priceList}, seqKey);
}

void ItemLog::SendGetItemLog(E_GetItemRoute route, E_RewardType rewardType, int rewardId,
                             const std::string& rewardAmount, const PriceList& priceList, const std::string& seqKey) {
    send(route, rewardType, rewardId, 0, {rewardAmount, priceList}, seqKey);
}

void ItemLog::SendGetItemLog(E_GetItemRoute route, E_RewardType rewardType, int rewardId,
                             const BigInteger& rewardAmount, const PriceList& priceList, const std::string& seqKey) {
    SendGetItemLog(route, rewardType, rewardId, Pebblestone::NumericalFormatter::Format(rewardAmount), priceList,
                   seqKey);
}

void ItemLog::SendGetItemLog(E_GetItemRoute route, const DefsValue::RewardInfo& reward, const PriceList& priceList,
                             const std::string& seqKey) {
    // A reward sets either the int or the big amount. Gold for a duplicate recipe, for example,
    // has just `biRewardCount`, so it takes the second way.
    if (reward.RewardCount >= 1)
        SendGetItemLog(route, reward.RewardType, reward.RewardId, reward.RewardCount, priceList, seqKey);
    else
        SendGetItemLog(route, reward.RewardType, reward.RewardId, reward.biRewardCount, priceList, seqKey);
}

E_RewardType ItemLog::rewardTypeOf(Event_Reward_Type type) { return DefsFunc::ChangeRewardType(type); }

void ItemLog::send(E_GetItemRoute route, E_RewardType rewardType, int rewardId, int count,
                   const DataObject::LogUseItemDataList& used, const std::string& seqKey) {
    WASServerClient& server = WASServerClient::Instance();
    // The connection is tested first, so a call made offline leaves the memory of the last error
    // as it was.
    if (!server.IsConnectNetwork() || !_CheckErrorLog(route)) return;
    WAS::Object::LogGetItem record;
    record.where = int(route);
    record.item_type = int(rewardType);
    record.item_id = rewardId;
    record.item_count = count;
    record.use_items = toJson(used);
    record.seq_key = seqKey;
    fetch(WAS::ServerAPI::LOG_GETITEM, record, Refusal::Told, Urgency::Log);
}

bool ItemLog::_CheckErrorLog(E_GetItemRoute route) {
    bool isError = route == E_GetItemRoute::ErrorLog;
    // The exchange stores this call's answer and gives back the previous one. Of the calls error,
    // error, other, error the second is dropped and the fourth is sent again.
    return !(std::exchange(_checkErrorLog, isError) && isError);
}
