/*
 * Keeps track of which letters have been read and hands out what they hold. Levels count from 1,
 * and the letter of a level stands one place lower in the record, where 1 means read. open takes a
 * letter from unread to read, saves that, grants the reward and then has the icon over the
 * traveler checked again. restoreRecipes goes through the same states to bring back recipes that
 * are missing.
 */
#include "game/travelers/Letters.h"

#include "game/actors/BaseActor.h"
#include "game/data/tables/TravelerData.h"
#include "game/framework/MessageSender.h"
#include "game/items/InventoryController.h"
#include "game/platform/LogManager.h"
#include "game/rewards/Grant.h"
#include "game/state/LocalUserInfo.h"
#include "game/travelers/TravelerController.h"

namespace Letters {

using DefsValue::E_RewardType;

State stateOf(const DataObject::LocalTravelerData& record, int level) {
    // This also keeps the index below in range: level 0, a level not reached yet and one beyond
    // the stored letters are all Locked.
    if (level < 1 || level > record.hlv || level > int(record.letters.size())) return State::Locked;
    return record.letters[size_t(level - 1)] == 1 ? State::Read : State::Unread;
}

int lastUnread(const DataObject::LocalTravelerData& record) {
    // Goes down from the top and passes locked and read letters alike. With three reached levels
    // of which the second is unread, it stops at 2.
    int level = int(record.letters.size());
    while (level > 0 && stateOf(record, level) != State::Unread) level--;
    return level;
}

DefsValue::RewardInfo rewardOf(const CSVData::TravelerData& row, int level) {
    E_RewardType type = row.GetLetterRewardType(level);
    if (type == E_RewardType::Ruby) return {.RewardType = type, .RewardCount = row.GetLetterRewardCount(level)};
    // Other types yield an empty reward. The three named here come as a single piece, with the
    // row's value as its id.
    if (type != E_RewardType::Item && type != E_RewardType::Deco && type != E_RewardType::Recipe) return {};
    return {.RewardType = type, .RewardCount = 1, .RewardId = row.GetLetterRewardValue(level)};
}

std::optional<DefsValue::RewardInfo> open(Pebblestone::Actor::BaseActor& traveler, int level, Ref<Object> from) {
    LocalUserInfo& player = *LocalUserInfo::Instance();
    auto record = player.GetLocalTravelerData(traveler.actorId);
    if (!record || stateOf(*record, level) != State::Unread) return std::nullopt;
    // Marked and saved before anything is granted, so that a second call finds the letter read and
    // gives nothing.
    record->letters[size_t(level - 1)] = 1;
    player.SaveTravelerData(false);

    const DefsValue::RewardInfo reward = rewardOf(traveler.TableData(), level);
    if (reward.RewardType == E_RewardType::Ruby)
        LogManager::OnAnalyticsLogEvent("Ruby_Get", "LetterReward", reward.RewardCount);
    const DefsValue::RewardInfo came = grant(
        reward,
        {.route = E_GetItemRoute::HappyLetter, .paid = {{.priceId = record->id, .priceCount = level}}, .from = from});
    MessageSender::Instance().TravelerLetterReward();
    TravelerController::Instance()->CheckTravelerHappyLevelRewardIconRemove(traveler);
    return came;
}

void restoreRecipes(const DataObject::LocalTravelerData& record, const CSVData::TravelerData& row) {
    InventoryController& items = *InventoryController::Instance();
    for (int level = 1; level <= row.Happy_Level_Max(); level++) {
        const DefsValue::RewardInfo reward = rewardOf(row, level);
        // An unread letter still has its recipe inside, so it is passed over. Recipes that the
        // player has are skipped too, which lets this run repeatedly.
        bool wasGiven = reward.RewardType == E_RewardType::Recipe && stateOf(record, level) == State::Read;
        if (wasGiven && !items.IsHaveItem(reward.RewardId)) items.AddRecipeItem(reward.RewardId, 1, false, false);
    }
}

} // namespace Letters
