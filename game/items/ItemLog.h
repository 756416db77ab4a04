#pragma once

#include "game/data/RewardInfo.h"
#include "game/state/records/ItemRecords.h"

/// Tells the server what the player got, where, and at what price. Nothing waits for it, and offline it is lost.
///
/// Records of one grant share a `seqKey`; a single one has "0".
class ItemLog {
public:
    using PriceList = std::vector<DataObject::LogUseItemData>;

    void SendGetItemLog(E_GetItemRoute route, DefsValue::E_RewardType rewardType, int rewardId, int rewardAmount,
                        const PriceList& priceList, const std::string& seqKey);
    void SendGetItemLog(E_GetItemRoute route, DefsValue::E_RewardType rewardType, int rewardId,
                        const std::string& rewardAmount, const PriceList& priceList, const std::string& seqKey);
    void SendGetItemLog(E_GetItemRoute route, DefsValue::E_RewardType rewardType, int rewardId,
                        const engine::BigInteger& rewardAmount, const PriceList& priceList, const std::string& seqKey);
    void SendGetItemLog(E_GetItemRoute route, const DefsValue::RewardInfo& rewardInfo, const PriceList& priceList,
                        const std::string& seqKey);
    template <class Amount> void SendGetItemLog(E_GetItemRoute route, Event_Reward_Type rewardType, int rewardId,
                                                const Amount& rewardAmount, const PriceList& priceList,
                                                const std::string& seqKey) {
        SendGetItemLog(route, rewardTypeOf(rewardType), rewardId, rewardAmount, priceList, seqKey);
    }

private:
    static DefsValue::E_RewardType rewardTypeOf(Event_Reward_Type type);
    void send(E_GetItemRoute route, DefsValue::E_RewardType rewardType, int rewardId, int count,
              const DataObject::LogUseItemDataList& used, const std::string& seqKey);
    /// An error is never told twice in a row.
    bool _CheckErrorLog(E_GetItemRoute route);

    bool _checkErrorLog = false;
};
