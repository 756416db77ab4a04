#pragma once

#include "engine/math/BigInteger.h"
#include "game/data/EventRewardInfo.h"
#include "game/data/tables/Rows.h"
#include "game/framework/localization/Phrase.h"

/// What is kept of the factory: the levels of its four lines, the clocks of its boosts, what it made while nobody
/// looked, and the pass that its sales fill.
class FactoryRules {
public:
    static constexpr int factorySlots = 4;

    static Phrase GetFactorySlotName(int eventId, int slotIdx);
    static int GetFactorySlotLevel(int eventId, int slotIdx); ///< -1 while it is locked
    static void UpdateFactorySlot(int eventId, int slotIdx, bool isUpdate);
    static engine::BigInteger GetSlotUpgradeNeedPoint(int eventId, int slotIdx, int currentSlotLevel);

    /// Answers the line that asks for a cheer now, or -1.
    static int SetFactoryCheerEvent(int eventId);
    static void StartFactoryCheerEvent(int eventId, int slotIdx);
    static void EndFactoryCheerEvent(int eventId, int slotIdx);
    static void EndFactoryLuckyEvent(int eventId);
    static void StartFactoryFeverEvent(int eventId, int addTime);
    static void EndFactoryFeverEvent(int eventId);

    static void CheckFactoryOfflineRewardTime(int eventId); ///< the player leaves
    static void SetFactoryOfflineProductPrice(int eventId, const engine::BigInteger& notGetOfflinePrice);
    static engine::BigInteger GetFactoryOfflineProductPrice(int eventId);
    /// Adds to the time that is not yet paid for, and answers it.
    static double SetFactoryOfflinePassedTime(int eventId, double passedTime);
    static void EndGetOfflineProductPrice(int eventId);

    static void AddFactoryTotalProductSellPrice(int eventId, const engine::BigInteger& addPrice);
    static engine::BigInteger GetFactoryTotalProductSellPrice(int eventId);
    using Step = CSVData::EventPassRewardData;
    static bool IsGetFactoryPassReward(int eventId, int rewardSlotIdx);
    static void GetFactoryPassReward(int eventId, int rewardSlotIdx); ///< only notes it
    static bool IsStepReached(const Step& step);
    static bool CanTakeStep(const Step& step);
    static DefsValue::EventRewardInfo TakeStep(const Step& step);
    static bool IsCanGetEventPassReward(int eventId);
};
