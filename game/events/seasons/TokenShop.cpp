/*
 * Decides which offers of a season's token shop can be bought, and carries out the trade. How
 * often each was bought is saved in LocalUserInfo and the balance is in MoneyDataController, so
 * nothing is held here. canTrade joins stock, unlock condition and price, and trade asks it again
 * before it changes anything.
 */
#include "game/events/seasons/TokenShop.h"

#include "game/data/CSVDataManager.h"
#include "game/data/tables/EventTokenShopRewardData.h"
#include "game/economy/MoneyDataController.h"
#include "game/rewards/Grant.h"
#include "game/rewards/Rewards.h"
#include "game/state/LocalUserInfo.h"
#include "game/travelers/GuestLetters.h"

namespace TokenShop {

static int tradesOf(const Offer& offer) {
    return LocalUserInfo::Instance()->GetTokenRewardCnt(offer.event_id, offer.id);
}

/// None of a letter that would be of no use. For other things of no use rubies come.
int tradesLeft(const Offer& offer) {
    const bool isNeedless = offer.reward_type == DefsValue::E_RewardType::Item &&
                            GuestLetters::useOf(offer.reward_id) == LetterUse::Nothing;
    // If the limit is now below what was already bought, 0 is left, not a negative number.
    return isNeedless ? 0 : std::max(offer.trade_limit - tradesOf(offer), 0);
}

CSVData::Rows<Offer> offersOf(int eventId) {
    auto offers = CSVDataManager::Instance().GetEventTokenShopRewardDatas(eventId);
    // False sorts before true, so offers that can still be bought come first, each group by its
    // order.
    std::ranges::stable_sort(offers, {}, [](Offer* offer) { return std::pair(tradesLeft(*offer) == 0, offer->order); });
    return offers;
}

DefsValue::RewardInfo rewardOf(const Offer& offer) {
    return DefsFunc::CreateRewardInfo(offer.reward_type, offer.reward_id, offer.reward_value);
}

int missionsDone(int eventId, int missionId) {
    return int(
        std::ranges::count_if(LocalUserInfo::Instance()->TokenEventMissions.TokenMissionDatas, [&](auto& mission) {
            return mission.isRewardComplete && mission.currEventIdx == eventId &&
                   (!missionId || mission.questId == missionId);
        }));
}

bool isUnlocked(const Offer& offer) {
    int which = offer.unlock_cond_subtype, count = 0;
    switch (offer.unlock_cond_type) {
        using enum DefsValue::E_UnlockCondType;
    // A named mission needs to be done once; with 0 for it, unlock_cond_value missions must be
    // done.
    case MissionClear: return missionsDone(offer.event_id, which) >= (which ? 1 : offer.unlock_cond_value);
    case RewardComplete: {
        auto offers = CSVDataManager::Instance().GetEventTokenShopRewardDatas(offer.event_id);
        // A condition on an offer that this shop doesn't have counts as met, else it could never
        // be fulfilled.
        if (which && !std::ranges::count(offers, which, &Offer::id)) return true;
        for (Offer* other : offers) count += !which || other->id == which ? tradesOf(*other) : 0;
        break;
    }
    case ExplorationComplete:
        for (auto& place : LocalUserInfo::Instance()->ExplorationDatas.ExplorationDatas)
            count += !which || place.placeId == which ? place.clearCnt : 0;
        break;
    default: return true;
    }
    return count >= offer.unlock_cond_value;
}

bool canTrade(const Offer& offer) {
    return tradesLeft(offer) > 0 && isUnlocked(offer) && MoneyDataController::Instance()->GetToken() >= offer.trade_fee;
}

std::optional<DefsValue::RewardInfo> trade(const Offer& offer) {
    if (!canTrade(offer)) return {};
    MoneyDataController& money = *MoneyDataController::Instance();
    // Read before the save below raises it, since the log takes the count without this trade.
    int before = tradesOf(offer);
    LocalUserInfo::Instance()->SaveTokenRewardData(offer.event_id, offer.id, before + 1);
    money.UseToken(offer.trade_fee, true);
    auto came = grant(rewardOf(offer), {.flies = false});
    money.TokenFactory.SendLog(DefsValue::E_TokenLogType::Reward, offer.order, before);
    return came;
}

} // namespace TokenShop
