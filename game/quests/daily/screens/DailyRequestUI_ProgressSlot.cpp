/*
 * Shows a running request with its needs, its reward and the price of exchanging it. SetInfo keeps
 * a pointer to the slot and fills the parts from it, and the two buttons act on that same slot.
 * Claiming goes straight to the slot, while an exchange goes through the controller.
 */
#include "game/quests/daily/screens/DailyRequestUI_ProgressSlot.h"

#include "game/data/CSVDataManager.h"
#include "game/data/tables/ConstantData.h"
#include "game/data/tables/TravelerQuestConditionData.h"
#include "game/framework/ResourceManager.h"
#include "game/quests/daily/DailyRequestQuestController.h"
#include "game/quests/daily/screens/DailyRequestUI_ProgressSlot_Condition.h"
#include "game/quests/daily/screens/DailyRequestUI_ProgressSlot_GoldCondition.h"
#include "game/quests/screens/ClaimButton.h"
#include "game/rewards/screens/PayButton.h"

COMPONENT(DailyRequestUI_ProgressSlot)

using DefsValue::E_RewardType;

void DailyRequestUI_ProgressSlot::SetInfo(DailyRequestQuestSlot& slot) {
    // Not owned: the slot has to outlive this view, or be replaced by another SetInfo.
    _dailyRequestData = &slot;
    UpdateConditionInfo();
    UpdateRewardInfo();
    rewardBtn->setReady(slot.IsClearQuest());
    resetBtn->object().setShown(slot.IsResetButton());
    resetBtn->show(
        {DefsValue::E_MoneyType::Ruby, CSVDataManager::Instance().constantData().traveler_quest_slot_reset_fee});
}

/// Gold or hearts come first, and alone.
void DailyRequestUI_ProgressSlot::UpdateConditionInfo() {
    auto& needs = _dailyRequestData->ListQuestElement();
    bool isMoney = !needs.empty() && needs.front().IsMoney();
    goldCondition->object().setShown(isMoney);
    // The view that isn't used lets go of its need, so it doesn't hold on to one from an earlier
    // request.
    isMoney ? goldCondition->SetInfo(needs.front()) : goldCondition->Release();
    conditions.front()->object().parent()->setShown(!isMoney);
    for (size_t i = 0; i < conditions.size(); i++) {
        // Blank needs are skipped without moving the rest up: with an item, None and a decoration,
        // the first and third views show.
        bool isNeeded = !isMoney && i < needs.size() && needs[i].QuestType() != E_TravelerQuestType::None;
        conditions[i]->object().setShown(isNeeded);
        isNeeded ? conditions[i]->SetInfo(needs[i]) : conditions[i]->Release();
    }
}

void DailyRequestUI_ProgressSlot::UpdateRewardInfo() {
    // The row is read unchecked, so this view is for slots that have a request.
    const CSVData::TravelerQuestConditionData& row = *_dailyRequestData->ConditionTableData();
    auto show = [&](E_RewardType type) {
        rewardBtn->show({.RewardType = type, .RewardCount = row.reward_item_amount, .RewardId = row.reward_item_id});
    };
    switch (row.reward_item_type) {
        using enum E_TravelerQuestRewardType;
    case Dia: return show(E_RewardType::Dia);
    case Item: return show(E_RewardType::Item);
    case Deco: return show(E_RewardType::Deco);
    // What a random reward will be isn't known until it is claimed, so a box stands for it.
    case RandomRecipe: return rewardBtn->show(ResourceManager::LoadSpriteFromAtlas("lobby", "DecoBox"), 1);
    case RandomAccessory: return rewardBtn->show(ResourceManager::LoadSpriteFromAtlas("lobby", "AcceBox"), 1);
    }
}

void DailyRequestUI_ProgressSlot::OnClickReward() {
    if (!_dailyRequestData) return;
    DefsValue::RewardInfo reward = _dailyRequestData->GetReward(&rewardBtn->object());
    // Uses the returned reward, not the slot's row, which may belong to the next request by now.
    // Type None means that nothing was handed over.
    if (reward.RewardType != E_RewardType::None) ClaimButton::celebrate(reward, rewardBtn->transform().position());
}

void DailyRequestUI_ProgressSlot::OnClickReset() {
    // The slot isn't changed here; the view follows when SetInfo is called again.
    DailyRequestQuestController::Instance()->ResetQuest(_dailyRequestData);
}
