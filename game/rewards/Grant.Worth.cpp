/*
 * Swaps a reward that would be of no use for rubies. worthOf gets the rubies for one piece from
 * rubiesFor and multiplies them by the amount, while 0 means that the reward stays as it is.
 * Nothing is granted here: the checks just read tables and the player's state.
 */
#include "game/rewards/Grant.h"

#include "game/data/CSVDataManager.h"
#include "game/data/definitions/ConstantValue.h"
#include "game/data/tables/BGMData.h"
#include "game/data/tables/ConstantData.h"
#include "game/data/tables/MiniGameConstantData.h"
#include "game/data/tables/TravelerData.h"
#include "game/events/puzzles/PersonalEventController.h"
#include "game/state/LocalUserInfo.h"
#include "game/travelers/GuestLetters.h"

using DefsValue::E_RewardType;

/// Whether there is anybody left whom a free invitation could bring.
static bool isAnybodyAway() {
    using FeeType = DefsValue::E_TravelerInviteFeeType;
    // Vips and travelers invited for rubies or tickets don't count, so the invitation can turn
    // into rubies while some of them are still missing.
    return std::ranges::any_of(CSVDataManager::Instance().TravelerData(), [](const CSVData::TravelerData* row) {
        return row->grade != DefsValue::E_TravelerGrade::Vip && row->invite_fee_type != FeeType::Ruby &&
               row->invite_fee_type != FeeType::Ticket && !LocalUserInfo::Instance()->IsHaveTraveler(row->id);
    });
}

/// For one that is of no use; 0 for others.
static int rubiesFor(const DefsValue::RewardInfo& reward) {
    CSVDataManager& tables = CSVDataManager::Instance();
    const CSVData::ConstantData& constants = tables.constantData();
    const int id = reward.RewardId;
    switch (reward.RewardType) {
    case E_RewardType::Item:
        if (id == DefsValue::ConstantValue::NORMAL_FRIEND_TICKET)
            return isAnybodyAway() ? 0 : constants.free_invitation_duplicate_ruby;
        // For other items GuestLetters decides alone, and just LetterUse::Nothing turns into
        // rubies.
        return GuestLetters::useOf(id) == LetterUse::Nothing ? constants.traveler_ticket_duplicate_ruby : 0;
    case E_RewardType::InviteTraveler:
        return GuestLetters::isHereForGood(id) ? constants.traveler_ticket_duplicate_ruby : 0;
    case E_RewardType::BGM: {
        auto tune = tables.BGMDataDic().find(id);
        // A tune that is not in the table counts as not owned, and GetBgmData is not asked for it.
        bool isThere = tune != tables.BGMDataDic().end() && LocalUserInfo::Instance()->GetBgmData(id).open;
        return isThere ? tune->second->buy_ruby : 0;
    }
    case E_RewardType::RainbowCoin:
        return PersonalEventController::AreAllOver() ? tables.MiniGameConstantData().minigame_rainbow_coin_to_ruby_rate
                                                     : 0;
    default: return 0;
    }
}

DefsValue::RewardInfo worthOf(const DefsValue::RewardInfo& reward) {
    const int rubies = rubiesFor(reward);
    if (rubies == 0) return reward;
    // An amount below 1 counts as one: 30 rubies apiece give 90 for 3 and 30 for 0.
    return {.RewardType = E_RewardType::Ruby, .RewardCount = rubies * std::max(reward.amount().toInt(), 1)};
}
