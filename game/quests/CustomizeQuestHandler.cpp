/*
 * Runs the decoration quests as a chain ordered by id, in which only the current quest takes
 * progress. Init rebuilds every element from the saved id, count and reward flag. Claiming a
 * reward saves it, moves on to the next id and refreshes the alarm. A separate reward for the
 * whole chain can be taken once, guarded by its own saved flag.
 */
#include "game/quests/CustomizeQuestHandler.h"

#include "game/data/CSVDataManager.h"
#include "game/data/definitions/LogToken.h"
#include "game/data/tables/ConstantData.h"
#include "game/data/tables/DecoQuestData.h"
#include "game/framework/MessageSender.h"
#include "game/framework/Util.h"
#include "game/platform/LogManager.h"
#include "game/rewards/Grant.h"
#include "game/rewards/Rewards.h"
#include "game/state/DecoDataInfo.h"

static std::vector<DefsValue::RewardInfo> allClearRewards() {
    using DefsValue::E_RewardType;
    const CSVData::ConstantData& c = CSVDataManager::Instance().constantData();
    std::vector<DefsValue::RewardInfo> rewards;
    auto add = [&](E_RewardType type, int id, int amount) {
        // A slot of type None is left out, so the list holds from zero to three rewards.
        if (type != E_RewardType::None) rewards.push_back(DefsFunc::CreateRewardInfo(type, id, amount));
    };
    add(c.deco_quest_all_clear_1_reward_type, c.deco_quest_all_clear_1_reward_id,
        c.deco_quest_all_clear_1_reward_amount);
    add(c.deco_quest_all_clear_2_reward_type, c.deco_quest_all_clear_2_reward_id,
        c.deco_quest_all_clear_2_reward_amount);
    add(c.deco_quest_all_clear_3_reward_type, c.deco_quest_all_clear_3_reward_id,
        c.deco_quest_all_clear_3_reward_amount);
    return rewards;
}

void CustomizeQuestHandler::Init() {
    DecoDataInfo& deco = *DecoDataInfo::Instance();
    // An id of 0 means that no quest has been saved yet, so the chain starts at quest 1.
    if (deco.DecoObjectInventory.Quest.curId == 0) deco.SaveDecoQuestData(1, 0, false);
    const DataObject::LocalDecoQuestList& saved = deco.DecoObjectInventory.Quest;
    for (const CSVData::DecoQuestData* row : CSVDataManager::Instance().DecoQuestData()) {
        DecoQuestElement& element = _dicQuestElement[row->id];
        // Only the current quest has a saved count; the others follow from their id. With curId 3,
        // quests 1 and 2 count as rewarded, while 4 and later get the flag that _InitNewQuest
        // clears when their turn comes.
        if (row->id == saved.curId)
            element.Init(*row, saved.cnt, false, saved.reward);
        else
            element.Init(*row, row->condition_count, row->id > saved.curId, row->id < saved.curId);
    }
    _currentQuestElement = GetQuestElement(saved.curId);
    // A rewarded quest stays current only while no next one exists, so finding a successor here
    // means moving on to it.
    if (saved.reward && GetQuestElement(saved.curId + 1)) _InitNewQuest(saved.curId + 1); // the chain has grown
    _listRewardInfo = allClearRewards();
    CheckAlarm();
}

// Null for an unknown id, which is how the end of the chain is recognised.
Ref<DecoQuestElement> CustomizeQuestHandler::GetQuestElement(int id) {
    auto found = _dicQuestElement.find(id);
    return found == _dicQuestElement.end() ? nullptr : &found->second;
}

int CustomizeQuestHandler::CompleteQuestCount() const {
    return int(std::ranges::count_if(_dicQuestElement, [](auto& entry) { return entry.second.IsRewardComplete(); }));
}

void CustomizeQuestHandler::_Save() const {
    // Needs a current quest; the callers test for it or have just set it.
    const QuestElement& quest = *_currentQuestElement;
    DecoDataInfo::Instance()->SaveDecoQuestData(quest.QuestId(), quest.Count(), quest.IsRewardComplete());
}

void CustomizeQuestHandler::UpdateQuest(E_QuestTermType eQuestType, int nCount, int nId) {
    // Reports are dropped once the last quest is rewarded, and those meant for later quests are
    // not kept for them.
    if (!_currentQuestElement || _currentQuestElement->IsRewardComplete()) return;
    if (!_currentQuestElement->UpdateQuest(eQuestType, nCount, nId)) return;
    CheckAlarm();
    _Save();
}

void CustomizeQuestHandler::GetQuestReward(bool bForceClear) {
    Ref<DecoQuestElement> quest = _currentQuestElement;
    // Forcing skips the test for being clear, but not the one that stops a second reward.
    if (!quest || quest->IsRewardComplete() || !(bForceClear || quest->IsClearQuest())) return;
    int id = quest->QuestId();
    const auto& events = DefsValue::LogToken::DECO_QUEST_1_10;
    // Ids start at 1 and the list at 0, so quest 1 logs events[0]; an id past the list logs
    // nothing.
    if (id >= 1 && id <= int(events.size())) LogManager::SimpleEvent(events[size_t(id - 1)]);
    _Grant(quest->QuestData(), "QuestClear", {E_GetItemRoute::DecoQuest, {{E_GetItemPrice::DecoQuest, id}}});
    quest->GetRewardQuest();
    // Saved before moving on, so the reward is on record even when there is no next quest to save.
    _Save();
    quest->onUpdate();
    _InitNewQuest(id + 1);
    CheckAllClear();
    CheckAlarm();
}

void CustomizeQuestHandler::_InitNewQuest(int id) {
    Ref<DecoQuestElement> next = GetQuestElement(id);
    // At the end of the chain the finished quest stays current, but the message below is still
    // sent.
    if (next) {
        _currentQuestElement = next;
        next->Init(next->QuestData(), 0, false, false);
        _Save();
    }
    MessageSender::Instance().DecoQuestRewardComplete();
    // The quest after the new one is refreshed too: for id 4 these are 4 and 5, as far as they
    // exist.
    for (auto changed : {next, GetQuestElement(id + 1)})
        if (changed) changed->onUpdate();
}

bool CustomizeQuestHandler::IsGetAllCompleteReward() const {
    return DecoDataInfo::Instance()->DecoObjectInventory.Quest.allReward;
}

void CustomizeQuestHandler::GetAllCompleteReward() {
    if (!IsAllClear() || IsGetAllCompleteReward()) return;
    // The flag is set before the grant, so a further call returns at the test above.
    DecoDataInfo::Instance()->SaveDecoQuestAllCompleteReward(true);
    grant(_listRewardInfo,
          {E_GetItemRoute::DecoQuest, {{E_GetItemPrice::DecoQuestTotal}}, Pebblestone::Util::GetRandomStringKey(5)});
    MessageSender::Instance().DecoQuestAllClearRewardComplete();
    CheckAlarm();
}

void CustomizeQuestHandler::CheckAlarm() const {
    bool questWaits = _currentQuestElement && _currentQuestElement->IsRewardWaiting();
    // The count is 0 or 1, even if a quest's reward and the one for the whole chain both wait.
    _SetAlarm(E_AlarmType::DecoQuest, questWaits || (IsAllClear() && !IsGetAllCompleteReward()));
}

void CustomizeQuestHandler::CheckAllClear() const {
    if (IsAllClear()) MessageSender::Instance().DecoQuestAllClear();
}
